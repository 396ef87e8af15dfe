using Lunvik.DailyRewards.Data;
using Lunvik.DailyRewards.Events;
using Lunvik.Economy;
using Lunvik.Shop;

namespace Lunvik.DailyRewards;

/// <summary>Brings the gift of the day into the house, and beside it what a short film or a few gems add.</summary>
public sealed class DailyRewardsController(DailyRewardsModel dailyRewardsModel, IZKMachina flow, ICreditsSystem credits) : IDisposable
{
    const string REWARD_BY_HC = "RewardByHC";

    readonly IEventManager eventManager = GameServices.GetService<IEventManager>()!;
    DailyRewardsView? dailyRewardsView;
    DailyRewardsRewardedVideoController? adsController;

    public DailyRewardsController(IZKMachina flow, ICreditsSystem credits)
        : this(new(new DailyRewardsRemoteConfig(), GameDatabase.GetInstance(), GameServices.GetService<IDateTimeProvider>()!, credits), flow, credits) { }

    /// <summary>It waits until the house is there and nothing else lies over it.</summary>
    public void CheckDailyReward()
    {
        if (dailyRewardsModel.CheckDailyReward())
            flow.ScheduleTrigger(ZKMachinaStates.HOUSE, ZKMachinaTriggers.DailyRewards, new DailyRewardsPopupParams { DailyRewardsController = this });
    }

    public void Init(DailyRewardsView view)
    {
        dailyRewardsView = view;
        view.SetupDailies(dailyRewardsModel);
        if (dailyRewardsModel.CanLoadRewardedAds()) adsController = new(this, view.SetupAdsView, view.HideAdsView, FailedAds);
        ReceiveDailyReward();
        view.KeepFromCounter();
    }

    /// <summary>Ends with the popup: no film is looked for any more, and all that was in the gift counts.</summary>
    public void Dispose()
    {
        adsController?.Dispose();
        eventManager.DispatchEvent<RewardSeenEvent>();
    }

    void FailedAds() => flow.DispatchTrigger(ZKMachinaTriggers.RewardAdFail);

    public void ExecuteAdsForRewards()
    {
        if (adsController is { CanShowAd: true }) adsController.ShowAd();
        else flow.DispatchTrigger(ZKMachinaTriggers.RewardAdNotReady);
    }

    public void ReceiveAdsRewards()
    {
        var rewards = dailyRewardsModel.GetRewardsFromTierAds();
        credits.SaveTogether(() => rewards.ForEach(static r => r.GiveReward()));
        if (dailyRewardsView.Exists()) dailyRewardsView.ClaimAdsReward(rewards);
    }

    /// <summary>The player pays only when a gift has been drawn.</summary>
    public void PurchaseReward()
    {
        int price = dailyRewardsModel.RemoteConfig.GetHCPrice();
        if (credits.GetCreditAmount(ZKCreditType.HC) < price)
        {
            flow.DispatchTrigger(ZKMachinaTriggers.IAPStore, ShopScreenParams.Create(ShopEntryPoint.DailyRewards));
            return;
        }
        if (dailyRewardsModel.GetRewardsFromTierHC() is not [_, ..] rewards) return;
        credits.SaveTogether(() =>
        {
            if (price > 0) credits.SubtractCredits(ZKCreditType.HC, price, REWARD_BY_HC);
            rewards.ForEach(static r => r.GiveReward());
        });
        dailyRewardsView?.ClaimHCReward(rewards);
    }

    void ReceiveDailyReward()
    {
        // Unlike coins and gems they don't fly to their counter: it goes up when the popup closes.
        var endlessLives = dailyRewardsModel.CurrentDailyItem?.GetRewards().OfType<TimeBasedReward>() ?? [];
        dailyRewardsModel.ReceiveDailyReward();
        eventManager.DispatchEvent(new RewardHeldBackEvent { Reward = new() { Rewards = [.. endlessLives] } });
        eventManager.DispatchEvent(new ReceivedDailyRewardEvent());
    }

    public void ClaimDailyRewards() => dailyRewardsView!.ClaimTodayRewards(() => flow.DispatchTrigger(ZKMachinaTriggers.House));
}

public sealed class DailyRewardsPopupParams : Asset
{
    public required DailyRewardsController DailyRewardsController { get; init; }
}

/// <summary>One more gift for a short film.</summary>
public sealed class DailyRewardsRewardedVideoController : RewardedVideoControllerBase
{
    readonly DailyRewardsController dailyRewardsController;

    public DailyRewardsRewardedVideoController(DailyRewardsController dailyRewardsController, Action validCallback, Action invalidCallback, Action failCallback)
        : base(Ads, RewardedVideoLocationConstants.DAILY_REWARDS_LOCATION)
    {
        this.dailyRewardsController = dailyRewardsController;
        OnAdRequestValid += validCallback;
        OnAdRequestInValid += invalidCallback;
        OnRewardedVideoWatchedFailed += failCallback;
        RequestRewardedVideoAd();
    }

    public override bool IsAvailable() => true;
    protected override void GiveRewardsForWatching() => dailyRewardsController.ReceiveAdsRewards();
}
