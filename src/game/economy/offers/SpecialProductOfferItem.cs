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

    /// <summary>In a window of its own, the amount below the picture. It bobs, every second one half a beat later.</summary>
    public static SceneObject OnCard(RewardBase reward, int order)
    {
        const float Icon = 154, Letters = 60, High = 5, BeatSeconds = .8f;
        SceneObject picture = Kit.Picture("icons/coin", Icon, Icon).Hold(Anchor.Middle, 0, 32), amount = Kit.Number("", Letters).Fitting(200).Hold(Anchor.Middle, 0, -88);
        picture.Add(new Bobbing { High = High, Seconds = BeatSeconds, Later = order % 2 * BeatSeconds / 2 });
        return Kit.Box("Prize", 200, 260, picture, amount).With(_ => Showing(reward, picture, amount));
    }

    /// <summary>The amount lies over the lower right of the picture.</summary>
    public static SceneObject Of(RewardBase reward, float size)
    {
        var item = Kit.Picture("icons/coin", size, size).Named("Prize");
        var amount = Kit.Number("", size * .5f).Named("Amount").Round(size * .74f, size * .82f);
        return item.With(amount).With(_ => Showing(reward, item, amount));
    }

    static SpecialProductOfferItem Showing(RewardBase reward, SceneObject picture, SceneObject amount)
    {
        var prize = new SpecialProductOfferItem { itemImage = picture.Get<Image>()!, itemAmount = amount.Get<Text>()! };
        prize.Show(reward);
        return prize;
    }
}

/// <summary>Goes gently up and down.</summary>
sealed class Bobbing : Component
{
    public required float High { get; init; }
    public required float Seconds { get; init; }
    public required float Later { get; init; }

    protected override void OnStarted() =>
        Object.Rect.SlideYTo(Object.Rect.AnchoredPosition.Y + High, Seconds).Ease(Ease.InOutQuad).Forever(backAndForth: true).Delay(Later).Unscaled().Play();
}
