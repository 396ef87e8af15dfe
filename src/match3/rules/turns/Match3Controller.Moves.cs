using System.Collections;
using static Match3Base.Match3Constants;

namespace Match3Base;

public sealed partial class Match3Controller
{
    // Ordinary cascades end after a few: more means that the stage spawns nothing but matches.
    const int MostPasses = 100;
    const float ThornSeconds = .4f;

    /// <summary>A swipe on the board.</summary>
    public void OnSwapPieces(Piece p1, Piece? p2) => StartInput(MoveCycle(p1, p2));

    public void OnDestroySpecialWithDoubleTap(GridPosition position)
    {
        if (Match3BoardController.CanDoubleTap(position)) StartInput(MoveCycle(position));
    }

    void StartInput(IEnumerator steps)
    {
        // The screen may be touched again while the bonus runs, to skip it.
        if (isLost || winning is not null) return;
        inputRoutines.RemoveAll(r => !r.IsRunning);
        if (Run(steps) is { IsRunning: true } routine) inputRoutines.Add(routine);
    }

    /// <summary>A swap, from the player's swipe until the board is still again.</summary>
    public IEnumerator MoveCycle(Piece p1, Piece? p2)
    {
        comboSequenceCounter = 1;
        UpdateCollectedGoals();

        // The check already destroys, and with it may give moves: they are added after this one is taken.
        int before = moveCounter;
        bool isValid = p2 is not null
            && Match3BoosterController?.InGameSelectedBooster is null
            && Match3BoardController.CanSwap(p1, p2, false)
            && Match3BoardController.CheckMatchOnSwap(p1, p2, new());
        int given = moveCounter - before;
        moveCounter = before;

        SetTouchInteraction(false);
        yield return flowController.HoldBoardChangeSemaphore(p1, p2, isValid);
        SetTouchInteraction(true);
        if (!isValid) yield break;

        UpdateMoveCounter();
        moveCounter += given;
        yield return FollowMove(isPieceDestroy: false);
    }

    /// <summary>A double tap sets off the special piece of a cell.</summary>
    public IEnumerator MoveCycle(GridPosition position)
    {
        UpdateMoveCounter();
        comboSequenceCounter = 1;
        UpdateCollectedGoals();
        Match3BoardController.DestroyByPosition(position, new(), false);
        yield return FollowMove(isPieceDestroy: true);
    }

    IEnumerator FollowMove(bool isPieceDestroy)
    {
        yield return DestroyLoop(isPieceDestroy);
        yield return PreIdleLoop();
        FinishMove();
        OnStabilizeBoard();
    }

    void UpdateMoveCounter()
    {
        Match3Statistics.IncrementMovesUsed();
        // Some levels go on without moves.
        if (moveCounter > 0) MoveCounter--;
        UpdateMovesUI(moveCounter, 0);
    }

    /// <summary>Lets pieces fall and match until nothing matches any more.</summary>
    IEnumerator DestroyLoop(bool isPieceDestroy)
    {
        int passes = 0;
        do
        {
            SetTouchInteraction(false);
            events.DispatchEvent<Match3SwapEvent>();
            do
            {
                // Each entry counts once: the list is a new one after every wait.
                UpdateCollectedGoals();
                gravity.RunGravity();
                yield return flowController.HoldDestroyLoopSemaphore(destroyController.destroyList, gravity.GetGravityPaths(), isPieceDestroy, comboSequenceCounter);
                destroyController.ResetToLists();
                // What scatters pieces takes its cells from this list, and must not find yesterday's board in it.
                Match3BoardController.UpdateShuffablePieces(true);
                isPieceDestroy = false;
                comboSequenceCounter++;
            }
            while (++passes < MostPasses && Match3BoardController.CheckMatchOnWholeGrid(new()));
        }
        while (passes < MostPasses && DestroyStatefulPieces());
        if (passes == MostPasses) Log.Warning($"Pieces of {StageConfig.GetName()} match without end");
    }

    bool DestroyStatefulPieces()
    {
        if (!Match3BoardController.UpdateStatefulPieces()) return false;
        destroyController.UpdateMatch3BoardController();
        return true;
    }

    /// <summary>Whatever moves by itself takes its step.</summary>
    IEnumerator PreIdleLoop()
    {
        var data = Match3BoardController.GetPreIdleData();
        foreach (var piece in data.InstantiatedPieces) Match3GoalsController.UpdateCollectGoals(piece);
        if (data.SwapedPreIdlePieces.Count + data.MovedPiecesOnPreIdleTiles.Count + data.DestroyedPreIdlePieces.Count + data.InstantiatedPieces.Count == 0) yield break;
        yield return flowController.HoldPreIdleSemaphore(data);
        yield return DestroyLoop(isPieceDestroy: false);
        yield return PopAtThorns();
    }

    /// <summary>The level is lost. The player sees why before anything is said: to the rules the bubble stays where it is.</summary>
    IEnumerator PopAtThorns()
    {
        var bubbles = RunningInVisualMode ? Match3GoalsController.FindBubblesAtThorns() : [];
        if (bubbles.Count == 0 || Match3GoalsController.HasCompletedAllGoals()) yield break;
        var popped = new DestroyEntry();
        foreach (var cell in bubbles) popped.piecesToDestroy.Add(new(new(cell, Match3BoardController.GetPieceIdAtPosition(cell, MATCHABLE_LAYER), false), MATCHABLE_LAYER, -1, 0));
        yield return flowController.HoldDestroyLoopSemaphore([popped], [], isPieceDestroy: false, comboSequenceCounter);
        yield return Wait.Seconds(ThornSeconds);
    }

    void UpdateCollectedGoals()
    {
        foreach (var entry in destroyController.destroyList) Match3GoalsController.UpdateCollectGoals(entry, Match3Statistics);
        if (Match3GoalsController.IsDroppingGoalCompleted(out int pieceId)) gravity.SetPieceInstantiationProbability(pieceId, 0);
    }

    void FinishMove()
    {
        bool isHelping = BalancingAnalyzer.TryActivateDynamicBalancing(moveCounter);
        Match3GoalsController.CalculateGoalsStatistics(Match3Statistics);
        Match3Statistics.RegisterObjectiveCompletion(moveCounter);
        var balancing = StageConfig.GetDynamicBalancing();
        Match3Statistics.RegisterADoublePieceMove(isHelping && balancing.DoubleFruitEnabled);
        Match3Statistics.RegisterAMissingPieceMove(isHelping && balancing.MissingFruitEnabled);
    }
}
