namespace ZKQuorl.Ads.Networks;

/// <summary>An ad network. All of it happens on the main thread, and every event comes from the network itself.</summary>
public interface INetwork
{
    NetworkId NetworkInstanceId { get; }

    /// <summary>Resolves when an ad is ready. One that never settles is given up after a while.</summary>
    Promise PrepareAd(AdLocation adLocation);
    /// <summary>Resolves when the ad counts as shown.</summary>
    Promise ShowAd(AdLocation adLocation);
    /// <summary>The places whose ad goes with a show at this one.</summary>
    IReadOnlySet<AdLocation> GetAffectedLocations(AdLocation adLocation);

    event EventHandler<AvailabilityChangedEventArgs>? AdAvailabilityChanged;
    event EventHandler? AdOpened;
    event EventHandler? AdStarted;
    event EventHandler<AdEventArgs>? AdEnded;
    event EventHandler<AdEventArgs>? AdClosed;
    event EventHandler? AdClicked;
}

/// <summary>Its show settles when the ad is gone from the screen.</summary>
public interface IInterstitialNetwork : INetwork;

/// <summary>It reports the reward, if there is one, before the ad has closed.</summary>
public interface IRewardedNetwork : INetwork
{
    event EventHandler<AdEventArgs>? AdRewarded;
}

/// <summary>A network's own code for what went wrong, as the reports tell it.</summary>
public sealed class AdNetworkException(string errorCode, string errorMessage = "") : Exception(errorMessage)
{
    public string ErrorCode { get; } = errorCode;
}
