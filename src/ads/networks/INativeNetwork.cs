namespace ZKQuorl.Ads.Networks;

/// <summary>An ad network whose ads the game draws. What comes of a load is told by events.</summary>
public interface INativeNetwork
{
    NetworkId NetworkId { get; }

    event EventHandler<AvailabilityChangedEventArgs>? AdAvailabilityChanged;
    event EventHandler<NativeAdEventArgs>? AdLoaded;
    event EventHandler<NativeAdEventArgs>? AdLoadFailed;
    event EventHandler<NativeAdEventArgs>? AdImpression;
    event EventHandler<NativeAdEventArgs>? AdImpressionFailed;
    event EventHandler<NativeAdEventArgs>? AdClicked;

    void PrepareAd(AdLocation adLocation);
    /// <summary>The view, filled. Null when there is nothing to show.</summary>
    NativeAdObject? ShowAd(AdLocation adLocation, NativeAdObject nativeAdObject);
    void ClearAd(AdLocation adLocation);
}

public sealed class NativeAdEventArgs(AdLocation adLocation, string requestId, TimeSpan loadTime = default, string error = "") : EventArgs
{
    public AdLocation Location { get; } = adLocation;
    public string RequestId { get; } = requestId;
    public TimeSpan LoadTime { get; } = loadTime;
    public string Error { get; } = error;
}
