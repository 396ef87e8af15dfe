/*
 * Lists the kinds of treasure and finds them by id through a dictionary that is built on first
 * use.
 */
namespace Match3Base;

/// <summary>The kinds of treasure a stage can hide.</summary>
public sealed class TreasureConfigList : Asset
{
    public Sprite? TreasureIcon;
    public List<TreasureConfig> treasures = [];

    Dictionary<int, TreasureConfig>? known;

    public static TreasureConfigList? Match3Treasures
    {
        get
        {
            // Asks for the asset on each access; if it is missing, the error is logged and the
            // caller gets null.
            var list = Resources.Load<TreasureConfigList>("Match3/Configs/General/GoalsHiddenConfig");
            if (list is null) Log.Error("Assertion Failed!");
            return list;
        }
    }

    /// <summary>
    /// Built once, so later changes to the treasures list don't show here.
    /// </summary>
    public Dictionary<int, TreasureConfig> knownTreasures => known ??= MapTreasures();

    Dictionary<int, TreasureConfig> MapTreasures()
    {
        var map = new Dictionary<int, TreasureConfig>();
        foreach (var treasure in treasures)
        {
            // A treasure without an id is reported but still entered, under -1. Of two with the
            // same id, the later one wins.
            if (treasure.id == -1) Log.Error("treasure id is not defined", treasure);
            map[treasure.id] = treasure;
        }
        return map;
    }
}

public sealed class TreasureConfig : Asset
{
    public int id = -1;

    /// <summary>Width and height in cells.</summary>
    public GridPositionF dimension = new();

    public Sprite? hudIcon;
    public Template? prefab;
}
