/*
 * Gives endless lives for Amount minutes, booked through the credits system of GameStatus with the
 * credit type itself and not its name.
 */
namespace Lunvik.Economy;

/// <summary>Lives without end, for so many minutes.</summary>
public sealed class TimeBasedReward : RewardBase
{
    public const string REWARD_SOURCE = "time_based_reward";

    public ZKCreditType Credit = ZKCreditType.infinity_lives;

    public override void GiveReward() => GameStatus.Instance.CreditsSystem.AddCredits(Credit, Amount, REWARD_SOURCE);
    public override Sprite? GetIcon() => CurrencyIconConfig.Instance?.GetIcon(Credit);
    /// <summary>
    /// An amount of 30 gives "infinity_lives_30_minutes", so each length in use needs a term of its
    /// own.
    /// </summary>
    public override string GetTypeDescription() => $"{Credit}_{Amount}_minutes".ToLowerInvariant();
    public override string GetRawTypeDescription() => GetTypeDescription();
    public override string GetAmountDescription() => $"{Amount} min";
}
