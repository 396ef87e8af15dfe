namespace Lunvik.DailyRewards;

/// <summary>The gifts of the days. Today's has been given when it's seen.</summary>
public sealed class DailyRewardsPopup : TweenPopupBase
{
    DailyRewardsController? controller;

    public required DailyRewardsView dailyRewardsView { get; init; }

    protected override void OnStarted()
    {
        if (ScreenParams is not DailyRewardsPopupParams screenParams)
        {
            ZKDebug.LogWarning("DailyRewardsPopupParams is null.");
            return;
        }
        controller = screenParams.DailyRewardsController;
        controller.Init(dailyRewardsView);
        dailyRewardsView.Collect.Clicked += controller.ClaimDailyRewards;
        dailyRewardsView.AdsOffer.ClaimButton.Clicked += controller.ExecuteAdsForRewards;
        dailyRewardsView.HcOffer.ClaimButton.Clicked += controller.PurchaseReward;
    }

    protected override void OnDestroyed()
    {
        controller?.Dispose();
        base.OnDestroyed();
    }

    [Template("Screens/DailyRewards")]
    static SceneObject Build()
    {
        SceneObject stage = Kit.Box("Stage", 0, TodaysGift.Height), collect = Kit.Button("catalogue_collect", width: 430, height: 134).Named("Collect");
        SceneObject ads = DailyRewardsOfferItemView.ForAd(), gems = DailyRewardsOfferItemView.ForGems();
        var panel = Kit.Panel(0, 0, stage, ads, gems, collect, Kit.Ribbon("daily_title", 660, 136, 88).Hold(Anchor.Top, 0, 60)).Hold(Anchor.Middle, 0, -65)
            .With(_ => new DailyRewardsView
            {
                Stage = stage, Collect = collect.Get<Button>()!, AdsOffer = ads.Get<DailyRewardsOfferItemView>()!, HcOffer = gems.Get<DailyRewardsOfferItemView>()!,
            });
        return Kit.Over(Paint.Dark, panel).Named("DailyGifts").Roomy().With(_ => new PopupMotion()).With(_ => new DailyRewardsPopup { dailyRewardsView = panel.Get<DailyRewardsView>()! });
    }
}
