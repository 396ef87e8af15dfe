/*
 * Follows a rewarded ad from load to close and holds back the reward until then. Follow stores an
 * approved reward and drops it on a rejection or an early close by the user, and Close pays out
 * what is left. Other names go to base.Follow.
 */
namespace ZKQuorl.Ads.Networks;

/// <summary>Hears early that the reward is due, and says so when the ad closes. Only then the show counts.</summary>
public sealed class RewardedApplovinWrapper(IApplovinKit kit, string rewardedZoneId)
    : ApplovinWrapper(kit, kit.Rewarded, rewardedZoneId, "Reward"), IRewardedNetwork
{
    /// <summary>
    /// The approved reward of the show now on, or null; at most one, as a later approval replaces
    /// it.
    /// </summary>
    ApplovinEvents? reward;

    protected override void Follow(ApplovinEvents report)
    {
        switch (report.Name)
        {
            case ApplovinEventNames.REWARDED_VIDEO_LOADED: Load(); break;
            case ApplovinEventNames.REWARDED_FAIL_LOADED: FailToLoad(); break;
            case ApplovinEventNames.REWARDED_DISPLAYED: Open(); break;
            // One that comes late isn't for the next ad.
            case ApplovinEventNames.REWARDED when showingLocation is not null: reward = report; break;
            case ApplovinEventNames.REWARDED_REJECTED:
                reward = null;
                this.LogError("[{0}][OnRewardRejected] Rewarded was Rejected by AppLovin.", NetworkInstanceId);
                break;
            case ApplovinEventNames.REWARDED_CLOSED_BY_USER:
                reward = null;
                this.LogError("[{0}][OnClosedByUser] User closed the ad before it finishes.", NetworkInstanceId);
                break;
            // Only logged: a reward approved before stays and is paid at the close.
            case ApplovinEventNames.REWARDED_TIMEOUT: this.LogError("[{0}][OnTimeout] Applovin server couldn't been reach.", NetworkInstanceId); break;
            case ApplovinEventNames.REWARDED_VIDEO_CLOSED: Close(); break;
            // A reward text with nothing showing lands here too, and base.Follow ignores it.
            default: base.Follow(report); break;
        }
    }

    void Close()
    {
        if (!IsShowing("[{0}][OnClosed] No location is showing for this reward.", isFault: true)) return;
        // Both are taken out and cleared before listeners run. With a reward the order is
        // Rewarded, promise, Closed; without one only Closed is raised and the promise isn't
        // resolved.
        var (location, earned) = (showingLocation.Value, reward);
        (showingLocation, reward) = (null, null);
        if (earned is not null)
        {
            this.Log("[{0}][OnReward] Rewarded for location {1} with amount {2} {3}", NetworkInstanceId, location, earned.Amount, earned.CurrencyName);
            RaiseRewarded(location);
            Resolve(ref showingAdPromise);
        }
        RaiseClosed(location);
    }
}
