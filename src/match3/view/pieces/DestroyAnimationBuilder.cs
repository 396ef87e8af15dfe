namespace Match3Base;

/// <summary>A piece that goes in a way of its own.</summary>
public class DestroyAnimationBuilder : Component
{
    public virtual Sequence BuildAnimationSequence(Match3BoardView boardView, DestroyedPiece destroyed, VisualPieceBehaviour visualPiece, PieceConfigEntry? config) => new();
}
