/*
 * Lets the rules run without a screen by answering every wait with a coroutine that yields once
 * and ends. The arguments are ignored, so nothing is shown and no wait depends on the board.
 */
using System.Collections;

namespace Match3Base.Mock;

/// <summary>Shows nothing, so every wait is over after one step.</summary>
public sealed class ByPassFlowController : IMatch3FlowController
{
    public IEnumerator HoldBoardChangeSemaphore(Piece p1, Piece? p2, bool validSwap) => OneStep();
    public IEnumerator HoldDestroyLoopSemaphore(List<DestroyEntry> destroyList, Dictionary<GridPosition, GravityPath> gravityPaths, bool isPieceDestroy, int comboSequenceCounter) => OneStep();
    public IEnumerator HoldPreIdleSemaphore(PreIdleData data) => OneStep();
    public IEnumerator HoldBonusSemaphore(List<Piece> piecesToDestroy) => OneStep();
    public IEnumerator HoldEndGameSemaphore() => OneStep();
    public IEnumerator HoldShuffleSemaphore(List<ShuffleInfo> shuffleData) => OneStep();

    /// <summary>
    /// This wait and the next are not part of IMatch3FlowController and can be reached only through
    /// the class itself.
    /// </summary>
    public IEnumerator HoldDestroySemaphore(List<DestroyEntry> destroyList, bool isPieceDestroy, int comboSequenceCounter) => OneStep();
    public IEnumerator HoldGravitySemaphore(Dictionary<GridPosition, GravityPath> gravityPaths) => OneStep();

    /// <summary>
    /// Each call makes a fresh enumerator, as one that has run out can't be used for another wait.
    /// </summary>
    static IEnumerator OneStep()
    {
        yield return null;
    }
}
