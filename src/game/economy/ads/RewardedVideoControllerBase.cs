using Lunvik.Analytics;
using ZKQuorl.Ads;

namespace Lunvik.Economy;

/// <summary>Where the player may watch an ad for a prize.</summary>
public static class RewardedVideoLocationConstants
{
    public const string
        MATCH3_WIN_LOCATION = "Match3Win",
        MATCH3_LOSE_LOCATION = "Match3Lose~Gacha",
        DECORATION_REWARD_LOCATION = "DecorationReward",
        NO_MORE_LIVES_LOCATION = "GetMoreLives~Live",
        DAILY_REWARDS_LOCATION = "DailyReward~RandomItem",
        SHOP_DAILY_AD_OFFER_LOCATION = "ShopDailyAdOffer~RandomItem";
}

public enum VideoRewardAvailability { CanClaimAndShowAd, CanClaimButCanNotShow, CanNotClaim }

/// <summary>A place where the player may watch an ad for a prize. As soon as one is over it asks for the next.</summary>
public abstract class RewardedVideoControllerBase(IRewardedAds rewardedAdsProvider, string adLocationName) : IDisposable
{
    protected readonly AdLocation adLocation = new(adLocationName);
    IRewardedAdRequest? adRequest;
    IRewardedObject? rewardedObject;
    bool isDisposed;

    protected List<RewardBase> givenRewardList { get; private set; } = [];

    /// <summary>An ad is ready.</summary>
    public bool CanShowAd { get; private set; }

    /// <summary>With what the player was given.</summary>
    public event Action<List<RewardBase>>? OnRewardedVideoWatchedSuccessfully;
    public event Action? OnRewardedVideoWatchedFailed, OnRewardedVideoFinished, OnAdRequestValid, OnAdRequestInValid;

    protected static IRewardedAds Ads => GameServices.GetService<IAds>()!.Rewarded;

    /// <summary>Whether this player may watch here now.</summary>
    public abstract bool IsAvailable();

    /// <summary>After a watched ad, and only then.</summary>
    protected abstract void GiveRewardsForWatching();

    protected virtual void OnRewardedVideoWatchedFail() { }

    public void SetGivenRewardsList(List<RewardBase> rewards) => givenRewardList = rewards;

    public void RequestRewardedVideoAd() => adRequest = rewardedAdsProvider.GetRewardedAdRequest(adLocation, WhenValid, WhenInvalidated, WhenFinished);
    public void CancelRewardedVideoAdRequest() => adRequest?.Cancel();

    public virtual void ShowAd()
    {
        if (rewardedObject is null) throw Refusal("RewardedVideoControllerBase: Trying to ShowAd with no rewardedObject available.");
        CanShowAd = false;
        rewardedObject.ShowAd(OnAdShown);
    }

    /// <summary>An ad that is on the screen still pays.</summary>
    public virtual void Dispose()
    {
        isDisposed = true;
        CancelRewardedVideoAdRequest();
    }

    protected virtual void OnAdShown(bool didWatch)
    {
        try
        {
            if (didWatch) Reward();
            else
            {
                OnRewardedVideoWatchedFail();
                OnRewardedVideoWatchedFailed?.Invoke();
            }
        }
        finally
        {
            if (!isDisposed) RequestRewardedVideoAd();
        }
    }

    protected InvalidOperationException Refusal(string problem)
    {
        this.LogError(problem);
        return new(problem);
    }

    void Reward()
    {
        GiveRewardsForWatching();
        GameServices.GetService<IGameAnalytics>()?.RewardedVideoAnalytics.LogRewardedVideoAnalytics(adLocation, givenRewardList);
        OnRewardedVideoWatchedSuccessfully?.Invoke(givenRewardList);
    }

    protected virtual void WhenValid(IRewardedObject ad)
    {
        (rewardedObject, CanShowAd) = (ad, true);
        OnAdRequestValid?.Invoke();
    }

    protected virtual void WhenInvalidated()
    {
        (rewardedObject, CanShowAd) = (null, false);
        OnAdRequestInValid?.Invoke();
        CancelRewardedVideoAdRequest();
        RequestRewardedVideoAd();
    }

    protected virtual void WhenFinished()
    {
        CanShowAd = false;
        OnRewardedVideoFinished?.Invoke();
    }
}
