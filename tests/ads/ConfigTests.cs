using System.Globalization;
using ZKQuorl;
using ZKQuorl.Ads.Mediation;

namespace Ads.Tests;

public class ConfigTests : AdsTest
{
    static string Describe(AdsConfig config) => string.Join("; ", config.MediationConfigs.SelectMany(m => m.Value.LocationsConfig.Select(l => string.Create(CultureInfo.InvariantCulture,
        $"{m.Key} {l.Key} {string.Join(',', l.Value.NetworkFilter.Select(n => $"{n.Key} w{n.Value.Weight} b{n.Value.Backfill} t{n.Value.SecondsToTryNext}"))} cut {l.Value.CutOffInSeconds} first {l.Value.TimeToFirstLoad} again {l.Value.LoadCutOffTimer}"))));

    const string Serves = "\"networks\": [{ \"name\": \"a\", \"type\": [\"interstitial\"] }]";
    const string Plain = "a w0 b1000 t6 cut 60 first 10 again 40";

    [Theory]
    [InlineData(DummyFileProvider.DUMMY_CONFIG, "Native defaultScreen dummy w0 b1000 t6 cut 0 first 0 again 0; Interstitial defaultScreen dummy w36 b1 t6 cut 5 first 10 again 40; Rewarded defaultScreen dummy w0 b1000 t20 cut 0 first 0 again 0")]
    [InlineData("{}", "")]
    [InlineData("{" + Serves + "}", "Interstitial defaultScreen " + Plain)]
    [InlineData("{" + Serves + ", \"types\": { \"interstitials\": { \"defaultScreen\": { \"networks\": [] }, \"Home\": {}, \"home\": { \"enabled\": \"FALSE\" } } } }", "Interstitial Home " + Plain)]
    [InlineData("{" + Serves + ", \"types\": { \"interstitial\": { \"Home\": {} } } }", "Interstitial defaultScreen " + Plain)]
    // A whole number can't be a half, other numbers can.
    [InlineData("{" + Serves + ", \"configs\": { \"interstitial\": { \"tryNext\": 5.5, \"cutOffTimer\": \"1.5\" } } }", "Interstitial defaultScreen a w0 b1000 t0 cut 1.5 first 10 again 40")]
    [InlineData("{" + Serves + ", \"types\": { \"interstitials\": { \"defaultScreen\": { \"networks\": [{ \"name\": \"a\", \"interstitialTryNext\": 5.5, \"interstitialWeight\": 5 }, \"b\"], \"ignoreCutOff\": true } } } }", "Interstitial defaultScreen a w5 b1000 t5.5 cut 0 first 10 again 40")]
    [InlineData("{ \"networks\": [{ \"name\": \"a\", \"enabled\": false, \"type\": [\"native\"] }, { \"name\": \"b\", \"enabled\": 0, \"type\": [\"native\", \"hologram\"] }] }", "Native defaultScreen b w0 b1000 t6 cut 0 first 0 again 0")]
    public void A_configuration_says_who_serves_what_where(string json, string expected)
    {
        var config = Config(json);
        Assert.Equal(expected, Describe(config));
        Assert.Equal(config.MediationConfigs.Values.SelectMany(m => m.LocationsConfig.Values).SelectMany(l => l.NetworkFilter.Keys).Distinct(), config.NetworkParameters.Keys);
    }

    sealed class Text(string? text) : IJsonFileProvider
    {
        public void GetJsonContent(BuildConfig config, Action<string?> callback) => callback(text);
    }

    const string Good = "{ \"configs\": { \"jsonIdentifier\": \"good\" } }";

    [Theory]
    [InlineData(Good, true, "config good success")]
    [InlineData(null, false, "config null fail connection_error")]
    [InlineData(null, true, "config good cached connection_error")]
    [InlineData("", true, "config good cached invalid_json_error")]
    [InlineData("<html>", true, "config good cached invalid_json_error")]
    [InlineData("[]", true, "config good cached invalid_json_error")]
    [InlineData("{ \"ads_json\": null }", true, "config good cached invalid_json_error")]
    [InlineData("{ \"networks\": [{ \"type\": [\"banner\"] }] }", true, "config good cached invalid_json_error")]
    [InlineData("{ \"configs\": { \"banner\": { \"timeToFirstAd\": 1e300 } } }", false, "config null fail invalid_json_error")]
    public void Without_a_good_configuration_the_last_good_one_serves(string? text, bool hadOne, string report)
    {
        AdsConfig? Get(string? text)
        {
            AdsConfig? got = null;
            int answers = 0;
            new AdsConfigProvider(new Text(text), new AdsConfigParser(new JsonValidator()), new AdsAnalytics(this), BuildConfig.Get()).GetConfigAsync((config, _) => (got, answers) = (config, answers + 1));
            Assert.Equal(1, answers);
            return got;
        }
        if (hadOne) Get(Good);
        Told();
        Assert.Equal(report.Contains("null") ? null : "good", Get(text)?.Identifier);
        Assert.Equal([report], Told("json_identifier", "json_source", "error_msg"));
        // What was bad hasn't taken its place.
        if (hadOne) Assert.Equal("good", Get(null)?.Identifier);
    }
}
