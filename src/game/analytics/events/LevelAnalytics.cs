/*
 * Reports progress through the match-3 levels and the prizes for winning them. Stage progression
 * sends one value of its own and takes the state of house, room and purse from the hub. The two
 * prize events share LogWins, which counts the levels and attempts since the last rewarded level,
 * so they differ only in their event name.
 */
using static Lunvik.Analytics.AnalyticsConstants;

namespace Lunvik.Analytics;

public interface IStageProgressionAnalytics
{
    void LogStageProgression(int stagePosition);
}

/// <summary>The bar that fills with wins is full.</summary>
public interface IEndGameWinFullBarAnalytics
{
    void LogEndGameWinFullBar(IMatch3System match3System, int lastRewardedLevel);
}

public interface IEndGameWinClaimedPrizeAnalytics
{
    void LogEndGameWinClaimedPrize(IMatch3System match3System, int lastRewardedLevel);
}

/// <summary>
/// All these keys are looked up when the event is sent. One without a provider is logged and left
/// out, and the event still goes.
/// </summary>
sealed class StageProgressionAnalytics(IAnalytics analytics, IGameAnalyticsParameterHub hub)
    : AbstractFeatureAnalytics(analytics, hub, "stage_progression",
        LAST_UNLOCKED_HOUSE_ID, LAST_UNLOCKED_HOUSE_ORDER, LAST_UNLOCKED_ROOM_ID, LAST_UNLOCKED_ROOM_GLOBAL_ORDER,
        LAST_UNLOCKED_HOUSE_COMPLETION, LAST_UNLOCKED_ROOM_COMPLETION, CURRENT_SC, CURRENT_HC), IStageProgressionAnalytics
{
    public void LogStageProgression(int stagePosition) => LogEvent(new AnalyticsParameter(STAGE_POSITION, stagePosition));
}

/// <summary>Tells how many levels were won since the last prize, and how many attempts that took.</summary>
abstract class WinsAnalytics(IAnalytics analytics, IGameAnalyticsParameterHub hub, string eventTrigger) : AbstractFeatureAnalytics(analytics, hub, eventTrigger)
{
    /// <summary>
    /// With a last rewarded level of 10 and a current level of 13, three levels were won. If levels
    /// 11 and 13 took 2 and 4 attempts and nothing is stored for 12, the attempts are 2 + 1 + 4 =
    /// 7.
    /// </summary>
    protected void LogWins(IMatch3System match3System, int lastRewardedLevel)
    {
        int level = match3System.GetMatch3Level(), started = 0;
        // Starts one above the rewarded level, which belongs to the last prize, and includes the
        // current one. When both are equal the loop doesn't run and both counts are 0.
        for (int stage = lastRewardedLevel + 1; stage <= level; stage++)
            started += match3System.GetMatch3Dao(stage)?.NumberOfAttempts ?? 1;
        LogEvent(new("count_won_levels", level - lastRewardedLevel), new("count_started_levels", started));
    }
}

sealed class EndGameWinFullBarAnalytics(IAnalytics analytics, IGameAnalyticsParameterHub hub)
    : WinsAnalytics(analytics, hub, "endgamewin_full_bar"), IEndGameWinFullBarAnalytics
{
    public void LogEndGameWinFullBar(IMatch3System match3System, int lastRewardedLevel) => LogWins(match3System, lastRewardedLevel);
}

sealed class EndGameWinClaimedPrizeAnalytics(IAnalytics analytics, IGameAnalyticsParameterHub hub)
    : WinsAnalytics(analytics, hub, "endgamewin_claimed_prize"), IEndGameWinClaimedPrizeAnalytics
{
    public void LogEndGameWinClaimedPrize(IMatch3System match3System, int lastRewardedLevel) => LogWins(match3System, lastRewardedLevel);
}
