using ZKMatch3Base;

namespace Lunvik.Economy;

/// <summary>Something that the game gives: for a room, a day, a watched video. Giving it twice gives it twice.</summary>
public abstract class RewardBase : Asset
{
    public const string REWARD_DEFAULT_AMOUNT_TEXT_TEMPLATE = "+{0}";

    public int Amount;

    /// <summary>Fails for a credit that is neither money, lives nor a booster.</summary>
    public static RewardBase Of(ZKCreditType credit, int amount) => credit switch
    {
        ZKCreditType.HC or ZKCreditType.SC or ZKCreditType.Lives => new CreditReward { Credit = credit, Amount = amount },
        ZKCreditType.infinity_lives => new TimeBasedReward { Credit = credit, Amount = amount },
        _ => new Match3BoosterReward { Booster = Match3BoosterData.GetBooster(credit), Amount = amount },
    };

    public abstract void GiveReward();
    public abstract Sprite? GetIcon();

    /// <summary>The term of what it is.</summary>
    public abstract string GetTypeDescription();
    /// <summary>What it is called in reports.</summary>
    public abstract string GetRawTypeDescription();

    public abstract string GetAmountDescription();
    public string GetRawAmountDescription() => Amount.ToString();
}
