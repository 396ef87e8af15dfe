namespace ZKQuorl.Services;

/// <param name="Ticker">What is read while it arrives.</param>
public sealed record ScheduledNotification(int Id, long Milliseconds, string Title, string Message, string Ticker, string Icon, string Application);

/// <summary>The player's machine, as far as it reminds of things. It does so also when the game is closed.</summary>
public interface IDeviceNotifications
{
    /// <summary>The notification by which the game was opened; -1 without one.</summary>
    int Tapped { get; }
    void CreateDefaultChannel();
    void Schedule(ScheduledNotification notification);
    void Cancel(int id);
    /// <summary>Takes away those that are shown.</summary>
    void ClearShown();
}
