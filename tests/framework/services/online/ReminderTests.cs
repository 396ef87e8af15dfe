using ZKQuorl.Services;

namespace Framework.Tests.Services;

public sealed class ReminderTests : IDisposable, IDeviceNotifications
{
    readonly OnlinePlayer player = new();
    readonly List<string> device = [];

    public void Dispose() => player.Dispose();

    public int Tapped { get; private set; } = -1;
    void IDeviceNotifications.CreateDefaultChannel() { }
    void IDeviceNotifications.Schedule(ScheduledNotification notification) => device.Add($"{notification.Id} in {notification.Milliseconds}");
    void IDeviceNotifications.Cancel(int id) => device.Add($"not {id}");
    void IDeviceNotifications.ClearShown() { }

    static ZKNotificationSystem Reminders => ZKNotificationSystem.instance;

    [Fact]
    public void Reminders_are_remembered_after_a_restart_and_tell_which_one_was_tapped()
    {
        Assert.False(Reminders.isNotificationAllowed);
        OutsideServices.Notifications = this;
        Reminders.Send(new(7, "Lives", "They are back", 3600, "lives"));
        Reminders.Send(new(8, "Lives", "They are back", 60, "lives"));
        Reminders.SerializeAndSave();

        Reminders.Object.DestroyNow();
        Tapped = 7;
        Assert.True(Reminders.WasAppLaunchedByNotification());
        Assert.True(player.Log.Heard("zk_notifications_clicked"));
        Reminders.CancelNotification(new(7, "", "", 0, ""));
        Assert.Null(Reminders.GetNotification(7));
        Reminders.CleanNotifications();
        Assert.Equal(["7 in 3600000", "8 in 60000", "not 7", "not 8"], device);

        Reminders.DisableNotifications();
        Reminders.Send(new(9, "", "", 1, ""));
        Assert.Equal(4, device.Count);
    }
}
