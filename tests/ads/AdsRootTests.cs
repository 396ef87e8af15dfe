using Local;
using ZKQuorl;
using ZKQuorl.Ads;
using ZKQuorl.Ads.Mediation;
using ZKQuorl.Ads.Networks;

namespace Ads.Tests;

public class AdsRootTests : AdsTest, INetworkFactory, IJsonFileProvider
{
    static readonly string[] places = ["GetMoreLives~Live", "Match3Win", "Match3Lose~Gacha", "DailyReward~RandomItem", "ShopDailyAdOffer~RandomItem", "DecorationReward", "Gallery", "Attic"];

    readonly List<string> heard = [];
    Action<string?>? answer;

    /// <summary>"broken" can't start, and "twin-1" and "twin-2" call themselves the same.</summary>
    NetworkWrappers INetworkFactory.GetNetworks(IReadOnlyDictionary<NetworkId, NetworkParameters>? networkConfigs, BuildConfig buildConfig)
    {
        var wrappers = new NetworkWrappers();
        foreach (string id in networkConfigs!.Keys)
        {
            var network = new TestNetwork(id == "broken" ? throw new InvalidOperationException(id) : id.Split('-')[0]);
            wrappers.Add((IRewardedNetwork)network);
            wrappers.Add((IInterstitialNetwork)network);
        }
        return wrappers;
    }

    void IJsonFileProvider.GetJsonContent(BuildConfig config, Action<string?> callback) => answer = callback;

    IAds Start(IJsonFileProvider texts, INetworkFactory networks)
    {
        var analytics = new AdsAnalytics(this);
        return new ZKQuorl.Ads.Ads(new AdsConfigProvider(texts, new AdsConfigParser(new JsonValidator()), analytics, BuildConfig.Get()), networks,
            new MediatorFactory(new(), analytics), this, this);
    }

    IRewardedAdRequest Ask(IRewardedAds ads, string place) =>
        ads.GetRewardedAdRequest(new(place), _ => heard.Add(place), null, () => heard.Add(place + " over"));

    [Fact]
    public void Who_asks_before_the_configuration_is_there_gets_an_ad_later()
    {
        var ads = Start(this, this);
        var early = ads.Rewarded;
        Ask(early, "Shop");
        Ask(early, "Lives").Cancel();
        Assert.Equal(["Lives over"], heard);
        answer!("""{ "networks": [{ "name": "a", "type": ["incentivizedInterstitial"] }], "types": { "incentivizedInterstitial": { "Shop": {} } } }""");
        Pass(.5);
        ((TestNetwork)ads.DevTools.Rewarded!.AdNetworks.Single()).Bring(Shop);
        Assert.Equal(["Lives over", "Shop"], heard);
        // Who has kept the first one can go on with it.
        Ask(early, "Shop");
        Assert.Equal(["Shop over", "Shop"], heard[2..]);
    }

    [Theory]
    // A network that nobody could ever choose costs its kind of ads; the others go on.
    [InlineData("""{ "name": "a", "incentivizedInterstitialBackfillPriority": 0, "type": ["incentivizedInterstitial", "interstitial"] }""", "", "a")]
    [InlineData("""{ "name": "broken", "type": ["interstitial"] }, { "name": "a", "type": ["incentivizedInterstitial", "interstitial"] }""", "a", "a")]
    [InlineData("""{ "name": "twin-1", "type": ["interstitial"] }, { "name": "twin-2", "type": ["interstitial"] }, { "name": "a", "type": ["interstitial"] }""", "", "a twin")]
    public void One_slip_in_the_configuration_doesnt_cost_all_ads(string networks, string rewarded, string interstitial)
    {
        var ads = Start(this, this).DevTools;
        answer!($$"""{ "networks": [{{networks}}], "types": { "interstitials": { "defaultScreen": { "cap": { "amount": 2147483647, "period": 1 } } } } }""");
        string Names(IEnumerable<INetwork>? all) => string.Join(' ', (all ?? []).Select(n => n.NetworkInstanceId.Id).Order());
        Ask(ads.Rewarded!, "Shop").Cancel();
        Assert.Equal(rewarded != "", heard.Count > 0);
        Assert.Equal(interstitial, Names(ads.Interstitial!.AdNetworks));
    }

    [Fact]
    public void Every_place_soon_has_an_ad_after_half_a_minute_without_any()
    {
        LocalServices.Provide(Path.Combine(world.Data, "local"));
        Settings.Set("ad", "empty");
        var build = new BuildConfig { AdsConfigOrigin = AdsConfigOrigin.Local };
        var ads = Start(new LocalFileProvider(), new NetworkFactory(this, build, this)).Rewarded;
        foreach (var place in places) Ask(ads, place);
        Pass(30);
        Assert.Empty(heard);
        Settings.Set("ad", "");
        Pass(5);
        // Its only network never says whether there is an ad.
        Assert.Equal(places.Except(["Gallery"]).Order(), heard.Order());
    }

    [Fact]
    public void Every_place_of_the_game_gets_an_ad_and_every_network_serves()
    {
        LocalServices.Provide(Path.Combine(world.Data, "local"));
        var build = new BuildConfig { AdsConfigOrigin = AdsConfigOrigin.Local };
        var ads = Start(new LocalFileProvider(), new NetworkFactory(this, build, this)).Rewarded;
        List<string> earned = [];
        foreach (var place in places)
            ads.GetRewardedAdRequest(new(place), ad => ad.ShowAd(reward => earned.Add(reward ? place : "nothing")), null, null);
        for (int second = 0; second < 90 && earned.Count < places.Length; second++)
        {
            Pass(1);
            if (Scenes.Find<RewardedDummyAd>() is { } ad && ad.timeRemaining.Value == "OK!") ad.CloseVideo();
        }
        Assert.Equal(places.Order(), earned.Order());
        var shown = reports.Where(r => r.Name == "zk_ads_impression").Select(r => r.Values.First(v => v.parameterKey == "tadnetwork").parameterValue);
        Assert.Equal(8, shown.Distinct().Count());
    }
}
