using Lunvik.Economy;

namespace Lunvik.General.Collection;

/// <summary>What a complete set brings: all of its pool.</summary>
public sealed class DecorationSetRewardConfig : Asset
{
    static readonly PerWorld<DecorationSetRewardConfig?> instance = new(static () => null);

    public List<RewardBase> DefaultSetRewardPool = [];
    public List<RewardBase> PremiumSetRewardPool = [];

    /// <summary>The pools set from outside if both are there, or else the built-in ones. The first answer holds until the game ends.</summary>
    public static DecorationSetRewardConfig? Instance => instance.Value ??= Find();

    public List<RewardBase> PoolOf(DecorationSetConfig set) => set.IsPremium ? PremiumSetRewardPool : DefaultSetRewardPool;

    public static DecorationSetRewardConfig Create(List<RewardBase> defaultSetRewardPool, List<RewardBase> premiumSetRewardPool) =>
        new() { DefaultSetRewardPool = defaultSetRewardPool, PremiumSetRewardPool = premiumSetRewardPool };

    static DecorationSetRewardConfig? Find()
    {
        var remote = new CollectionCatalogRemoteConfig();
        return RewardPrizesRemoteConfigEntry.ConvertAll(remote.DefaultSetRewardPool, "sets") is [_, ..] plain
            && RewardPrizesRemoteConfigEntry.ConvertAll(remote.PremiumSetRewardPool, "premium sets") is [_, ..] premium
            ? Create(plain, premium)
            : Resources.Load<DecorationSetRewardConfig>("SetRewardConfig/DecorationSetRewardConfig");
    }
}
