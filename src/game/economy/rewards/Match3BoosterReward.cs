/*
 * Gives an amount of one booster, which is booked as the credit that belongs to it, and takes
 * picture and report name from the booster itself.
 */
using ZKMatch3Base;

namespace Lunvik.Economy;

/// <summary>Boosters of one kind.</summary>
public sealed class Match3BoosterReward : RewardBase
{
    public const string BOOSTER_REWARD_SOURCE = "booster_reward";

    public required Match3BoosterBase Booster;

    public override void GiveReward() => ZKApp.Credits.AddCredits(Booster.Credit.ToString(), Amount, BOOSTER_REWARD_SOURCE);
    public override Sprite? GetIcon() => Booster.Icon;
    public override string GetTypeDescription() => "decorationReward_booster_label";
    public override string GetRawTypeDescription() => Booster.Credit.ToString();
    /// <summary>
    /// An amount of 3 reads "+3", where a CreditReward shows a bare "3".
    /// </summary>
    public override string GetAmountDescription() => string.Format(REWARD_DEFAULT_AMOUNT_TEXT_TEMPLATE, Amount);
}
