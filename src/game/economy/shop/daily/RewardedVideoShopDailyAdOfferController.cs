using Lunvik.Economy;

namespace Lunvik.Shop;

/// <summary>Pays those of the day's offers that cost a look at an ad.</summary>
public sealed class RewardedVideoShopDailyAdOfferController : RewardedVideoControllerBase
{
    public RewardedVideoShopDailyAdOfferController() : base(Ads, RewardedVideoLocationConstants.SHOP_DAILY_AD_OFFER_LOCATION) => RequestRewardedVideoAd();

    public Action? GiveRewardsForWatchingAd { get; set; }

    public override bool IsAvailable() => true;
    protected override void GiveRewardsForWatching() => GiveRewardsForWatchingAd?.Invoke();
    protected override void OnRewardedVideoWatchedFail() => ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.RewardAdFail);
}
