using Local;
using ZKQuorl;
using ZKQuorl.Ads.Networks;

namespace Ads.Tests;

/// <summary>Each network with its simulated kit: what it reports, in its own order.</summary>
public class NetworkTests : AdsTest
{
    const string Params = """
        "appId": "a", "AppSignature": "b", "appKey": "c", "gameId": "d", "testMode": "TRUE", "rewardedZoneID": "e", "interstitialZoneID": "f",
        "instanceIdIncentivized": "g", "instanceIdInterstitial": "h",
        "incentivizedInterstitialIds": { "Shop": "1", "Lives": "1", "Attic": "2" }, "interstitialIds": { "Shop": "1", "Lives": "1", "Attic": "2" }
        """;

    readonly List<string> steps = [];

    public NetworkTests() => LocalServices.Provide(Path.Combine(world.Data, "local"));

    NetworkWrappers Start(params string[] names)
    {
        var config = Config($$"""{ "networks": [{{string.Join(',', names.Select(n => $$"""{ "name": "{{n}}", "type": ["native"], "networkParams": { {{Params}} } }"""))}}] }""");
        return new NetworkFactory(this, new() { AdsConfigOrigin = AdsConfigOrigin.Local }, this).GetNetworks(config.NetworkParameters, BuildConfig.Get());
    }

    void Listen(INetwork network)
    {
        network.AdAvailabilityChanged += (_, a) => steps.Add((a.Available ? "+" : "-") + a.Location);
        network.AdOpened += (_, _) => steps.Add("opened");
        network.AdStarted += (_, _) => steps.Add("started");
        network.AdEnded += (_, _) => steps.Add("ended");
        network.AdClosed += (_, _) => steps.Add("closed");
        if (network is IRewardedNetwork rewarded) rewarded.AdRewarded += (_, _) => steps.Add("rewarded");
    }

    string Steps()
    {
        string all = string.Join(' ', steps);
        steps.Clear();
        return all;
    }

    /// <summary>Loads until there is an ad, shows it, and closes it when it's over.</summary>
    string[] Play(INetwork network, string fault)
    {
        Listen(network);
        // Those that load by themselves have their first ad now.
        Pass(1.5);
        network.PrepareAd(Shop).Then(() => steps.Add("loaded"), _ => steps.Add("no ad"));
        Pass(1.5);
        string load = Steps();
        Settings.Set("ad", fault);
        network.ShowAd(Shop).Then(() => steps.Add("shown"), _ => steps.Add("failed"));
        Pass(5.5);
        if (Scenes.Find<RewardedDummyAd>() is { } ad) ad.CloseVideo();
        Pass(1);
        return [load, Steps()];
    }

    [Theory]
    [InlineData("facebookaudience", "", "loaded +Shop", "-Shop opened started rewarded ended shown closed")]
    [InlineData("facebookaudience", "early", "loaded +Shop", "-Shop opened started shown closed")]
    [InlineData("facebookaudience", "broken", "loaded +Shop", "-Shop opened started shown closed")]
    [InlineData("supersonic", "", "+Shop loaded", "-Shop opened started rewarded closed shown")]
    [InlineData("supersonic", "late", "+Shop loaded", "-Shop opened started closed shown rewarded")]
    [InlineData("supersonic", "broken", "+Shop loaded", "-Shop failed")]
    [InlineData("chartboost", "", "loaded +Shop +Lives", "opened started -Shop rewarded shown ended closed ended closed ended")]
    [InlineData("chartboost", "early", "loaded +Shop +Lives", "opened started -Shop closed ended closed ended")]
    [InlineData("vungle", "", "loaded +Shop +Lives", "-Shop started rewarded shown closed")]
    [InlineData("vungle", "early", "loaded +Shop +Lives", "-Shop started shown closed")]
    [InlineData("quorlads", "", "+Shop loaded", "-Shop started opened rewarded shown ended closed")]
    [InlineData("quorlads", "broken", "+Shop loaded", "-Shop started opened shown ended closed")]
    [InlineData("applovin-1", "", "loaded +Shop", "-Shop opened started ended rewarded shown closed")]
    [InlineData("applovin-1", "early", "loaded +Shop", "-Shop opened started ended closed")]
    [InlineData("adx", "", "loaded +Shop", "opened started rewarded closed shown ended")]
    [InlineData("adx", "early", "loaded +Shop", "opened started closed shown")]
    [InlineData("mopub", "", "+Shop loaded", "opened started ended rewarded closed shown")]
    [InlineData("mopub", "broken", "+Shop loaded", "opened started failed")]
    public void A_video_is_reported_in_the_order_of_its_network(string network, string fault, string load, string show) =>
        Assert.Equal([load, show], Play(Start(network).RewardedWrappers.Single(), fault));

