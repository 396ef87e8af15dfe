namespace Match3Base;

public sealed partial class DestroyState
{
    /// <summary>What was held fast hops when it is free, and some of those beside a fruit that goes take notice.</summary>
    void Stir(DestroyedPiece destroyed)
    {
        var cell = destroyed.Piece.ToGridPosition();
        if (destroyed.Layer == Match3Constants.CHAIN_LAYER) boardView.PieceAt(cell)?.PlayPieceAnimation(PieceFX.HOP_TRIGGER);
        else if (destroyed.PieceConfig is { PieceType: PieceTypeEnum.Basic })
            foreach (var way in DirectionUtils.OrthogonalDirectionsNoCenter) boardView.PieceAt(cell + way)?.PlayPieceAnimation(PieceFX.NUDGE_TRIGGER);
    }
}
