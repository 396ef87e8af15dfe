using Lunvik.Economy;
using Lunvik.HUD;
using Lunvik.Persistence;

namespace Lunvik.DailyRewards;

/// <summary>The days in their row, today's gift below them, and at its sides what can be added.</summary>
public sealed class DailyRewardsView : Component
{
    const float Width = 1580, Edge = 56, DaysTop = 106, DayStep = 212, OffersTop = 358, OfferStep = 384, SorrelSize = 320, FlySeconds = .55f;

    TodaysGift? today;
    CreditReward? money;
    bool isCollected;

    public required SceneObject Stage { get; init; }
    public required Button Collect { get; init; }
    public required DailyRewardsOfferItemView AdsOffer { get; init; }
    public required DailyRewardsOfferItemView HcOffer { get; init; }

    public bool shouldShowHCOffer { get; private set; }

    public void SetupDailies(DailyRewardsModel model)
    {
        shouldShowHCOffer = model.ToggleFeatureByCurrentDay(model.RemoteConfig.GetHCOfferDays());
        HcOffer.SetupView(model.RemoteConfig);
        SetupItemViews(model);
        if (model.CurrentDailyItem?.GetRewards() is [var reward, ..])
        {
            var gift = TodaysGift.Of(reward, isBest: model.CurrentDay == model.CycleDailyItems.Count);
            (today, money) = (gift.Get<TodaysGift>(), reward as CreditReward);
            Stage.Add(gift);
        }
        SetOffersVisibility(shouldShowHCOffer, false);
    }

    void SetupItemViews(DailyRewardsModel model)
    {
        var days = model.CycleDailyItems;
        var row = Kit.Box("Days", (days.Count - 1) * DayStep + DailyItemView.Width, DailyItemView.Height);
        foreach (var (i, day) in days.Index())
            row.Add(DailyItemView.Setup(day, model.RemoteConfig.GetShowPrizes(), day == model.CurrentDailyItem, i == days.Count - 1).At(i * DayStep, 0));
        Object.Add(row.Round(Width / 2, DaysTop + DailyItemView.Height / 2));
        // The box drops in before them.
        row.ToBack();
        row.LocalScale = new(MathF.Min(1, (Width - 2 * Edge) / row.Rect.Width));
    }

    public void SetupAdsView() => SetOffersVisibility(shouldShowHCOffer, true);
    public void HideAdsView() => SetOffersVisibility(shouldShowHCOffer, false);

    /// <summary>One alone stands on the right. The stage takes the room that they leave; what has been opened stays.</summary>
    public void SetOffersVisibility(bool hcOffer, bool adsOffer)
    {
        adsOffer |= AdsOffer.IsOpen;
        float left = hcOffer && adsOffer ? Edge + OfferStep : Edge, right = Width - Edge - (hcOffer || adsOffer ? OfferStep : 0);
        (HcOffer.Object.Active, AdsOffer.Object.Active) = (hcOffer, adsOffer);
        AdsOffer.Object.At(hcOffer ? Edge : Width - Edge - OfferStep + 24, OffersTop);
        if (Stage.Rect.Width == right - left) return;
        Stage.Children.Where(static c => c.Name == "Window").ToList().ForEach(static old => old.Destroy());
        var backdrop = Kit.Window(Backdrop.Honey, right - left, TodaysGift.Height).At(0, 0);
        if (!(hcOffer && adsOffer)) backdrop.Add(Kit.Somebody("sorrel", "sorrel-happy", SorrelSize).Hold(Anchor.LowerLeft, 30, 0));
        Stage.At(left, OffersTop).Sized(right - left, TodaysGift.Height).Add(backdrop);
        backdrop.ToBack();
        Collect.Object.Round((left + right) / 2, 784);
    }

    public void ClaimHCReward(List<RewardBase> rewards) => HcOffer.OpenOffer(rewards);
    public void ClaimAdsReward(List<RewardBase> rewards) => AdsOffer.OpenOffer(rewards);

    T? Counter<T>() where T : class => money is null ? null : HUDController.Instance.GetHUDElementById<T>(money.Credit.ToString());
    int Balance => GameStatus.Instance.CreditsSystem.GetCreditAmount(money!.Credit);

    /// <summary>The counter goes up when the gift has flown there.</summary>
    public void KeepFromCounter() => Counter<CurrencyDisplay>()?.SetValue(Balance - money!.Amount);

    public void ClaimTodayRewards(Action then)
    {
        if (isCollected) return;
        isCollected = true;
        if (today is not null && Counter<HUDElementAnimation>() is { } holder) RunCurrencyRewardAnimation(holder, then);
        else then();
    }

    void RunCurrencyRewardAnimation(HUDElementAnimation holderAnimation, Action then)
    {
        today!.Icon.Colour = Colour.White.WithAlpha(0);
        holderAnimation.GetAnimationToHolder(today.Icon.Object.Position, FlySeconds).Completed += () =>
        {
            Counter<CurrencyDisplay>()?.SetValue(Balance);
            then();
        };
    }

    protected override void OnDestroyed() => Counter<CurrencyDisplay>()?.SetValue(Balance);
}
