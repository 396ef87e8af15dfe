using System.Collections;

namespace Match3Base;

/// <summary>
/// Each wait hands a phase its data and its end, then asks for its state. Which flag ends a wait is its own:
/// one that was given up can't end the next.
/// </summary>
public sealed partial class BoardAnimationController
{
    public IEnumerator HoldBoardChangeSemaphore(Piece p1, Piece? p2, bool validSwap) => validSwap ? DoSwap(p1, p2!) : DoDoubleSwap(p1, p2);

    IEnumerator DoSwap(Piece p1, Piece p2)
    {
        bool isOver = false;
        Phase<SwapState>().SetupPieces(p1, p2, () =>
        {
            isOver = true;
            stateMachine.Set(DESTROY_TRIGGER);
        });
        stateMachine.Set(SWAP_TRIGGER);
        yield return Wait.Until(() => isOver);
    }

    IEnumerator DoDoubleSwap(Piece p1, Piece? p2)
    {
        bool isOver = false;
        Phase<DoubleSwapState>().SetupDoubleSwap(p1, p2, () =>
        {
            isOver = true;
            stateMachine.Set(STABILIZE_TRIGGER);
        });
        stateMachine.Set(DOUBLE_SWAP_TRIGGER);
        yield return Wait.Until(() => isOver);
    }

    public IEnumerator HoldDestroyLoopSemaphore(List<DestroyEntry> destroyList, Dictionary<GridPosition, GravityPath> gravityPaths, bool isPieceDestroy, int comboSequenceCounter)
    {
        bool isOver = false;
        Phase<DestroyLoopState>().SetupDestroyLoop(gravityPaths, destroyList, comboSequenceCounter, () =>
        {
            ResetTriggers();
            stateMachine.Set(CHECK_MATCH_TRIGGER);
            isOver = true;
        });
        stateMachine.Set(DESTROY_TRIGGER);
        if (isPieceDestroy) TriggerForceDestroy();
        yield return Wait.Until(() => isOver);
        yield return Wait.RealSeconds(DestroyLoopState.AfterDestroyLoopDelay);
    }

    public IEnumerator HoldPreIdleSemaphore(PreIdleData data)
    {
        bool isOver = false;
        Phase<PreIdleStateBase>().ConfigurePreIdleState(data, () =>
        {
            stateMachine.Set(CHECK_MATCH_TRIGGER);
            isOver = true;
        });
        stateMachine.Set(PRE_IDLE_TRIGGER);
        yield return Wait.Until(() => isOver);
    }

    public IEnumerator HoldBonusSemaphore(List<Piece> piecesToDestroy)
    {
        bool isOver = false;
        Phase<BonusState>().SetupBonusState(piecesToDestroy, () => isOver = true);
        stateMachine.Set(BONUS_TRIGGER);
        yield return Wait.Until(() => isOver);
    }

    /// <summary>It waits for nothing but the change of state.</summary>
    public IEnumerator HoldEndGameSemaphore()
    {
        TriggerEndGame();
        yield return null;
    }

    public IEnumerator HoldShuffleSemaphore(List<ShuffleInfo> shuffleData)
    {
        bool isOver = false;
        Phase<ShuffleState>().SetupShuffleState(shuffleData, () =>
        {
            isOver = true;
            stateMachine.Set(CHECK_MATCH_TRIGGER);
        });
        stateMachine.Set(SHUFFLE_TRIGGER);
        yield return Wait.Until(() => isOver);
    }
}
