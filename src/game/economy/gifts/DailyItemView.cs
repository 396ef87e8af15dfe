using Lunvik.Economy;

namespace Lunvik.DailyRewards;

/// <summary>One of the days on its card.</summary>
static class DailyItemView
{
    public const float Width = 196, Height = 224;
    const float Thing = 116, Largest = 134;

    public static SceneObject Setup(DailyItemStruct dailyItem, bool showPrizes, bool isCurrentItem, bool isLastDay)
    {
        // Today's gift is given while the card is being looked at.
        bool isPast = dailyItem.IsRedeemed && !isCurrentItem;
        var look = isPast ? CardLook.Pale : isCurrentItem ? CardLook.Green : isLastDay ? CardLook.Gold : CardLook.Plain;
        Colour ink = look switch { CardLook.Pale => "#9c86c8", CardLook.Green => "#1f7a34", CardLook.Gold => "#94500c", _ => Paint.Heading };
        var day = Kit.Label("daily_day", 38, ink).Hold(Anchor.Top, 0, -18);
        day.Get<LocalisedText>()!["0"] = dailyItem.ItemDay;
        var card = Kit.Card(look, Width, Height, day).Named("Day" + dailyItem.ItemDay);
        bool isSeen = isPast || isCurrentItem || showPrizes;
        if (isSeen && dailyItem.GetRewards() is [var reward, ..]) card.Add(isPast ? Asleep(reward) : Prize(reward));
        else card.Add(Kit.Gift(isLastDay ? "gold" : "blue", isLastDay ? Largest : Thing).Round(Width / 2, 140));
        return isPast ? card.With(Kit.Picture("icons/check", 84).At(104, 128)) : card;
    }

    static SceneObject Asleep(RewardBase reward)
    {
        var thing = RewardCellView.Icon(reward, Thing).Round(Width / 2, 132);
        thing.Get<Image>()!.Sprite = reward.GetIcon()?.Asleep;
        return thing;
    }

    static SceneObject Prize(RewardBase reward) => RewardCellView.Icon(reward, Thing).Round(Width / 2, 132)
        .With(Kit.Number(reward.GetRawAmountDescription(), 44, Paint.Leaf).Round(Thing - 20, Thing - 20));
}
