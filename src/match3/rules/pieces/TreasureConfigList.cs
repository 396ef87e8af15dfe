namespace Match3Base;

/// <summary>The kinds of treasure a stage can hide.</summary>
public sealed partial class TreasureConfigList : Asset
{
    public List<TreasureConfig> treasures = [];
}

public sealed class TreasureConfig : Asset
{
    public int id = -1;

    /// <summary>Width and height in cells.</summary>
    public GridPositionF dimension = new();
}
