using Lunvik.Economy;
using Lunvik.HUD;

namespace Lunvik.DailyRewards;

/// <summary>The days in their row, today's gift below them, and at its sides what can be added. In an upright window it all stands one below the other.</summary>
public sealed class DailyRewardsView : Component
{
    const float Width = 1580, Height = 918, UprightWidth = 944, Edge = 56, DaysTop = 106, DayStep = 212, RowStep = 240, Apart = 28;
    const float OfferStep = 384, SorrelSize = 320, BesideSorrel = 130, CollectBelow = 84, FlySeconds = .55f;

    List<SceneObject> days = [];
    TodaysGift? today;
    RewardBase? gift;
    bool isUpright;

    public required SceneObject Stage { get; init; }
    public required Button Collect { get; init; }
    public required DailyRewardsOfferItemView AdsOffer { get; init; }
    public required DailyRewardsOfferItemView HcOffer { get; init; }

    public bool shouldShowHCOffer { get; private set; }

    public void SetupDailies(DailyRewardsModel model)
    {
        shouldShowHCOffer = model.ToggleFeatureByCurrentDay(model.RemoteConfig.GetHCOfferDays());
        HcOffer.SetupView(model.RemoteConfig);
        bool showPrizes = model.RemoteConfig.GetShowPrizes();
        days = model.CycleDailyItems.ConvertAll(day => DailyItemView.Setup(day, showPrizes, isCurrentItem: day == model.CurrentDailyItem, isLastDay: day == model.CycleDailyItems[^1]));
        gift = model.CurrentDailyItem?.GetRewards() is [var reward, ..] ? reward : null;
        if (gift is not null)
        {
            var box = TodaysGift.Of(gift, isBest: model.CurrentDay == model.CycleDailyItems.Count);
            today = box.Get<TodaysGift>();
            Stage.Add(box);
        }
        SetOffersVisibility(shouldShowHCOffer, false);
    }

    public void SetupAdsView() => SetOffersVisibility(shouldShowHCOffer, true);
    public void HideAdsView() => SetOffersVisibility(shouldShowHCOffer, false);

    /// <summary>An offer that has been opened stays.</summary>
    public void SetOffersVisibility(bool hcOffer, bool adsOffer)
    {
        (HcOffer.Object.Active, AdsOffer.Object.Active) = (hcOffer, adsOffer || AdsOffer.IsOpen);
        Arrange();
    }

    protected override void OnLateUpdate()
    {
        if (IsRoomUpright != isUpright) Arrange();
    }

    bool IsRoomUpright => Object.Parent!.Rect is var room && room.Width < room.Height;

    void Arrange()
    {
        isUpright = IsRoomUpright;
        float below = ArrangeDays(isUpright ? 2 : 1) + Apart;
        if (isUpright) Stack(below);
        else Spread(below);
    }

    /// <returns>Where they end.</returns>
    float ArrangeDays(int rows)
    {
        int inRow = (days.Count + rows - 1) / rows;
        float width = isUpright ? UprightWidth : Width, size = MathF.Min(1, (width - 2 * Edge + DayStep - DailyItemView.Width) / (inRow * DayStep));
        foreach (var (i, row) in days.Chunk(Math.Max(1, inRow)).Index())
            foreach (var (j, day) in row.Index())
            {
                Object.Add(day.Round(width / 2 + (j - (row.Length - 1) / 2f) * DayStep * size, DaysTop + i * RowStep + DailyItemView.Height / 2));
                day.LocalScale = new(size);
                // Today's box drops in before the cards.
                day.ToBack();
            }
        return DaysTop + (rows - 1) * RowStep + DailyItemView.Height;
    }

    /// <summary>One offer alone stands on the right. The stage takes the room that they leave.</summary>
    void Spread(float top)
    {
        bool hasGems = HcOffer.Object.Active, hasBoth = hasGems && AdsOffer.Object.Active, hasAny = hasGems || AdsOffer.Object.Active;
        float left = hasBoth ? Edge + OfferStep : Edge, right = Width - Edge - (hasAny ? OfferStep : 0);
        Object.Sized(Width, Height);
        AdsOffer.Object.At(hasGems ? Edge : right + Apart - 4, top);
        HcOffer.Object.At(right + Apart - 4, top);
        ShowStage(left, top, right - left, withSorrel: !hasBoth);
    }

