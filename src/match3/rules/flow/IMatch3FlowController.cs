using System.Collections;

namespace Match3Base;

/// <summary>Where the rules wait until what they did has been shown. Each wait ends, and changes nothing on the board.</summary>
public interface IMatch3FlowController
{
    IEnumerator HoldBoardChangeSemaphore(Piece p1, Piece? p2, bool validSwap);
    IEnumerator HoldDestroyLoopSemaphore(List<DestroyEntry> destroyList, Dictionary<GridPosition, GravityPath> gravityPaths, bool isPieceDestroy, int comboSequenceCounter);
    IEnumerator HoldPreIdleSemaphore(PreIdleData data);
    IEnumerator HoldBonusSemaphore(List<Piece> piecesToDestroy);
    IEnumerator HoldEndGameSemaphore();
    IEnumerator HoldShuffleSemaphore(List<ShuffleInfo> shuffleData);
}
