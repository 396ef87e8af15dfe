using static Match3Base.Match3Constants;

namespace Match3Base;

/// <summary>Double-hit pieces that were hit and left alone become what they were.</summary>
public sealed class FixedDoubleHitPreIdleStrategy(IMatch3BoardController board) : IPreIdleStrategy
{
    public void ProcessPreIdlePositions(PreIdleData preIdleData)
    {
        var tracker = board.GetDoubleHitPieceTracker();
        foreach (var piece in tracker.GetTrackedPieces())
        {
            var kind = board.GetPiecesConfig().knownPieces[piece.id];
            if (!kind.IsAutoDamageable && !tracker.DecreasePieceHP(piece)) continue;
            var next = new Piece(piece.x, piece.y, (int)kind.PieceToReplace, false);
            preIdleData.InstantiatedPieces.Add(next);
            board.Replace(next, MATCHABLE_LAYER);
            if (kind.IsAutoDamageable) tracker.AddPieceToTrack(next);
        }
    }
}
