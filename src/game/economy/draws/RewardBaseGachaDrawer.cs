namespace Lunvik.Economy;

/// <summary>Draws one entry by the chances of all.</summary>
public sealed class RewardBaseGachaDrawer
{
    /// <summary>The entries that can win, each with the sum of the chances up to and with its own.</summary>
    readonly List<RewardBaseGachaConfigEntry> configWithIncrementalChances = [];
    readonly float totalIncrementalDrawChance;
    readonly IRandomizerStrategy randomizer;

    public RewardBaseGachaDrawer(RewardBaseGachaConfig? gachaConfig) : this(gachaConfig, new UniformDistributionRandomizerStrategy()) { }

    public RewardBaseGachaDrawer(RewardBaseGachaConfig? gachaConfig, IRandomizerStrategy randomizerStrategy)
    {
        randomizer = randomizerStrategy;
        if (gachaConfig is null) ZKDebug.LogError("Failed to create RewardBaseGachaDrawer: RewardBaseGachaConfig is null.");
        else if (gachaConfig.ConfigEntries is []) ZKDebug.LogError("Failed to create RewardBaseGachaDrawer: RewardBaseGachaConfig.ConfigEntries is empty.");
        foreach (var entry in gachaConfig?.ConfigEntries ?? [])
        {
            if (!(entry.Chance > 0)) continue;
            totalIncrementalDrawChance += entry.Chance;
            configWithIncrementalChances.Add(new() { Id = entry.Id, Chance = totalIncrementalDrawChance, Rewards = entry.Rewards });
        }
    }

    public List<RewardBase>? DrawReward() => Draw() is { } entry ? RewardPrizesRemoteConfigEntry.ConvertWhatCanBeGiven(entry.Rewards, $"entry {entry.Id}") : null;

    /// <summary>An empty entry when nothing can win.</summary>
    public RewardBaseGachaConfigEntry DrawRewardEntry() => Draw() ?? new();

    RewardBaseGachaConfigEntry? Draw()
    {
        float drawn = randomizer.GetRandomFloat(totalIncrementalDrawChance);
        return configWithIncrementalChances.Find(entry => drawn <= entry.Chance);
    }
}
