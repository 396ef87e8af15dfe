using ZKQuorl.Flow;
using static Match3Base.Surroundings;

namespace Match3Base;

/// <summary>Opens the banners and popups that follow a match, and offers more moves to whoever has none left.</summary>
public class Match3DefaultEndGame : IEndGame
{
    protected IMatch3Statistics? match3Statistics;
    protected Match3Context? match3Context;

    static IEventManager? Events => Match3Services.Instance.GetService<IEventManager>();

    public virtual void RunAfterMatch3EndGame(Match3Context context, IMatch3Statistics statistics) =>
        (match3Context, match3Statistics) = (context, statistics);

    public virtual void RunAfterMatch3GameWin() => Follow(ZKMachinaTriggers.Match3AllGoalsCompleted);

    public virtual void RunAfterMatch3GameOver(GameOverType gameOverType)
    {
        switch (gameOverType)
        {
            case GameOverType.OutOfMoves:
                Follow(ZKMachinaTriggers.Match3OutOfMoves, GetOutOfMovesParams());
                break;
            case GameOverType.BubbleScape:
                ShowBanner(ZKMachinaTriggers.Match3GameOverBubbles, ZKMachinaStates.GAME_OVER_BUBBLES);
                break;
            case GameOverType.TooManyShuffles:
                ZKApp.Audio.PlaySound("sfx_match3_stinger_match_lose");
                ShowBanner(ZKMachinaTriggers.Match3GameOverDefault, ZKMachinaStates.GAME_OVER_BANNER);
                break;
            case GameOverType.None:
                Log.Error($"Unknown game over type: {gameOverType}");
                break;
        }
    }

    void ShowBanner(ZKMachinaTriggers trigger, ZKMachinaStates state)
    {
        Screens?.Once(state, StateCallback.OnEnter, ShowRetry);
        Follow(trigger);
    }

    /// <summary>The player may have opened the settings while the last pieces fell: then it waits until he's back.</summary>
    static void Follow(ZKMachinaTriggers trigger, Asset? parameters = null) => Screens?.ScheduleTrigger(ZKMachinaStates.MATCH3, trigger, parameters);

    /// <summary>Each offer taken in a match leads to the next one; the last stays.</summary>
    protected virtual OutOfMovesScreenParams GetOutOfMovesParams()
    {
        var offers = OutOfMovesProgressionConfig.Load().Bonuses;
        return new()
        {
            Match3Statistics = match3Statistics!,
            CurrentBonus = offers[Math.Min((int)match3Statistics!.GetExtraMovesRetry(), offers.Count - 1)],
            Accepted = Accept,
            Declined = ShowRetry,
        };
    }

    void Accept(OutOfMovesBonusItem offer)
    {
        Events?.DispatchEvent(new OnAcceptOutOfMovesOfferEvent { BonusAccepted = offer });
        Screens?.DispatchTrigger(ZKMachinaTriggers.Match3StartGame);
    }

    void ShowRetry()
    {
        var retry = new PreGamePopupParams { StageConfig = match3Statistics!.GetStage(), StageIndex = match3Statistics.GetStageIndex(), Match3Context = match3Context! };
        Screens?.DispatchTrigger(ZKMachinaTriggers.Match3Retry, retry);
        Events?.DispatchEvent(new GameOverEvent());
    }
}
