namespace Match3Base;

// What the player may touch while a step is shown. The piece to be moved is lit but no target.
public sealed partial class Match3Spotlight
{
    TileEntry? CellAt(int x, int y) => stageConfig is { } stage && BoardUtils.IsInsideBounds(x, y) ? stage.GetGridTile(x, y) : null;

    // While a tool is to be taken, the whole board is dark.
    bool IsLit(int x, int y) => !isShowingBoosterSpotlight && CellAt(x, y)?.IsSpotlightVisual(currentStep) == true;
    bool IsGuide(int x, int y) => CellAt(x, y) is { } cell && cell.IsSpotlightVisual(currentStep) && !cell.IsSpotlightInput(currentStep);

    public bool CanSwap(Piece p1, Piece p2) => IsLit(p1.x, p1.y) && IsLit(p2.x, p2.y) && IsGuide(p1.x, p1.y) != IsGuide(p2.x, p2.y);
    public bool CanSelect(Piece piece) => IsLit(piece.x, piece.y);
    public bool CanSelect(GridPosition position) => IsLit(position.x, position.y);
    public bool CanDoubleTap(GridPosition position) => IsGuide(position.x, position.y);
}
