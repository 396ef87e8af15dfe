using System.Globalization;
using ZKQuorl;
using ZKQuorl.Ads;
using ZKQuorl.Ads.Networks;

namespace Local;

/// <summary>
/// The ads of one network, by placement. They take a second to load, and the player sees them for five.
/// The setting "ad" has something go wrong with all networks, "ad-mopub" with that one: "empty", "early", "broken" or "late".
/// </summary>
sealed class LocalAds(string network)
{
    readonly HashSet<string> loaded = [];

    string Fault => Settings.Get("ad-" + network, Settings.Get("ad"));

    static float Seconds(string setting, float otherwise) =>
        float.TryParse(Settings.Get(setting), CultureInfo.InvariantCulture, out float seconds) ? seconds : otherwise;

    /// <summary>Stands in for all eight networks.</summary>
    public static void Provide()
    {
        AdKits.Fan = new LocalFan();
        AdKits.IronSource = new LocalIronSource();
        AdKits.Chartboost = new LocalChartboost();
        AdKits.Vungle = new LocalVungle();
        AdKits.QuorlAds = new LocalQuorlAds();
        AdKits.Applovin = new LocalApplovin();
        AdKits.AdMob = new LocalAdMob();
        AdKits.MoPub = new LocalMoPub();
    }

    public bool Has(string placement) => loaded.Contains(placement);

    /// <param name="done">Told whether there is an ad.</param>
    public void Load(string placement, Action<bool> done) => Mood.After(Seconds("adLoad", 1), () =>
    {
        if (Fault != "empty") loaded.Add(placement);
        done(Has(placement));
    });

    /// <param name="rewarded">Not called when the player closes it early.</param>
    /// <param name="failed">Called in place of all others.</param>
    public void Show(string placement, Action opened, Action rewarded, Action closed, Action failed)
    {
        loaded.Remove(placement);
        string fault = Fault;
        if (fault == "broken")
        {
            Mood.After(.2f, failed);
            return;
        }
        opened();
        var ad = RewardedDummyAd.Instance;
        ad.adTime = Seconds("adShow", 5);
        if (fault == "early") Mood.After(1, ad.CloseVideo);
        ad.Show(AdLocation.Default, (_, earned) =>
        {
            if (earned && fault != "late") rewarded();
            closed();
            if (earned && fault == "late") Mood.After(.5f, rewarded);
        });
    }
}
