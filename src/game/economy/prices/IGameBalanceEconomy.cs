using ZKQuorl.Services;

namespace Lunvik.Economy;

/// <summary>What decorations cost: by the level of their room and the tier of their kind, in each of three currencies.</summary>
public interface IGameBalanceEconomy
{
    void ApplyPriceRemoteConfig(Dictionary<int, Dictionary<int, float>> matrix, IGameBalanceEconomyRemoteConfig? remoteConfig);
    Dictionary<int, Dictionary<int, float>>? GetPriceMatrix(ZKCreditType creditType);
    /// <summary>The price as it stands in the matrix; -1 in a currency that buys no decorations.</summary>
    float GetValue(int level, int tier, ZKCreditType creditType);
    int GetDecorationPrice(int level, int tier, ZKCreditType creditType);
    /// <summary>For a place that was decorated before.</summary>
    int GetDecorationPriceWithDiscount(int level, int tier, ZKCreditType creditType);
}
