namespace ZKQuorl.Ads;

public enum BannerPosition { BOTTOM, TOP }

/// <summary>Ads along an edge of the screen.</summary>
public interface IBannerAds
{
    void ShowAd(AdLocation gameLocation, BannerPosition position);
    void HideAd();
}
