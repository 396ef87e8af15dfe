using static Match3Base.Match3Constants;

namespace Match3Base;

/// <summary>One growing obstacle spreads into a free cell beside it.</summary>
public sealed class FixedGrowingPreIdleStrategy(IGrowablePositionTracker growingTracker, IMatch3BoardController board) : IPreIdleStrategy
{
    public void ProcessPreIdlePositions(PreIdleData preIdleData)
    {
        var free = growingTracker.GetFreeEmptyEdgePositions();
        free.RemoveAll(f => preIdleData.SwapedPreIdlePieces.Exists(pair => pair.To == f.Position));
        if (free.Count == 0) return;
        var (id, cell) = free[Random.Range(0, free.Count)];
        var piece = new Piece(cell, id, false);
        preIdleData.InstantiatedPieces.Add(piece);
        board.Replace(piece, MATCHABLE_LAYER);
    }
}
