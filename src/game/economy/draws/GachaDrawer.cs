namespace Lunvik.Economy;

/// <summary>A field of the wheel.</summary>
public sealed class GachaEntry
{
    public float Weight;
    public List<GachaReward> Rewards = [];

    public GachaEntry Clone() => new() { Weight = Weight, Rewards = Rewards.ConvertAll(r => r.Clone()) };

    /// <summary>More moves are left out: those exist only in the level that runs.</summary>
    public List<RewardBase> GetRewardBaseList() => [.. Rewards.Where(static r => r.Type != GachaRewardType.MoreMoves).Select(static r => r.ToRewardBase()).OfType<RewardBase>()];
}

/// <summary>Spins the wheel: heavy fields come up more often.</summary>
public sealed class GachaDrawer
{
    /// <summary>Copies of the fields. The weight of each is the sum of all weights up to its own.</summary>
    public List<GachaEntry> GachaItens { get; } = [];

    public GachaDrawer(GachaEntry[] gachaItens)
    {
        if (gachaItens is null) throw new ArgumentException("gachaItens cannot be null.");
        float sum = 0;
        foreach (var entry in gachaItens)
        {
            var copy = entry.Clone();
            copy.Weight = sum += entry.Weight;
            GachaItens.Add(copy);
        }
    }

    public GachaEntry? Draw()
    {
        if (GachaItens is []) return null;
        float drawn = Random.Range(0, GachaItens[^1].Weight);
        return GachaItens.Find(entry => drawn <= entry.Weight);
    }
}
