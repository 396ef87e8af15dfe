/*
 * Ends a rewarded show: completion pays the reward and resolves the promise, while dismiss and
 * close both go to End.
 */
namespace ZKQuorl.Ads.Networks;

/// <summary>Counts a show when it was watched to the end. The kit reports its end twice, and so does this.</summary>
public sealed class RewardedChartboostWrapper : ChartboostWrapper, IRewardedNetwork
{
    public RewardedChartboostWrapper(IChartboostKit kit, Dictionary<AdLocation, string> placementMap) : base(kit.RewardedVideo, placementMap)
    {
        kit.RewardedVideo.didComplete += OnChartboostRewardRewardedVideo;
        kit.RewardedVideo.didDismiss += End;
        kit.RewardedVideo.didClose += End;
    }

    void OnChartboostRewardRewardedVideo(string placement, int reward)
    {
        if (showingLocation is not { } location)
        {
            this.LogError("[{0}][OnChartboostRewardRewardedVideo] AdLocation not found.", NetworkInstanceId);
            return;
        }
        // The amount is only logged; listeners learn just the place.
        this.Log("[{0}][OnChartboostRewardRewardedVideo] reward {1} at adLocation {2}", NetworkInstanceId, reward, location);
        RaiseRewarded(location);
        // End doesn't resolve the promise, so an ad closed early raises Closed and Ended but
        // doesn't count as shown.
        Resolve(ref showingAdPromise);
        RaiseEnded(location);
    }

    void End(string placement)
    {
        // showingLocation isn't cleared, so the second report matches too. After completion, a
        // dismiss and a close bring Ended to three times and Closed to two.
        if (GetLocationFromPlacementId(placement) is not { } location) return;
        RaiseClosed(location);
        RaiseEnded(location);
    }
}
