using ZKMatch3Base;
using ZKQuorl.Services;

namespace Lunvik.Levels;

/// <summary>For the offer of a pack of boosters to somebody who has none.</summary>
public sealed class NotEnoughBoosterScreenParams : Asset
{
    public required Match3BoosterBase Booster { get; init; }
    public required int OfferAmount { get; init; }
    public required int OfferCost { get; init; }
    public required ZKCreditType OfferCostType { get; init; }
    public required Match3BoosterInventoryStrategy BoosterInventoryStrategy { get; init; }
}

/// <summary>For the presentation of a booster that has just been unlocked.</summary>
public sealed class ScreenBoosterParams : Asset
{
    public required Match3BoosterBase booster { get; init; }
}
