/*
 * Gets the ads configuration from memory, from the file provider or, if that fails, from the last
 * good text on disk. A new text goes through the parser before it is written, so one that can't be
 * used doesn't replace the stored one. Both ways out of a download, good or failed, report to the
 * analytics.
 */
using System.Text;

namespace ZKQuorl.Ads.Mediation;

public interface IAdsConfigProvider
{
    /// <param name="callback">Called once, maybe inside this call; without a configuration when there is none at all.</param>
    void GetConfigAsync(Action<AdsConfig?, BuildConfig> callback);
}

/// <summary>Gets the configuration, and keeps the last good one for days without a network.</summary>
public sealed class AdsConfigProvider(IJsonFileProvider fileProvider, IAdsConfigParser parser, IAdsAnalytics adsAnalytics, BuildConfig buildConfig)
    : IAdsConfigProvider
{
    const string JSON_CACHE_FILE_NAME = "adconfig.json", CONNECTION_ERROR_MSG = "connection_error", INVALID_JSON_ERROR_MSG = "invalid_json_error",
        NOT_CACHED_ERROR_MSG = "fail", SUCCESS_MSG = "success", SUCCESS_CACHED_MSG = "cached";

    readonly string cacheFile = ZKFile.GetPersistentFilePath(JSON_CACHE_FILE_NAME);
    /// <summary>
    /// Filled from a download or from the disk, and then used for later calls without asking again.
    /// It stays null when both fail, so the next call makes a new attempt.
    /// </summary>
    AdsConfig? cachedConfig;
    /// <summary>
    /// Set before Take and LogFailAndGetCache run, as both report it.
    /// </summary>
    TimeSpan downloadTime;

    public void GetConfigAsync(Action<AdsConfig?, BuildConfig> callback)
    {
        if (cachedConfig is not null)
        {
            ZKTimer.RunWithDelay(0, () => callback(cachedConfig, buildConfig));
            return;
        }
        var started = Time.UtcNow;
        fileProvider.GetJsonContent(buildConfig, text =>
        {
            downloadTime = Time.UtcNow - started;
            // No text is a connection error; a text that Take refuses is an invalid one. Either
            // way the disk is asked next.
            cachedConfig = text is null ? LogFailAndGetCache(CONNECTION_ERROR_MSG) : Take(text) ?? LogFailAndGetCache(INVALID_JSON_ERROR_MSG);
            callback(cachedConfig, buildConfig);
        });
    }

    AdsConfig? Take(string text)
    {
        if (Read(text) is not { } config) return null;
        adsAnalytics.LogGetAdsConfig(downloadTime, config.Identifier, SUCCESS_MSG, null);
        Cache(text);
        return config;
    }

    /// <summary>Whatever is wrong with a text from outside, there is another one.</summary>
    AdsConfig? Read(string text)
    {
        try { return parser.Parse(text); }
        catch (Exception e)
        {
            this.LogError("The ads configuration can't be read: " + e.Message);
            return null;
        }
    }

    /// <summary>
    /// A failed write is logged and no more, because the configuration in hand can still be used.
    /// </summary>
    void Cache(string text)
    {
        try { Replacement.WriteWhole(cacheFile, Encoding.UTF8.GetBytes(text)); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { this.LogError("The ads configuration can't be kept: " + e.Message); }
    }

    string ReadCache()
    {
        try { return File.ReadAllText(cacheFile); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            this.LogWarning("There is no ad config json file in the path: {0}", cacheFile);
            return "";
        }
    }

    /// <summary>
    /// With the server away and a good file on disk, this reports "cached" together with
    /// "connection_error" and returns the stored configuration. With no file, or an empty one, it
    /// reports "fail" and returns null.
    /// </summary>
    AdsConfig? LogFailAndGetCache(string errorMessage)
    {
        string text = ReadCache();
        var config = text == "" ? null : Read(text);
        adsAnalytics.LogGetAdsConfig(downloadTime, config?.Identifier, text == "" ? NOT_CACHED_ERROR_MSG : SUCCESS_CACHED_MSG, errorMessage);
        return config;
    }
}
