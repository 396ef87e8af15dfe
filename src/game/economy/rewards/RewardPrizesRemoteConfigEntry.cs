using ZKMatch3Base;
using ZKQuorl;
using ZKQuorl.Services;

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

    /// <summary>Fails for a credit that is neither money, lives nor a booster.</summary>
    public RewardBase ConvertToRewardBase()
    {
        int amount = (int)Math.Min(Math.Abs((long)Amount), EconomyRemoteEntry.Most);
        return Type switch
        {
            ZKCreditType.HC or ZKCreditType.SC or ZKCreditType.Lives => new CreditReward { Credit = Type, Amount = amount },
            ZKCreditType.infinity_lives => new TimeBasedReward { Credit = Type, Amount = amount },
            _ => new Match3BoosterReward { Booster = Match3BoosterData.GetBooster(Type), Amount = amount },
        };
    }
}
