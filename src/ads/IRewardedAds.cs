namespace ZKQuorl.Ads;

/// <summary>Ads that players choose to watch for a reward.</summary>
public interface IRewardedAds
{
    /// <summary>Asks for one ad, once; each place has one request at a time. A request may be ready inside this call.</summary>
    /// <param name="whenValid">An ad can be shown now.</param>
    /// <param name="whenInvalidated">It no longer can.</param>
    /// <param name="whenFinished">The request is over: the show has begun, or there will be none. The next ad needs a new request.</param>
    IRewardedAdRequest GetRewardedAdRequest(AdLocation gameLocation, Action<IRewardedObject>? whenValid, Action? whenInvalidated, Action? whenFinished);
}

public interface IRewardedAdRequest
{
    /// <summary>Ends the request, unless it's over.</summary>
    void Cancel();
}

/// <summary>An ad that is ready.</summary>
public interface IRewardedObject
{
    /// <param name="callback">Told when the ad is gone: true when the player has earned the reward.</param>
    void ShowAd(Action<bool> callback);
}
