namespace Lunvik.Levels;

/// <summary>Knows what the player should be reminded of.</summary>
public interface INotificationProvider
{
    /// <summary>Asked whenever the game loses focus.</summary>
    List<ZKLocalNotification> OnApplicationLoseFocusNotificationsList();
}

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

/// <summary>Asks everybody who has something to remind of when the game loses focus, and lets the player sleep.</summary>
public sealed class LocalNotificationController : ILocalNotificationController
{
    readonly ILocalNotificationSystem notificationSystem;
    readonly List<INotificationProvider> notificationProviders = [];
    readonly LocalNotificationConfig quietHours = Resources.Load<LocalNotificationConfig>("LocalNotifications/LocalNotificationConfig") ?? new();
    int nextAvailableNotification = 1;

    public LocalNotificationController(ILocalNotificationSystem notificationSystem)
    {
        this.notificationSystem = notificationSystem;
        notificationSystem.RequestLocalNotificationPermission();
    }

    public void EnableNotifications() => notificationSystem.EnableNotifications();
    public void DisableNotifications() => notificationSystem.DisableNotifications();
    public void CleanNotifications() => notificationSystem.CleanNotifications();

    public void RegisterNotificationProvider(INotificationProvider provider)
    {
        if (!notificationProviders.Contains(provider)) notificationProviders.Add(provider);
    }

    public void UnregisterNotificationProvider(INotificationProvider provider) => notificationProviders.Remove(provider);

    public void SendNotifications()
    {
        foreach (var notification in notificationProviders.SelectMany(p => p.OnApplicationLoseFocusNotificationsList()).ToList())
        {
            KeepQuietHours(notification);
            notification.id = Math.Max(notification.id, nextAvailableNotification);
            nextAvailableNotification = notification.id + 1;
            notificationSystem.Send(notification);
        }
    }

    void KeepQuietHours(ZKLocalNotification notification)
    {
        var moment = Time.Now.AddSeconds(notification.secondsToTrigger).TimeOfDay;
        var timeOfDay = new TimeSpan(moment.Hours, moment.Minutes, moment.Seconds);
        if (!quietHours.IsValidTime(timeOfDay)) notification.secondsToTrigger += quietHours.DelayToSendNotification(timeOfDay);
        this.Log("Will notify at {0}", Time.Now.AddSeconds(notification.secondsToTrigger));
    }
}
