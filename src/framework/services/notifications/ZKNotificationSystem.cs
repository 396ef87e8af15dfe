namespace ZKQuorl.Services;

/// <summary>Has the player's machine remind of things later, and knows by which reminder the game was opened.</summary>
public sealed class ZKNotificationSystem : Component
{
    const string NOTIFICATION_ALLOWED_PREFS_KEY = "_ZK_isNotificationAllowed", SavedKey = "_ZKNotifications", Icon = "notification_icon", Yes = "true", No = "false";
    const int Nothing = -1;

    static readonly PerWorld<ZKNotificationSystem?> made = new(static () => null);

    readonly NotificationAnalytics notificationAnalytics = new(ZKAnalytics.Instance);
    List<ZKLocalNotification> savedNotifications = [];

    /// <summary>Made when first asked for.</summary>
    public static ZKNotificationSystem instance => made.Value.Exists() ? made.Value! : made.Value = Make();

    static IDeviceNotifications? Device => OutsideServices.Notifications;

    static ZKNotificationSystem Make()
    {
        var home = new SceneObject(nameof(ZKNotificationSystem)).Live();
        ZKApp.InstanceManager.KeepAcrossLoads(home);
        return home.Add<ZKNotificationSystem>();
    }

    public int launchedNotificationId { get; set; } = Nothing;
    public bool WasAppLaunchedByNotification() => launchedNotificationId >= 0;
    public int GetLaunchedNotificationId() => Device?.Tapped ?? Nothing;

    /// <summary>Until the player decides, notifications are allowed wherever the machine has them.</summary>
    public bool isNotificationAllowed
    {
        get => Preferences.Get(NOTIFICATION_ALLOWED_PREFS_KEY, Device is null ? No : Yes) == Yes;
        set => Preferences.Set(NOTIFICATION_ALLOWED_PREFS_KEY, value ? Yes : No);
    }

    public void EnableNotifications() => Allow(true);
    public void DisableNotifications() => Allow(false);

    void Allow(bool isAllowed)
    {
        isNotificationAllowed = isAllowed;
        notificationAnalytics.LogChangeLocalNotification(isNotificationAllowed);
    }

    protected override void OnCreated()
    {
        if (ZKObjectSerializer.Instance.LoadAndDeserialize<List<ZKLocalNotification>>(SavedKey) is { } saved) savedNotifications = saved;
        else this.LogError("No saved notification were found");
        InitializeAndroidDefaultChannel();
        ClearAndroidGroupNotifications();
        launchedNotificationId = GetLaunchedNotificationId();
        if (launchedNotificationId == Nothing) return;
        if (GetNotification(launchedNotificationId) is { } tapped) notificationAnalytics.LogNotificationClicked(true, tapped.ToString(), tapped.type);
        else this.Log("Could not find the saved notification with id {0}", launchedNotificationId);
    }

    public void InitializeAndroidDefaultChannel() => Device?.CreateDefaultChannel();
    public void ClearAndroidGroupNotifications() => Device?.ClearShown();

    /// <summary>A desktop needs no permission.</summary>
    public void RequestNotificationPermission() { }

    public void Send(ZKLocalNotification localNotification)
    {
        if (!isNotificationAllowed) return;
        localNotification.fireDate = Time.Now.AddSeconds(localNotification.secondsToTrigger).Ticks;
        Device?.Schedule(new(localNotification.id, localNotification.secondsToTrigger * 1000, localNotification.title, localNotification.message, localNotification.message,
            Icon, BuildConfig.Get().BundleId));
        savedNotifications.Add(localNotification);
    }

    public void CancelNotification(ZKLocalNotification notification)
    {
        Device?.Cancel(notification.id);
        // After a restart the caller's notification is another object with the same number.
        savedNotifications.RemoveAll(n => n.id == notification.id);
    }

    public void CleanNotifications()
    {
        foreach (var notification in savedNotifications) Device?.Cancel(notification.id);
        ClearAndroidGroupNotifications();
        savedNotifications.Clear();
    }

    public ZKLocalNotification? GetNotification(int notificationId) => savedNotifications.Find(n => n.id == notificationId);

    public void SerializeAndSave() => ZKObjectSerializer.Instance.SerializeAndSave(SavedKey, savedNotifications);

    protected override void OnAppPaused(bool paused)
    {
        if (paused) SerializeAndSave();
    }

    protected override void OnAppFocused(bool focused)
    {
        if (!focused) SerializeAndSave();
    }

    protected override void OnAppQuitting()
    {
        ClearAndroidGroupNotifications();
        SerializeAndSave();
    }
}
