namespace Lunvik.Economy;

public sealed partial class DecorationRewardSystem
{
    const string REWARD_CONFIGS_BUNDLE = "decoration-reward-config-bundle";

    readonly PaidOnce<string> paid;

    void CacheRewardConfigs(string houseId)
    {
        List<DecorationRewardBundleConfig> bundles = [];
        foreach (var bundle in BundleResources.LoadAllAssets<DecorationRewardBundleConfig>(REWARD_CONFIGS_BUNDLE))
            if (bundle.Place is null) this.LogError("The reward {0} is not named house_room_order and is left out", bundle.Name);
            else if (bundle.Place.Value.House == houseId) bundles.Add(Changed(bundle));
        cachedRewardConfigs = bundles.GroupBy(b => b.Place!.Value.Room).ToDictionary(room => room.Key, room => new DecorationRewardBundleList(database, room));
    }

    DecorationRewardBundleConfig Changed(DecorationRewardBundleConfig bundle) =>
        remoteConfig.GetRewardBundleRemoteConfigEntry(bundle.Name) is { } changed && RewardPrizesRemoteConfigEntry.ConvertAll(changed.Rewards, bundle.Name) is { } rewards
            ? new() { Name = bundle.Name, IsFinalRoomReward = changed.IsFinalRoomReward, Criterium = changed.Criterium, Rewards = rewards }
            : bundle;

    public bool GiveRewardBundle(RewardBundle bundle) => paid.Pay(credits, bundle.Name, () => bundle.Rewards.ForEach(static r => r.GiveReward()));
}
