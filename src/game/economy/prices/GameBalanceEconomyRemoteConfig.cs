namespace Lunvik.Economy;

/// <summary>Another price for one cell of a price matrix.</summary>
public sealed class PriceMatrixRemoteEntry
{
    public int RoomLevel;
    public int PriceTier;
    public float Price;
}

public sealed class GameBalanceEconomyRemoteConfigValues
{
    public List<PriceMatrixRemoteEntry> DecorationPricing = [];
}

public interface IGameBalanceEconomyRemoteConfig
{
    /// <summary>Null when there are none, or when two are for the same cell: then none of them counts.</summary>
    IReadOnlyCollection<PriceMatrixRemoteEntry>? GetPriceEntries();
}

/// <summary>The prices of one currency that were changed from outside.</summary>
public sealed class GameBalanceEconomyRemoteConfig(string remoteKey)
    : RemoteConfigBase<GameBalanceEconomyRemoteConfigValues>(remoteKey), IGameBalanceEconomyRemoteConfig
{
    public IReadOnlyCollection<PriceMatrixRemoteEntry>? GetPriceEntries()
    {
        var entries = GetRemoteValues()?.DecorationPricing;
        return entries?.DistinctBy(e => (e.RoomLevel, e.PriceTier)).Count() == entries?.Count ? entries : null;
    }
}
