using Lunvik.Economy;
using ZKQuorl;

namespace Lunvik.General.Collection;

/// <summary>What a complete set brings: all of its pool.</summary>
public sealed class DecorationSetRewardConfig : Asset
{
    static readonly PerWorld<DecorationSetRewardConfig?> instance = new(static () => null);

    public List<RewardBase> DefaultSetRewardPool = [];
    public List<RewardBase> PremiumSetRewardPool = [];

    /// <summary>The pools set from outside if both are there, or else the built-in ones. What counts first counts until the game ends.</summary>
    public static DecorationSetRewardConfig? Instance => instance.Value ??= Find();

    public static DecorationSetRewardConfig Create(List<RewardBase> defaultSetRewardPool, List<RewardBase> premiumSetRewardPool) =>
        new() { DefaultSetRewardPool = defaultSetRewardPool, PremiumSetRewardPool = premiumSetRewardPool };

    static DecorationSetRewardConfig? Find()
    {
        var remote = new CollectionCatalogRemoteConfig();
        return remote.DefaultSetRewardPool is [] || remote.PremiumSetRewardPool is []
            ? Resources.Load<DecorationSetRewardConfig>("SetRewardConfig/DecorationSetRewardConfig")
            : Create(remote.DefaultSetRewardPool.ConvertAll(p => p.ConvertToRewardBase()), remote.PremiumSetRewardPool.ConvertAll(p => p.ConvertToRewardBase()));
    }
}
