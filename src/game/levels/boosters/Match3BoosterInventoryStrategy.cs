using Lunvik.Economy;
using Lunvik.Shop;
using Match3Base;
using ZKMatch3Base;
using static ZKQuorl.Services.ZKCreditType;

namespace Lunvik.Levels;

/// <summary>Books what was bought and used for one level, and offers what is missing.</summary>
public sealed class Match3BoosterInventoryStrategy(IEconomyRemoteConfig? economyRemoteConfig, ICreditsSystem credits) : IBoosterInventory
{
    static readonly ZKCreditType[] inGame = [in_remove_single, in_remove_cross], preGame = [pre_row_column, pre_area_2_remove_equal, pre_double_area_2];

    readonly Match3BoosterEconomy match3BoosterEconomy = new(economyRemoteConfig);
    readonly Dictionary<ZKCreditType, double> purchased = [], used = [];

    public void OnNotEnoughBooster(Match3BoosterBase booster) =>
        Match3Services.Instance.GetService<IZKMachina>()?.DispatchTrigger(ZKMachinaTriggers.Match3NotEnoughBooster, new NotEnoughBoosterScreenParams
        {
            Booster = booster,
            OfferAmount = booster.PackAmount,
            OfferCost = GetBoosterPrice(booster),
            OfferCostType = HC,
            BoosterInventoryStrategy = this,
            Shop = ShopScreenParams.Create(ShopEntryPoint.NotEnoughBooster),
        });

    public int GetBoosterPrice(Match3BoosterBase booster) => match3BoosterEconomy.GetBoosterPrice(booster);
    public void UpdateBoosterAmount() => credits.OnChangeBoosterAmount();

    public void PurchaseGameBooster(Match3BoosterBase booster) => Count(purchased, booster.Credit);
    public void UsePreGameBooster(ZKCreditType credit) => Count(used, credit);
    public void UseInGameBooster(ZKCreditType credit) => Count(used, credit);

    /// <summary>Packs count one by one in a level. Before it, a booster was bought or it wasn't.</summary>
    static void Count(Dictionary<ZKCreditType, double> books, ZKCreditType credit)
    {
        if (inGame.Contains(credit)) books[credit] = books.GetValueOrDefault(credit) + 1;
        else if (preGame.Contains(credit)) books[credit] = 1;
    }

    public List<string> GetBoosterTypes() => Names(inGame);
    public List<double> GetPurchasedBoosters() => Values(purchased, inGame);
    public List<double> GetUsedBoosters() => Values(used, inGame);
    public void ResetInGameBoosterUsageAndPurchaseData()
    {
        Forget(purchased, inGame);
        Forget(used, inGame);
    }

    public List<string> GetPreGameBoosterTypes() => Names(preGame);
    public List<double> GetPurchasedPreGameBooster() => Values(purchased, preGame);
    public List<double> GetUsedPreGameBooster() => Values(used, preGame);
    public void ResetPreGameBoosterPurchasedData() => Forget(purchased, preGame);
    public void ResetPreGameBoosterUsageData() => Forget(used, preGame);

    static List<string> Names(ZKCreditType[] kinds) => [.. kinds.Select(k => k.ToString())];
    static List<double> Values(Dictionary<ZKCreditType, double> books, ZKCreditType[] kinds) => [.. kinds.Select(k => books.GetValueOrDefault(k))];

    static void Forget(Dictionary<ZKCreditType, double> books, ZKCreditType[] kinds)
    {
        foreach (var kind in kinds) books.Remove(kind);
    }
}
