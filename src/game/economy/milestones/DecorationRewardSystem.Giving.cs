namespace Lunvik.Economy;

public sealed partial class DecorationRewardSystem
{
    const string REWARD_CONFIGS_BUNDLE = "decoration-reward-config-bundle", PAID = "LastDecorationRewardPaid";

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

    /// <summary>False when it could not be noted: then nothing more may be given, or the same would come again and again.</summary>
    public bool GiveRewardBundle(RewardBundle bundle)
    {
        // What the player owns and what was claimed lie in two files. If the game ends between them, the first one knows.
        bool isGiven = GameStatus.Instance.CreditsSystem.SaveOrTakeBack(() =>
        {
            if (ZKPlayerPrefs.Get(PAID, "") == bundle.Name) return;
            foreach (var reward in bundle.Rewards) reward.GiveReward();
            ZKPlayerPrefs.Set(PAID, bundle.Name);
        });
        return isGiven && MarkAsClaimed(bundle.Name);
    }

    bool MarkAsClaimed(string reward) => database.InsertData(new RewardDAO { RewardId = reward, WasClaimed = true });

    /// <summary>Before another reward takes its place as the last.</summary>
    void RememberLastPaid()
    {
        if (ZKPlayerPrefs.Get(PAID, "") is not "" and var last && database.GetRewardDao(last) is null) MarkAsClaimed(last);
    }
}
