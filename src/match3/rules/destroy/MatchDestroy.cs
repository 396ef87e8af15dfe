using static Match3Base.Match3Constants;

namespace Match3Base;

/// <summary>Which cells a special piece or booster takes, and how late.</summary>
public sealed class MatchDestroy : Asset
{
    /// <summary>Two of these name a combination.</summary>
    public int DestroyId;

    public bool EnableManualGrid;
    public MultiBoolArray Grid = new(BOARD_WIDTH, BOARD_HEIGHT);

    public bool EnableDirectionalDestroy;
    public List<Direction> DestroyDirections = [];

    /// <summary>Cells on both sides of a line that go with it.</summary>
    public int DestroyAdditionalRange;

    public int DestroyDelay;
    public int PropagationDelay;
}
