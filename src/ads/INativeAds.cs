namespace ZKQuorl.Ads;

/// <summary>Ads that the game draws itself.</summary>
public interface INativeAds
{
    event EventHandler<AvailabilityChangedEventArgs>? AdAvailabilityChanged;
    bool HasAvailableAd(AdLocation gameLocation);
    /// <summary>Fills the view with an ad. Null when no network has one.</summary>
    NativeAdObject? ShowAd(AdLocation gameLocation, NativeAdObject adObject, SceneObject? adParent);
    void ClearAd(AdLocation adLocation);
}
