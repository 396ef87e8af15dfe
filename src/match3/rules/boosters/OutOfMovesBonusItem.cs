using ZKMatch3Base;

namespace Match3Base;

/// <summary>One offer to a player whose moves are spent.</summary>
public sealed class OutOfMovesBonusItem
{
    public int Cost;
    public ZKCreditType CostType;
    public int MoreMovesToGive;
    public List<Match3BoosterBase> BoostersToGive = [];
}

/// <summary>The offers of a match, in the order they are made.</summary>
public sealed class OutOfMovesProgressionConfig : Asset
{
    public List<OutOfMovesBonusItem> Bonuses = [];

    public static OutOfMovesProgressionConfig Load() =>
        Resources.Load<OutOfMovesProgressionConfig>("Match3/Configs/General/OutOfMovesProgression")
        ?? throw new InvalidOperationException("There are no out-of-moves offers");
}
