namespace Match3Base;

/// <summary>How pieces that are drawn as one surface find their artwork.</summary>
public sealed partial class TiledPieceConfig : Asset
{
    /// <summary>What each neighbour adds, [column, row], this cell in the middle.</summary>
    public MultiIntArray PositionValues = new(3, 3);
}

public enum TiledType { FourNeighbours, EightNeighbours }
