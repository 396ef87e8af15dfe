namespace Lunvik.Levels;

public sealed partial class LivesSystem : INotificationProvider
{
    /// <summary>One reminder for the moment when the last missing life is back.</summary>
    public List<ZKLocalNotification> OnApplicationLoseFocusNotificationsList()
    {
        if (!CanReceiveLives()) return [];
        long untilFull = refillTime * (maxLives - 1 - GetCurrentLives()) + GetRemainingTimeForNextLife();
        return [GetLivesNotification(Math.Max(untilFull, config.MinimumSecondsToSendNotification))];
    }

    public static ZKLocalNotification GetLivesNotification(long seconds) =>
        new(0, Localisation.Text("game_name"), Localisation.Text("localnotifications_lives_full"), seconds, "RefillLives");
}
