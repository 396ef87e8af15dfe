namespace Match3Base;

/// <summary>More rules for what the player may touch, as a tutorial has them.</summary>
public interface ICanSwapExtension
{
    bool CanSwap(Piece p1, Piece p2);
    bool CanSelectBoosters();
    bool CanDoubleTap(GridPosition position);
    bool CanSelect(GridPosition position);
}
