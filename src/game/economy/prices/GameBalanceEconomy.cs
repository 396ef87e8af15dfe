/*
 * Answers what a decoration costs from three price matrices, each going from room level to tier to
 * price. The constructor reads them from text resources, then writes the changes from outside into
 * the same dictionaries, and last settles the redecorating discount. The queries build on one
 * another: GetValue picks the raw cell, GetDecorationPrice caps and floors it, and
 * GetDecorationPriceWithDiscount takes the percentage off that whole number.
 */
namespace Lunvik.Economy;

/// <summary>What decorations cost: by the level of their room and the tier of their kind, in each of three currencies.</summary>
public interface IGameBalanceEconomy
{
    void ApplyPriceRemoteConfig(Dictionary<int, Dictionary<int, float>> matrix, IGameBalanceEconomyRemoteConfig? remoteConfig);
    Dictionary<int, Dictionary<int, float>>? GetPriceMatrix(ZKCreditType creditType);
    /// <summary>The price as it stands in the matrix; -1 in a currency that buys no decorations.</summary>
    float GetValue(int level, int tier, ZKCreditType creditType);
    int GetDecorationPrice(int level, int tier, ZKCreditType creditType);
    /// <summary>The price for a place that was decorated before.</summary>
    int GetDecorationPriceWithDiscount(int level, int tier, ZKCreditType creditType);
}

public sealed class GameBalanceEconomyConfig : Asset
{
    /// <summary>Percent off when a place is decorated again.</summary>
    public int redecorateDiscountSC;
}

public sealed class GameBalanceEconomy : IGameBalanceEconomy
{
    const string GameBalanceEconomyConfigFilename = "GameBalance/GameBalanceEconomyConfig";
    const float MaxHcPrice = 500;
    const int WholePrice = 100;

    readonly Dictionary<int, Dictionary<int, float>> priceMatrixSC, priceMatrixHC, priceMatrixInspiration;

    public GameBalanceEconomy(IGameBalanceEconomyRemoteConfig? scRemoteConfig, IGameBalanceEconomyRemoteConfig? hcRemoteConfig,
        IGameBalanceEconomyRemoteConfig? inspirationRemoteConfig, IEconomyRemoteConfig? economyRemoteConfig)
    {
        priceMatrixSC = Load("GameBalance/priceMatrixSC");
        priceMatrixHC = Load("GameBalance/priceMatrixHC");
        priceMatrixInspiration = Load("GameBalance/priceMatrixInspiration");
        ApplyPriceRemoteConfig(priceMatrixSC, scRemoteConfig);
        ApplyPriceRemoteConfig(priceMatrixHC, hcRemoteConfig);
        ApplyPriceRemoteConfig(priceMatrixInspiration, inspirationRemoteConfig);
        // Without this asset the discount stays 0, even when one was set from outside.
        if (Resources.Load<GameBalanceEconomyConfig>(GameBalanceEconomyConfigFilename) is not { } config) return;
        int changed = economyRemoteConfig?.GetEconomyRemoteEntry()?.RedecorateDiscount ?? EconomyRemoteEntry.BuiltIn;
        // -1 takes the built-in percentage, while 0 from outside means no discount. The cap keeps
        // a price from turning negative: 120 becomes 100, and the place is free.
        RedecorateDiscountSc = Math.Min(WholePrice, changed == EconomyRemoteEntry.BuiltIn ? config.redecorateDiscountSC : changed);
    }

    public int RedecorateDiscountSc { get; }

    /// <summary>
    /// A missing text gives an empty matrix, so changes from outside find no level in it and are
    /// logged as refused.
    /// </summary>
    Dictionary<int, Dictionary<int, float>> Load(string path)
    {
        if (Resources.Load<string>(path) is { } text) return CsvMatrixImporter.GetMapping<int, int, float>(text, true, false);
        this.LogError("There are no prices at {0}", path);
        return [];
    }

    /// <summary>
    /// Edits the given matrix in place. The level must have a row already, but a tier that is new
    /// to that row is added.
    /// </summary>
    public void ApplyPriceRemoteConfig(Dictionary<int, Dictionary<int, float>> matrix, IGameBalanceEconomyRemoteConfig? remoteConfig)
    {
        foreach (var entry in remoteConfig?.GetPriceEntries() ?? [])
            if (entry.Price >= 0 && matrix.TryGetValue(entry.RoomLevel, out var prices)) prices[entry.PriceTier] = entry.Price;
            else this.LogError("{0} can't be the price of tier {1} in rooms of level {2}", entry.Price, entry.PriceTier, entry.RoomLevel);
    }

    public Dictionary<int, Dictionary<int, float>>? GetPriceMatrix(ZKCreditType creditType) => creditType switch
    {
        ZKCreditType.SC => priceMatrixSC,
        ZKCreditType.HC => priceMatrixHC,
        ZKCreditType.inspiration => priceMatrixInspiration,
        _ => null,
    };

    /// <summary>
    /// Only a currency without a matrix gives -1; a level or tier that the matrix lacks throws
    /// KeyNotFoundException.
    /// </summary>
    public float GetValue(int level, int tier, ZKCreditType creditType) => GetPriceMatrix(creditType)?[level][tier] ?? -1;

    public int GetDecorationPrice(int level, int tier, ZKCreditType creditType)
    {
        float price = GetValue(level, tier, creditType);
        // Only HC is capped: 620.5 becomes 500 there, but 620 in SC.
        return (int)MathF.Floor(creditType == ZKCreditType.HC ? MathF.Min(MaxHcPrice, price) : price);
    }

    public int GetDecorationPriceWithDiscount(int level, int tier, ZKCreditType creditType)
    {
        // The discount works on the floored price: 99.9 at 30 percent goes to 99, then about 69.3,
        // then 69.
        int price = GetDecorationPrice(level, tier, creditType);
        // Another order or precision would round some prices differently.
        return creditType == ZKCreditType.SC ? (int)MathF.Floor((WholePrice - RedecorateDiscountSc) / 100f * price) : price;
    }
}
