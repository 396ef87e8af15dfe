namespace ZKQuorl.Ads.Networks;

/// <summary>An ad network with banners. There is none yet.</summary>
public interface IBannerAdNetworkWrapper
{
    NetworkId NetworkId { get; }
    event EventHandler? AdClicked;
    /// <summary>Resolves when the banner is there.</summary>
    Promise ShowAd(AdLocation adLocation, BannerPosition position);
    void HideAd();
}
