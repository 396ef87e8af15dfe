using Lunvik.Economy;

namespace Lunvik.Persistence;

/// <summary>Everything that grows while the player decorates.</summary>
public sealed class ProgressionSystem
{
    public required IMatch3System match3System { get; init; }
    public required IHouseSystem houseSystem { get; init; }
    public required IDecorationSystem decorationSystem { get; init; }
    public required IGameBalanceEconomy GameBalanceEconomy { get; init; }
}
