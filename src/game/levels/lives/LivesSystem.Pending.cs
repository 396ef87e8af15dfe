namespace Lunvik.Levels;

public sealed partial class LivesSystem
{
    const string PLAYER_HAS_LIVES_TO_CONSUMED_ON_NEXT_SESSION_KEY = "playerHasLivesToBeConsumed",
        MATCH3_START_MATCH_TIMESTAMP_KEY = "match3StartMatchTimestamp",
        kMatch3GameLose = "kMatch3GameLose";

    public void RegisterLifeToBeConsumedOnNextSession()
    {
        if (AreInfinityLivesActive()) return;
        credits.SaveTogether(() =>
        {
            playerPrefs.Set(MATCH3_START_MATCH_TIMESTAMP_KEY, Time.UtcNow.Ticks);
            playerPrefs.Set(PLAYER_HAS_LIVES_TO_CONSUMED_ON_NEXT_SESSION_KEY, true);
        });
    }

    public void CancelLifeToBeConsumedOnNextSession() => playerPrefs.Set(PLAYER_HAS_LIVES_TO_CONSUMED_ON_NEXT_SESSION_KEY, false);

    /// <summary>Takes the life for a level that was left by closing the game, unless one has come back since without being needed.</summary>
    void ConsumePendingLife(bool overflows)
    {
        bool isPending = playerPrefs.Get(PLAYER_HAS_LIVES_TO_CONSUMED_ON_NEXT_SESSION_KEY, false);
        var since = TimeSpan.FromTicks(Time.UtcNow.Ticks - playerPrefs.Get(MATCH3_START_MATCH_TIMESTAMP_KEY, 0L));
        if (isPending && !overflows && since.TotalSeconds < refillTime) RemoveLife(kMatch3GameLose);
        CancelLifeToBeConsumedOnNextSession();
    }
}
