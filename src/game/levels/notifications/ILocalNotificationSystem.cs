using ZKQuorl;
using ZKQuorl.Services;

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

/// <summary>Nothing shows reminders yet: they are only logged.</summary>
public sealed class LunvikLocalNotificationSystem : ILocalNotificationSystem
{
    bool isAllowed = true;

    public void EnableNotifications() => isAllowed = true;
    public void DisableNotifications() => isAllowed = false;
    public void CleanNotifications() { }
    public void RequestLocalNotificationPermission() { }

    public void Send(ZKLocalNotification notification)
    {
        if (isAllowed) this.Log("No local notifications on this machine: {0}", notification);
    }
}
