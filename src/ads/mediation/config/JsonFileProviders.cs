/*
 * Supplies the raw text of the ads configuration from the back end, the game's resources or a
 * constant. The factory picks the source from the build's origin. The sources pass a text they
 * have through Show and then to the callback, without looking into it; that is the parser's part.
 * The local and dummy ones call back before they return, the remote one when the request is
 * answered.
 */
namespace ZKQuorl.Ads.Mediation;

/// <summary>Where the text of the configuration comes from.</summary>
public interface IJsonFileProvider
{
    /// <param name="callback">Called once, at once or later; with null when there is no text to be had.</param>
    void GetJsonContent(BuildConfig config, Action<string?> callback);
}

public static class JsonFileProviderFactory
{
    /// <summary>
    /// An unknown origin throws here, when the provider is made, and not at the first request.
    /// </summary>
    public static IJsonFileProvider Create(BuildConfig config) => config.AdsConfigOrigin switch
    {
        AdsConfigOrigin.Remote => new RemoteFileProvider(),
        AdsConfigOrigin.Local => new LocalFileProvider(),
        AdsConfigOrigin.Dummy => new DummyFileProvider(),
        var other => throw new ArgumentOutOfRangeException(nameof(config), other, "Invalid config origin"),
    };

    /// <summary>The text holds keys of networks: the log learns its length, and only the debug console shows it.</summary>
    internal static void Show(IJsonFileProvider provider, string text)
    {
        provider.Log("Ad config json fetched successfully: {0} characters", text.Length);
        if (ZKDebug.IsDebug) ZKDebugUI.SetAdsConfig(text);
    }
}

/// <summary>Asks the maker's back end.</summary>
public sealed class RemoteFileProvider : IJsonFileProvider
{
    const int Timeout = 15;

    public void GetJsonContent(BuildConfig config, Action<string?> callback)
    {
        // The query is written to the log when the request fails, so the build key travels in a
        // header instead.
        string query = "/ads-config/v1/configs?store=" + config.StoreString;
        // Copies the shared headers first, so the key of this build doesn't end up in them.
        var headers = new Dictionary<string, string>(WebRequests.baseHeader) { ["X-Zelkor-Game-Build-Key"] = config.GameBuildKey };
        WebRequests.GetRequestZKServer(query, headers, answer =>
        {
            if (WebRequests.HasError(answer))
            {
                this.LogError("Failed to fetch ad config json from server with error: {0} {1} \n {2}", answer.Status, answer.Error, query);
                // Null makes AdsConfigProvider turn to its stored text. The return keeps the
                // callback from being called a second time.
                callback(null);
                return;
            }
            JsonFileProviderFactory.Show(this, answer.Text);
            callback(answer.Text);
        }, config.IsServerDevEnvironment, Timeout);
    }
}

/// <summary>Takes the one that came with the game, of the build's store.</summary>
public sealed class LocalFileProvider : IJsonFileProvider
{
    /// <summary>
    /// Parses without error: FindAds falls back to the root, there are no networks, and the result
    /// is a configuration without ads.
    /// </summary>
    const string EMPTY_CONFIG = "{ }";

    public void GetJsonContent(BuildConfig config, Action<string?> callback)
    {
        string path = config.Store + "/AdsConfig";
        var text = Resources.Load<string>(path);
        if (text is null) ZKDebug.LogError("No local ads config found. Put an AdsConfig file inside the folder with the proper store name. " + path);
        // The assignment inside the call matters: Show and the callback below both get the
        // replacement when nothing was found.
        JsonFileProviderFactory.Show(this, text ??= EMPTY_CONFIG);
        callback(text);
    }
}

/// <summary>One made-up network that always has an ad.</summary>
public sealed class DummyFileProvider : IJsonFileProvider
{
    /// <summary>
    /// Goes through the same parser as a real text, so it must keep to the same shape. For
    /// interstitials it gives weight 36, backfill priority 1 and a cut-off of 5 seconds, while the
    /// time to the first ad stays at the built-in 30. The places name their network as a bare
    /// string that must equal its "name"; otherwise their filters would be empty and the parser
    /// would drop them.
    /// </summary>
    public const string DUMMY_CONFIG = """
        {
          "ads_json": {
            "configs": {
              "jsonIdentifier": "Dummy_Ads_Config",
              "debug": true,
              "interstitial": { "cutOffTimer": 5, "showAfterCalls": 3 },
              "banner": { "cyclingPeriod": 30 }
            },
            "networks": [
              {
                "enabled": true,
                "incentivizedInterstitialWeight": 0,
                "interstitialBackfillPriority": 1,
                "interstitialWeight": 36,
                "name": "dummy",
                "type": ["interstitial", "incentivizedInterstitial", "native"]
              }
            ],
            "types": {
              "interstitials": { "defaultScreen": { "networks": ["dummy"] } },
              "native": { "defaultScreen": { "networks": ["dummy"] } },
              "incentivizedInterstitial": { "defaultScreen": { "networks": ["dummy"] } }
            }
          }
        }
        """;

    public void GetJsonContent(BuildConfig config, Action<string?> callback)
    {
        JsonFileProviderFactory.Show(this, DUMMY_CONFIG);
        callback(DUMMY_CONFIG);
    }
}
