using System.Collections;
using ZKQuorl.Flow;

namespace Match3Base;

public sealed partial class Match3Controller
{
    const float END_GAME_DELAY = 1;

    Routine? winning;

    /// <summary>All goals are reached, and nothing has followed from that yet.</summary>
    bool HasJustWon() => winning is null && Match3GoalsController.HasCompletedAllGoals();

    void OnLoseGame(GameOverType gameOverType)
    {
        isLost = true;
        SetTouchInteraction(false);
        matchHints.Clear();
        ShowHints();
        events.DispatchEvent<OnLosingGameEvent>();
        Match3Context.EndGameStrategy.RunAfterMatch3EndGame(Match3Context, Match3Statistics);
        Match3Context.EndGameStrategy.RunAfterMatch3GameOver(gameOverType);
    }

    /// <summary>Nobody gives up what is won, even if the last pieces still fall to the goals.</summary>
    void OnGiveUp(OnGiveUpEvent _)
    {
        if (Match3GoalsController.HasCompletedAllGoals()) return;
        Match3Context.EndGameStrategy.RunAfterMatch3GameOver(GameOverType.GiveUp);
        Match3Statistics.SetGiveUp(true);
    }

    /// <summary>The player takes no offer any more.</summary>
    void LogEventsAndProcessEndGame(GameOverEvent _)
    {
        Match3GoalsController.CalculateGoalsStatistics(Match3Statistics);
        World.Current.Run(LogEndGameEvents());
        events.RemoveEventListener<GameOverEvent>(LogEventsAndProcessEndGame);
        ProcessEndGame();
    }

    /// <summary>One at a time, and none in the frame in which all is saved and a popup is made.</summary>
    IEnumerator LogEndGameEvents()
    {
        yield return null;
        analytics?.LogGameLevelFinished(Match3Statistics, Match3Context.Match3AnalyticsExtension);
        yield return null;
        analytics?.LogGameLevelFinished2(Match3Statistics, Match3Context.BoosterInventoryStrategy, Match3Context.Match3AnalyticsExtension);
    }

    void ProcessEndGame()
    {
        foreach (var routine in inputRoutines) routine.Stop();
        inputRoutines.Clear();
    }

    void AcceptOutOfMovesOffer(OnAcceptOutOfMovesOfferEvent accepted) =>
        Match3BoosterController?.ActivateEndGameBooster(accepted.BonusAccepted);

    /// <summary>More moves: the match goes on.</summary>
    void ActivateEndGameBooster(ActivateEndGameBoosterEvent offer)
    {
        isLost = false;
        SetTouchInteraction(false);
        Match3Statistics.IncrementExtraMovesRetry();
        moveCounter += offer.OutOfMovesBonus.MoreMovesToGive;
        UpdateMovesUI(moveCounter, offer.OutOfMovesBonus.MoreMovesToGive);
        RecheckBoardStabilization();
    }

    void BeginWin()
    {
        if (HasJustWon()) winning = World.Current.Run(CompleteGoals());
    }

    IEnumerator CompleteGoals()
    {
        yield return Wait.RealSeconds(END_GAME_DELAY);
        SetTouchInteraction(false);
        bool bannerHasGone = animations is null || Surroundings.Screens is null;
        if (!bannerHasGone) Surroundings.Screens!.Once(ZKMachinaStates.ALL_GOALS_COMPLETED, StateCallback.OnExit, () => bannerHasGone = true);
        OnCompletedAllGoals();
        yield return Wait.Until(() => bannerHasGone);
        yield return RunBonus();
    }

    void OnCompletedAllGoals()
    {
        IsAllGoalsCompleted = true;
        events.DispatchEvent<OnWinningGameEvent>();
        Match3Context.EndGameStrategy.RunAfterMatch3EndGame(Match3Context, Match3Statistics);
        Match3Context.EndGameStrategy.RunAfterMatch3GameWin();
        Match3GoalsController.CalculateGoalsStatistics(Match3Statistics);
        Match3Statistics.RegisterObjectiveCompletion(moveCounter);
    }
}