    [Theory]
    [InlineData("facebookaudience", "loaded +Shop", "-Shop opened started ended shown closed")]
    [InlineData("supersonic", "loaded +Shop", "opened started -Shop ended closed shown")]
    [InlineData("chartboost", "loaded +Shop +Lives", "opened started -Shop ended shown closed")]
    [InlineData("vungle", "loaded +Shop +Lives", "-Shop started rewarded shown closed")]
    [InlineData("quorlads", "+Shop loaded", "started opened -Shop shown ended closed")]
    [InlineData("applovin-1", "loaded +Shop", "-Shop opened started ended closed shown")]
    [InlineData("adx", "loaded +Shop", "opened closed shown")]
    [InlineData("mopub", "+Shop loaded", "opened started closed shown")]
    public void So_is_an_ad_between_two_screens(string network, string load, string show) =>
        Assert.Equal([load, show], Play(Start(network).InterstitialWrappers.Single(), ""));

    [Fact]
    public void A_load_that_failed_is_tried_again()
    {
        var network = Start("facebookaudience").RewardedWrappers.Single();
        Listen(network);
        foreach (var fault in new[] { "empty", "" })
        {
            Settings.Set("ad", fault);
            network.PrepareAd(Shop).Then(() => steps.Add("loaded"), e => steps.Add(e.Message));
            Pass(1.5);
        }
        Assert.Equal("Rewarded ad failed to load with error: No fill -Shop loaded +Shop", Steps());
    }

    [Fact]
    public void A_reward_that_comes_too_late_isnt_for_the_next_ad()
    {
        var network = Start("applovin-1").RewardedWrappers.Single();
        Play(network, "late");
        Assert.DoesNotContain("rewarded", Play(network, "broken")[1]);
    }

    [Fact]
    public void The_end_of_another_ad_isnt_taken_for_that_of_the_one_on_the_screen()
    {
        var network = Start("vungle").RewardedWrappers.Single();
        network.PrepareAd(Shop);
        Pass(1.5);
        network.ShowAd(Shop);
        Settings.Set("ad", "broken");
        AdKits.Vungle!.playAd("2");
        Pass(5.5);
        Listen(network);
        RewardedDummyAd.Instance.CloseVideo();
        Pass(.5);
        Assert.Equal("rewarded closed", Steps());
    }

    [Theory]
    [InlineData("REWARDAPPROVEDINFO|2.5|coins", ApplovinEventNames.REWARDED, 2.5, "coins")]
    [InlineData("REWARDAPPROVEDINFO|many", ApplovinEventNames.REWARDED, 0, "")]
    [InlineData("zone LOADEDINTER 7", ApplovinEventNames.INTERSTITIAL_VIDEO_LOADED, 0, "")]
    [InlineData("HIDDENREWARDED after CLICKED", ApplovinEventNames.REWARDED_VIDEO_CLOSED, 0, "")]
    [InlineData("BORED", null, 0, "")]
    public void A_text_is_known_by_what_it_contains(string text, string? name, double amount, string currency)
    {
        var report = new ApplovinEvents(text);
        Assert.Equal((name, amount, currency), (report.Name, report.Amount, report.CurrencyName));
    }
}
