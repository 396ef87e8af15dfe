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
