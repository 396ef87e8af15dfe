namespace ZKQuorl.Ads.Networks;

/// <summary>The networks' own programs on this device. Whoever starts the game fills them in; a network without its kit has no ads.</summary>
public static class AdKits
{
    public static IFanKit? Fan { get; set; }
    public static IIronSourceKit? IronSource { get; set; }
    public static IChartboostKit? Chartboost { get; set; }
    public static IVungleKit? Vungle { get; set; }
    public static IQuorlAdsKit? QuorlAds { get; set; }
    public static IApplovinKit? Applovin { get; set; }
    public static IAdMobKit? AdMob { get; set; }
    public static IMoPubKit? MoPub { get; set; }

    /// <summary>Those of the kits that are there, in the order in which they start.</summary>
    internal static IEnumerable<INetworkInitializer> Initializers()
    {
        if (Fan is { } fan) yield return new FanInitializer(fan);
        if (IronSource is { } ironSource) yield return new IronSourceInitializer(ironSource);
        if (Chartboost is { } chartboost) yield return new ChartboostInitializer(chartboost);
        if (Vungle is { } vungle) yield return new VungleInitializer(vungle);
        if (QuorlAds is { } quorlAds) yield return new QuorlAdsInitializer(quorlAds);
        if (Applovin is { } applovin) yield return new ApplovinInitializer(applovin);
        if (AdMob is { } adMob) yield return new AdMobInitializer(adMob);
        if (MoPub is { } moPub) yield return new MoPubInitializer(moPub);
    }
}
