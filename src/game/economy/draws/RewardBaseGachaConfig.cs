namespace Lunvik.Economy;

/// <summary>What can be drawn, and how likely.</summary>
public sealed class RewardBaseGachaConfig
{
    public List<RewardBaseGachaConfigEntry> ConfigEntries = [];
}

public sealed class RewardBaseGachaConfigEntry
{
    public int Id;
    /// <summary>Compared with the others' chances. At 0 or less it is never drawn.</summary>
    public float Chance;
    public List<RewardPrizesRemoteConfigEntry> Rewards = [];
}
