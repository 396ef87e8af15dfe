/*
 * Builds two price tables from the booster data, one for in-game and one for pre-game boosters,
 * and looks prices up in them. For each booster PriceOf finds the number from outside, and
 * EconomyRemoteEntry.Choose sets it against the built-in pack price. The tables are static, and
 * each new instance replaces both.
 */
using Match3Base;
using ZKMatch3Base;

namespace Lunvik.Economy;

/// <summary>What a pack of boosters costs in gems. The prices are the same for all: the last one made sets them.</summary>
public sealed class Match3BoosterEconomy
{
    static Dictionary<DestructionBoosterType, int> inGameBoostersPrice = [];
    static Dictionary<StageBoosterType, int> preGameBoostersPrice = [];

    public Match3BoosterEconomy(IEconomyRemoteConfig? economyRemoteConfig)
    {
        var changed = economyRemoteConfig?.GetEconomyRemoteEntry();
        // With 500 built in, 300 from outside gives 300, 0 makes the pack free, and null or -1
        // leaves 500.
        inGameBoostersPrice = Match3BoosterData.GetInGameBoosters().ToDictionary(b => b.Key, b => EconomyRemoteEntry.Choose(PriceOf(b.Key, changed), b.Value.PackPrice));
        preGameBoostersPrice = Match3BoosterData.GetPreGameBoosters().ToDictionary(b => b.Key, b => EconomyRemoteEntry.Choose(PriceOf(b.Key, changed), b.Value.PackPrice));
    }

    static int? PriceOf(DestructionBoosterType booster, EconomyRemoteEntry? changed) => booster switch
    {
        DestructionBoosterType.SINGLE => changed?.InRemoveSinglePrice,
        DestructionBoosterType.CROSS => changed?.InRemoveCrossPrice,
        _ => null,
    };

    static int? PriceOf(StageBoosterType booster, EconomyRemoteEntry? changed) => booster switch
    {
        StageBoosterType.START_WITH_DOUBLE_LINE_PIECES => changed?.PreRowColumnPrice,
        StageBoosterType.START_WITH_DOUBLE_AREA_PIECES => changed?.PreDoubleArea2Price,
        _ => changed?.PreArea2RemoveEqualPrice,
    };

    /// <summary>
    /// Null and other kinds of booster cost 0, but a type missing from its table throws.
    /// </summary>
    public int GetBoosterPrice(Match3BoosterBase? booster) => booster switch
    {
        Match3DestroyTileBooster tile => inGameBoostersPrice[tile.BoosterDestructionBoosterType],
        Match3StageBoosters stage => preGameBoostersPrice[stage.StageBooster],
        _ => 0,
    };
}
