namespace Lunvik.Economy;

/// <summary>A prize as configured from outside: a credit's number and how much of it.</summary>
public sealed record RewardPrizesRemoteConfigEntry
{
    public int Id { get; init; }
    public ZKCreditType Type { get; init; }
    public int Amount { get; init; }

    /// <summary>Null when one of them can't be given: then what is built in should stay.</summary>
    public static List<RewardBase>? ConvertAll(IReadOnlyCollection<RewardPrizesRemoteConfigEntry> prizes, string whose) =>
        ConvertWhatCanBeGiven(prizes, whose) is var rewards && rewards.Count == prizes.Count(static p => p.Amount != 0) ? rewards : null;

    /// <summary>Leaves out what can't be given, where no built-in prizes could take the place of all.</summary>
    public static List<RewardBase> ConvertWhatCanBeGiven(IEnumerable<RewardPrizesRemoteConfigEntry> prizes, string whose) =>
        [.. prizes.Where(static p => p.Amount != 0).Select(p => p.ConvertOrTell(whose)).OfType<RewardBase>()];

    RewardBase? ConvertOrTell(string whose)
    {
        try { return ConvertToRewardBase(); }
        catch (KeyNotFoundException e)
        {
            this.LogError("A prize of {0} can't be given: {1}", whose, e.Message);
            return null;
        }
    }

    public RewardBase ConvertToRewardBase() => RewardBase.Of(Type, (int)Math.Min(Math.Abs((long)Amount), EconomyRemoteEntry.Most));
}
