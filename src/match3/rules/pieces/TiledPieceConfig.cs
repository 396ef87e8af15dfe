namespace Match3Base;

/// <summary>How pieces that are drawn as one surface find their artwork.</summary>
public sealed class TiledPieceConfig : Asset
{
    const int UpLeft = 1, Up = 2, UpRight = 4, Left = 8, Right = 16, DownLeft = 32, Down = 64, DownRight = 128;

    /// <summary>What each neighbour adds, [column, row], this cell in the middle.</summary>
    public MultiIntArray PositionValues = new(3, 3)
    {
        [0, 0] = UpLeft, [1, 0] = Up, [2, 0] = UpRight,
        [0, 1] = Left, [2, 1] = Right,
        [0, 2] = DownLeft, [1, 2] = Down, [2, 2] = DownRight,
    };

    /// <summary>For each sum of neighbours, the pictures of the quarters: top left, top right, bottom right, bottom left.</summary>
    public Dictionary<int, int[]> EightNeighboursConfig { get; } = Enumerable.Range(0, 256).ToDictionary(mask => mask, mask => new[]
    {
        Quarter(mask, Left, Up, UpLeft, 0, 1, 3, 12),
        Quarter(mask, Right, Up, UpRight, 2, 1, 5, 11),
        Quarter(mask, Right, Down, DownRight, 8, 7, 5, 9),
        Quarter(mask, Left, Down, DownLeft, 6, 7, 3, 10),
    });

    static int Quarter(int mask, int beside, int above, int diagonal, int corner, int level, int upright, int inner) =>
        ((mask & beside) != 0, (mask & above) != 0, (mask & diagonal) != 0) switch
        {
            (false, false, _) => corner,
            (true, false, _) => level,
            (false, true, _) => upright,
            (true, true, false) => inner,
            _ => 4,
        };
}

public enum TiledType { FourNeighbours, EightNeighbours }
