using ZKQuorl.Ads;

namespace Ads.Tests;

public class InterstitialTests : AdsTest
{
    readonly TestNetwork network = new("a");

    [Theory]
    // So many seconds after the start the game wants an ad; 30 s must pass before the first, and loading begins after 10.
    [InlineData(0, "", "")]
    [InlineData(20, "", "impression_denied 1 0")]
    [InlineData(31, "no ad", "lost_impression")]
    [InlineData(31, "closed", "impression, impression_completed")]
    [InlineData(31, "broken", "impression, network_error")]
    public void The_game_goes_on_once_whatever_happens(int seconds, string end, string reports)
    {
        var config = Config("""{ "networks": [{ "name": "a", "type": ["interstitial"] }] }""");
        var ads = Mediate(config).Interstitial;
        int closed = 0;
        if (seconds > 0) ads.Init(config.MediationConfigs[AdType.Interstitial], [network]);
        Pass(seconds);
        if (seconds > 0 && end != "no ad") network.Bring(AdLocation.Default);
        Told();
        ads.ShowAd(Shop, () => closed++);
        if (end is "closed" or "broken")
        {
            Assert.Equal(0, closed);
            if (end == "closed") network.Close();
            else network.Break("7");
        }
        Assert.Equal(1, closed);
        Assert.Equal(reports, string.Join(", ", Told("ad_available", "time_to_first_ad")));
        if (end != "closed") return;

        // The next one has to wait for the cut-off.
        ads.ShowAd(Shop, null);
        Assert.Equal(["impression_denied 0 1 0"], Told("ad_available", "time_to_first_ad", "cut_off"));
    }
}
