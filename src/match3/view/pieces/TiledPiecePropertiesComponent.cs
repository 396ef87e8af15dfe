namespace Match3Base;

/// <summary>One variant of a tiled thing: it suits the cells whose neighbours are like this.</summary>
public sealed class TiledPiecePropertiesComponent : Component
{
    static readonly GridPosition[] beside = [new(1, 0), new(0, 1), new(2, 1), new(1, 2)], corners = [new(0, 0), new(2, 0), new(0, 2), new(2, 2)];

    /// <summary>The cell in the middle and those round it that are of the same kind, column and row.</summary>
    public MultiBoolArray TileNeighbourPositions { get; init; } = new(3, 3);

    public int TilePositionValue(TiledType tiledType) =>
        beside.Sum(GetPositionValue) + (tiledType == TiledType.EightNeighbours ? corners.Sum(GetPositionValue) : 0);

    public int GetPositionValue(GridPosition pos) =>
        TileNeighbourPositions[pos.x, pos.y] ? PieceConfig.TiledPieceConfig.PositionValues[pos.x, pos.y] : 0;
}
