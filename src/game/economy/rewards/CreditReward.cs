/*
 * Adds an amount of one credit to the player's credits and describes it for cards and reports;
 * RewardBase.Of makes it for HC, SC and Lives.
 */
namespace Lunvik.Economy;

/// <summary>Coins, gems or lives.</summary>
public sealed class CreditReward : RewardBase
{
    public const string CREDIT_REWARD_SOURCE = "credit_reward";

    public ZKCreditType Credit;

    public override void GiveReward() => ZKApp.Credits.AddCredits(Credit.ToString(), Amount, CREDIT_REWARD_SOURCE);
    public override Sprite? GetIcon() => CurrencyIconConfig.Instance?.GetIcon(Credit);

    /// <summary>
    /// Lives have no arm of their own, so they get "Credits".
    /// </summary>
    public override string GetTypeDescription() => Credit switch
    {
        ZKCreditType.HC => "decorationReward_hc_label",
        ZKCreditType.SC => "decorationReward_sc_label",
        _ => "Credits",
    };

    public override string GetRawTypeDescription() => Credit.ToString();
    public override string GetAmountDescription() => Amount.ToString();
}
