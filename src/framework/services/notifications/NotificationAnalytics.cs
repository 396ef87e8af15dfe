namespace ZKQuorl.Services;

/// <summary>Reports what players think of reminders.</summary>
public interface INotificationAnalytics
{
    void LogChangeLocalNotification(bool enabled);
    void LogNotificationClicked(bool isLocal, string? notificationId, string? notificationType);
}

public sealed class NotificationAnalytics(IAnalytics analytics) : INotificationAnalytics
{
    readonly IAnalytics analytics = analytics ?? throw new ArgumentNullException(nameof(analytics));

    public void LogChangeLocalNotification(bool enabled) => analytics.SendEvent("zk_change_local_notification", [new("tlocal_notification", enabled)]);

    public void LogNotificationClicked(bool isLocal, string? notificationId, string? notificationType) =>
        analytics.SendEvent("zk_notifications_clicked", [new("is_local", isLocal), new("notification_id", notificationId), new("notification_type", notificationType)]);
}
