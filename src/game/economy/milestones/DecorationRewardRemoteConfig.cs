namespace Lunvik.Economy;

/// <summary>Another reward in the place of an authored one.</summary>
public sealed class RewardBundleRemoteConfigEntry
{
    public string DecorationRewardBundleId = "";
    public int Criterium;
    public bool IsFinalRoomReward;
    public List<RewardPrizesRemoteConfigEntry> Rewards = [];
}

public sealed class RewardRemoteConfigValues
{
    public List<RewardBundleRemoteConfigEntry> RewardConfig = [];
}

public interface IDecorationRewardRemoteConfig
{
    RewardBundleRemoteConfigEntry? GetRewardBundleRemoteConfigEntry(string rewardId);
    bool HasValidEntries();
}

public sealed class DecorationRewardRemoteConfig : RemoteConfigBase<RewardRemoteConfigValues>, IDecorationRewardRemoteConfig
{
    readonly Dictionary<string, RewardBundleRemoteConfigEntry> entries = [];

    public DecorationRewardRemoteConfig(string remoteConfigKey) : base(remoteConfigKey)
    {
        foreach (var entry in GetRemoteValues()?.RewardConfig ?? [])
            if (!entries.TryAdd(entry.DecorationRewardBundleId, entry))
                this.LogError("{0} is there twice in {1}; the first counts", entry.DecorationRewardBundleId, remoteConfigKey);
    }

    public bool HasValidEntries() => entries.Count > 0;
    public RewardBundleRemoteConfigEntry? GetRewardBundleRemoteConfigEntry(string rewardId) => entries.GetValueOrDefault(rewardId);
}
