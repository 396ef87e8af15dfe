namespace Lunvik.Levels;

/// <summary>Reminds the player of what has become ready while the game is closed.</summary>
public interface ILocalNotificationController
{
    void EnableNotifications();
    void DisableNotifications();
    void CleanNotifications();
    void RegisterNotificationProvider(INotificationProvider provider);
    void UnregisterNotificationProvider(INotificationProvider provider);
    void SendNotifications();
}
