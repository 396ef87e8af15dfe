namespace Lunvik.Levels;

/// <summary>The player's machine, as far as it shows reminders.</summary>
public interface ILocalNotificationSystem
{
    void EnableNotifications();
    void DisableNotifications();
    void Send(ZKLocalNotification notification);
    void CleanNotifications();
    void RequestLocalNotificationPermission();
}

public sealed class LunvikLocalNotificationSystem : ILocalNotificationSystem
{
    static ZKNotificationSystem System => ZKNotificationSystem.instance;

    public void EnableNotifications() => System.EnableNotifications();
    public void DisableNotifications() => System.DisableNotifications();
    public void Send(ZKLocalNotification notification) => System.Send(notification);
    public void CleanNotifications() => System.CleanNotifications();
    public void RequestLocalNotificationPermission() => System.RequestNotificationPermission();
}
