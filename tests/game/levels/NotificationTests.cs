using Lunvik.Levels;
using ZKQuorl.Services;

namespace Game.Tests.Levels;

public sealed class NotificationTests : INotificationProvider, ILocalNotificationSystem
{
    readonly List<ZKLocalNotification> sent = [];
    readonly MovedClock clock = new();
    long secondsAsked;

    public List<ZKLocalNotification> OnApplicationLoseFocusNotificationsList() => [new(0, "title", "message", secondsAsked, "test")];
    void ILocalNotificationSystem.Send(ZKLocalNotification notification) => sent.Add(notification);
    void ILocalNotificationSystem.EnableNotifications() { }
    void ILocalNotificationSystem.DisableNotifications() { }
    void ILocalNotificationSystem.CleanNotifications() { }
    void ILocalNotificationSystem.RequestLocalNotificationPermission() { }

    [Theory]
    [InlineData(22, 8, "23:30", "08:00")]
    [InlineData(22, 8, "03:00", "08:00")]
    [InlineData(22, 8, "12:00", "12:00")]
    [InlineData(22, 8, "08:00", "08:00")]
    [InlineData(1, 7, "03:15:20", "07:00")]
    [InlineData(1, 7, "23:00", "23:00")]
    public void Nobody_is_woken_up(int quietFrom, int quietTo, string due, string rings)
    {
        var quietHours = new LocalNotificationConfig { InitialHours = quietFrom, FinalHours = quietTo };
        var time = TimeSpan.Parse(due);
        Assert.Equal(due == rings, quietHours.IsValidTime(time) || quietHours.DelayToSendNotification(time) == 0);
        if (!quietHours.IsValidTime(time)) Assert.Equal(TimeSpan.Parse(rings).TotalSeconds, (time.TotalSeconds + quietHours.DelayToSendNotification(time)) % 86400);
    }

    [Fact]
    public void Each_reminder_has_a_number_of_its_own_and_follows_the_players_clock()
    {
        _ = new World { Calendar = clock };
        var controller = new LocalNotificationController(this);
        controller.RegisterNotificationProvider(this);
        controller.RegisterNotificationProvider(this);
        // It is 11:00 for the player, and quiet from 21:00 to 9:00.
        secondsAsked = 9 * 3600;
        controller.SendNotifications();
        secondsAsked = 12 * 3600;
        controller.SendNotifications();
        Assert.Equal([(1, 9 * 3600L), (2, 22 * 3600L)], sent.Select(n => (n.id, n.secondsToTrigger)));
    }
}
