namespace Lunvik.Economy;

/// <summary>A prize as configured from outside: a credit's number and how much of it.</summary>
public sealed record RewardPrizesRemoteConfigEntry
{
    public int Id { get; init; }
    public ZKCreditType Type { get; init; }
    public int Amount { get; init; }

    /// <summary>Null, and an error in the log, when one of them can't be given: then what is built in should stay.</summary>
    public static List<RewardBase>? ConvertAll(IEnumerable<RewardPrizesRemoteConfigEntry> prizes, string whose)
    {
        try { return [.. prizes.Where(p => p.Amount != 0).Select(p => p.ConvertToRewardBase())]; }
        catch (KeyNotFoundException e)
        {
            ZKDebug.LogError($"The new prizes of {whose} can't be given: {e.Message}", nameof(RewardPrizesRemoteConfigEntry));
            return null;
        }
    }

    public RewardBase ConvertToRewardBase() => RewardBase.Of(Type, (int)Math.Min(Math.Abs((long)Amount), EconomyRemoteEntry.Most));
}
