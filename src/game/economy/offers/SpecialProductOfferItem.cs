namespace Lunvik.Economy;

/// <summary>One prize of something that is sold: what it is, and how much of it.</summary>
public sealed class SpecialProductOfferItem : Component
{
    const string AMOUNT_SYMBOL = "x", TIME_VALUE_SYMBOL = "m";

    public required Image itemImage { get; init; }
    public required Text itemAmount { get; init; }

    public void SetItemImage(Sprite? sprite) => itemImage.Sprite = sprite;
    public void SetItemAmount(int amount) => itemAmount.Value = amount + AMOUNT_SYMBOL;
    public void SetItemTimeValue(int minutes) => itemAmount.Value = minutes + TIME_VALUE_SYMBOL;

    public void Show(RewardBase reward)
    {
        SetItemImage(reward.GetIcon());
        if (reward is TimeBasedReward) SetItemTimeValue(reward.Amount);
        else SetItemAmount(reward.Amount);
    }

    /// <summary>The amount lies over the lower right of the picture.</summary>
    public static SceneObject Of(RewardBase reward, float size)
    {
        var item = Kit.Picture("icons/coin", size, size).Named("Prize");
        var amount = Kit.Number("", size * .5f).Named("Amount").Round(size * .74f, size * .82f);
        return item.With(amount).With(_ =>
        {
            var prize = new SpecialProductOfferItem { itemImage = item.Get<Image>()!, itemAmount = amount.Get<Text>()! };
            prize.Show(reward);
            return prize;
        });
    }
}
