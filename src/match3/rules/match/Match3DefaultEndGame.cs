namespace Match3Base;

/// <summary>Opens the banners and popups that follow a match, and offers more moves to whoever has none left.</summary>
public class Match3DefaultEndGame : IEndGame
{
    protected IMatch3Statistics? match3Statistics;
    protected Match3Context? match3Context;

    protected static IMatch3Screens? Screens => Match3Services.Instance.GetService<IMatch3Screens>();
    static IEventManager? Events => Match3Services.Instance.GetService<IEventManager>();

    public virtual void RunAfterMatch3EndGame(Match3Context context, IMatch3Statistics statistics) =>
        (match3Context, match3Statistics) = (context, statistics);

    public virtual void RunAfterMatch3GameWin() => Screens?.Schedule("Match3AllGoalsCompleted");

    public virtual void RunAfterMatch3GameOver(GameOverType gameOverType)
    {
        switch (gameOverType)
        {
            case GameOverType.OutOfMoves:
                Screens?.Dispatch("Match3OutOfMoves", GetOutOfMovesParams());
                break;
            case GameOverType.BubbleScape:
                ShowBanner("Match3GameOverBubbles", "GAME_OVER_BUBBLES");
                break;
            case GameOverType.TooManyShuffles:
                Screens?.PlaySound("sfx_match3_stinger_match_lose");
                ShowBanner("Match3GameOverDefault", "GAME_OVER_BANNER");
                break;
            case GameOverType.None:
                Log.Error($"Unknown game over type: {gameOverType}");
                break;
        }
    }

    void ShowBanner(string trigger, string state)
    {
        Screens?.WhenEntered(state, ShowRetry);
        Screens?.Dispatch(trigger);
    }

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
        Screens?.Dispatch("Match3StartGame");
    }

    void ShowRetry()
    {
        Screens?.Dispatch("Match3Retry", new PreGamePopupParams(match3Statistics!.GetStage(), match3Statistics.GetStageIndex(), match3Context!));
        Events?.DispatchEvent(new GameOverEvent());
    }
}
