using ZKQuorl;
using ZKQuorl.Services;

namespace Local;

/// <summary>Reminds only while the program runs, with a small note over it. With the setting "tapped" it was opened by that reminder.</summary>
public sealed class LocalNotifications : IDeviceNotifications
{
    readonly Dictionary<int, Routine> waiting = [];

    public int Tapped => int.TryParse(Settings.Get("tapped"), out int id) ? id : -1;

    public void CreateDefaultChannel() { }

    public void Schedule(ScheduledNotification notification)
    {
        Log.Info($"Reminder {notification.Id} in {notification.Milliseconds / 1000} s: {notification.Title}, {notification.Message}");
        Cancel(notification.Id);
        waiting[notification.Id] = World.Current.Run(Remind(notification));
    }

    static System.Collections.IEnumerator Remind(ScheduledNotification notification)
    {
        yield return Wait.RealSeconds(notification.Milliseconds / 1000f);
        Note.Show(notification.Title, notification.Message);
    }

    public void Cancel(int id)
    {
        if (waiting.Remove(id, out var reminder)) reminder.Stop();
    }

    public void ClearShown() => Note.Clear();
}