    void Stack(float top)
    {
        float offers = top + TodaysGift.Height + 2 * CollectBelow + Apart / 2, middle = UprightWidth / 2;
        SceneObject[] shown = [.. new[] { AdsOffer.Object, HcOffer.Object }.Where(static o => o.Active)];
        Object.Sized(UprightWidth, shown is [] ? offers + Apart : offers + DailyRewardsOfferItemView.Height + Edge);
        foreach (var (i, offer) in shown.Index()) offer.Round(middle + (i - (shown.Length - 1) / 2f) * (OfferStep + Apart), offers + DailyRewardsOfferItemView.Height / 2);
        ShowStage(Edge, top, UprightWidth - 2 * Edge, withSorrel: true);
    }

    void ShowStage(float left, float top, float width, bool withSorrel)
    {
        Collect.Object.Round(left + width / 2, top + TodaysGift.Height + CollectBelow);
        if (today is not null) today.Object.Hold(Anchor.Middle, isUpright ? BesideSorrel : 0);
        bool isThere = Stage.Rect.Width == width;
        Stage.Round(left + width / 2, top + TodaysGift.Height / 2).Sized(width, TodaysGift.Height);
        if (isThere) return;
        Stage.Children.Where(static c => c.Name == "Window").ToList().ForEach(static old => old.Destroy());
        var backdrop = Kit.Window(Backdrop.Honey, width, TodaysGift.Height).At(0, 0);
        if (withSorrel) backdrop.Add(Kit.Somebody("sorrel", "sorrel-happy", SorrelSize).Hold(Anchor.LowerLeft, 30));
        Stage.Add(backdrop);
        backdrop.ToBack();
    }

    public void ClaimHCReward(List<RewardBase> rewards) => HcOffer.OpenOffer(rewards);
    public void ClaimAdsReward(List<RewardBase> rewards) => AdsOffer.OpenOffer(rewards);

    CreditReward? Money => gift as CreditReward;
    T? Counter<T>() where T : class => Money is null ? null : HUDController.Instance.GetHUDElementById<T>(Money.Credit.ToString());
    int Balance => GameStatus.Instance.CreditsSystem.GetCreditAmount(Money!.Credit);

    /// <summary>The counter goes up when the gift has flown there.</summary>
    public void KeepFromCounter() => Counter<CurrencyDisplay>()?.SetValue(Balance - Money!.Amount);

    /// <summary>While the gift flies to its counter nothing else can be begun.</summary>
    public void ClaimTodayRewards(Action then)
    {
        Object.GetInParents<CanvasGroup>()!.Interactable = false;
        if (today is null) then();
        else if (Counter<HUDElementAnimation>() is { } holder) RunCurrencyRewardAnimation(holder, then);
        else FlyToWhereItHelps(then);
    }

    void RunCurrencyRewardAnimation(HUDElementAnimation holderAnimation, Action then)
    {
        today!.Icon.Colour = Colour.White.WithAlpha(0);
        holderAnimation.GetAnimationToHolder(today.Icon.Object.Position, FlySeconds).Completed += () =>
        {
            Counter<CurrencyDisplay>()?.SetValue(Balance);
            // The player may be elsewhere by now.
            if (this.Exists()) then();
        };
    }

    /// <summary>Endless lives are seen with the others. Seeds and tools wait behind Play.</summary>
    void FlyToWhereItHelps(Action then)
    {
        var (icon, target) = (today!.Icon, HUDController.Instance.GetHUDElementById(gift is TimeBasedReward ? HUDConstants.LIVES : HUDConstants.PREGAME_BUTTON_ID)!.Object);
        var thing = Flying.Comet(icon.Sprite!, icon.Object.Rect.Width);
        Object.GetInParents<ZKMachinaScreenBase>()!.Object.Add(thing);
        thing.Position = icon.Object.Position;
        icon.Colour = Colour.White.WithAlpha(0);
        thing.FlyTo(target.ToWorld(new(target.Rect.Area.Centre, 0)), FlySeconds).Append(thing.Destroy).Append(then).For(this).Unscaled().Play();
    }

    protected override void OnDestroyed() => Counter<CurrencyDisplay>()?.SetValue(Balance);
}
