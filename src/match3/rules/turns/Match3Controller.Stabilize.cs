using System.Collections;

namespace Match3Base;

public sealed partial class Match3Controller
{
    const int SHUFFLES_TO_GAMEOVER = 2;

    Routine? shuffling;

    bool IsSpotlightOn => spotlight?.TryGetSpotlightHint() == true;

    /// <summary>Looks again what comes next, after something from outside has changed the match.</summary>
    public void RecheckBoardStabilization()
    {
        if (RunningInVisualMode) animations?.TriggerForceCheck();
        OnStabilizeBoard();
    }

    /// <summary>The board is still: the match is won or lost, or goes on with a hint or a shuffle.</summary>
    void OnStabilizeBoard()
    {
        // Lost once: what still fell may end as well, and that would wait for the next level.
        if (Match3Statistics.IsGiveUp()) return;
        comboSequenceCounter = 0;
        if (RunningInVisualMode)
        {
            AfterAnimations(Match3GoalsController.UpdateUI);
            // Before the moves: whoever reaches the goals with the last one has won.
            if (HasJustWon())
            {
                Match3Context.BonusStrategy.OnGoalsReached();
                AfterAnimations(BeginWin);
                return;
            }
        }
        if (FindLoss() is { } loss)
        {
            OnLoseGame(loss);
            return;
        }
        if (matchHints.Count > 0 || IsSpotlightOn || Match3BoardController.IsThereAFreePowerUpOnBoard()) LetPlayerMove();
        else Shuffle();
        Match3BoardController.UpdateShuffablePieces(false);
    }

    /// <summary>Why the match is lost, if it is. Finds the hints on the way.</summary>
    GameOverType? FindLoss()
    {
        if (Match3GoalsController.HasLostWhatItNeeds()) return GameOverType.BubbleScape;
        if (IsOutOfMoves && !UpdateBubbleWhenStabilize) return GameOverType.OutOfMoves;

        if (IsSpotlightOn) matchHints.Clear();
        else Match3BoardController.GetMatchHints(matchHints);
        if (matchHints.Count > 0 || IsSpotlightOn || ShuffleCounter < SHUFFLES_TO_GAMEOVER) return null;
        Match3Statistics.SetAutoReshuffleEndTheGame(true);
        return GameOverType.TooManyShuffles;
    }

    void LetPlayerMove()
    {
        ShuffleCounter = 0;
        ShowHints();
        events.DispatchEvent<Match3StabilizeEvent>();
        SetTouchInteraction(true);
    }

    void ShowHints()
    {
        if (!RunningInVisualMode || animations is null) return;
        animations.ConfigureStabilize();
        animations.ConfigureHint(matchHints);
    }

    void Shuffle()
    {
        SetTouchInteraction(false);
        Match3Statistics.AddShufflesInARow();
        Match3Statistics.IncrementAutoReshuffleCount();
        ShuffleCounter++;
        Match3BoardController.AutoShuffle(shuffleData);
        bool hasMoved = shuffleData.Count > 0;
        shuffling = Run(ShuffleCycle());
        if (hasMoved) events.DispatchEvent<OnShuffleEvent>();
    }

    IEnumerator ShuffleCycle()
    {
        yield return flowController.HoldShuffleSemaphore(shuffleData);
        yield return DestroyLoop(isPieceDestroy: false);
        OnStabilizeBoard();
    }

    void AfterAnimations(Action then)
    {
        if (animations is null) then();
        else World.Current.Run(Follow());

        IEnumerator Follow()
        {
            yield return Wait.While(() => animations.IsAnyAnimationRunning);
            then();
        }
    }

    /// <summary>The animations of the board have ended.</summary>
    public void OnFinishBoardAnimations()
    {
        // The player was quicker: what the next move takes is gone for the rules, and still to be seen.
        if (inputRoutines.Exists(static move => move.IsRunning)) return;
        if (moveCounter != 0 || IsAllGoalsCompleted) SetTouchInteraction(true);
        BoardView?.FillEmptyTiles();
        OnStabilize?.Invoke();
    }
}
