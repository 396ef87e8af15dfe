/*
 * Turns the steps of an ad's life, from the download of the configuration through loading to the
 * impression, into named analytics events. Each Log method builds a list of parameters and gives
 * it to Send, which passes it to IAnalytics. Small helpers pair a value with its key, so that a
 * place, network or ad type is written alike in the different events. The loadRequestId ties the
 * events of one load together and the impressionId those of one impression; LogAdImpression can
 * carry both. Nothing is remembered between calls, so ids, counts and indexes must come from the
 * caller.
 */
using ZKQuorl.Ads.Networks;
using ZKQuorl.Services;

namespace ZKQuorl.Ads.Mediation;

/// <summary>Reports the life of every ad. A backfill index counts from 0; whoever reads the reports counts from 1.</summary>
public interface IAdsAnalytics
{
    void LogGetAdsConfig(TimeSpan downloadTime, string? jsonIdentifier, string jsonSource, string? errorMsg);
    void LogAdLoadRequest(AdLocation actualLocation, NetworkId networkId, AdType adType, int backfillIndex, string loadRequestId);
    void LogAdPreLoadStarted(AdLocation actualLocation, AdType adType, string loadRequestId);
    void LogAdLoadCompleted(AdLocation actualLocation, NetworkId networkId, AdType adType, bool loadCompleted, TimeSpan? loadTime, string loadRequestId,
        int backfillIndex, bool aborted);
    /// <summary>
    /// Here sessionOrder stands before sessionLocationOrder, but in LogAdImpression it is the other
    /// way round. Both are ints, so a swapped pair compiles and only shows up as wrong numbers in
    /// the reports.
    /// </summary>
    void LogAdImpressionAvailable(AdLocation gameLocation, AdLocation actualLocation, NetworkId networkId, int backfillIndex, int sessionOrder,
        int sessionLocationOrder, int userOrder, AdType adType, string impressionId);
    void LogAdLostImpression(AdLocation gameLocation, AdLocation actualLocation, AdType adType, string impressionId);
    void LogAdImpressionDenied(AdLocation gameLocation, AdLocation actualLocation, AdType adType, bool adAvailable,
        IReadOnlyDictionary<ShowCriterionType, bool>? criteriaListResult, string impressionId);
    void LogAdLoadDenied(AdLocation actualLocation, AdType adType, bool adAvailable, IReadOnlyDictionary<LoadCriterionType, bool>? criteriaListResult,
        string loadRequestId);
    void LogAdImpressionRequested(AdLocation gameLocation, AdLocation actualLocation, AdType adType, string impressionId);
    void LogAdImpressionNetworkError(AdLocation gameLocation, AdLocation actualLocation, AdType adType, NetworkId networkId, int backfillIndex,
        Exception? networkException, string impressionId);
    /// <summary>
    /// The loadRequestId links the impression to the load that brought the ad. It may be null, as
    /// it is for banners, which are shown without a separate load request.
    /// </summary>
    void LogAdImpression(AdLocation gameLocation, AdLocation actualLocation, NetworkId networkId, int backfillIndex, int sessionLocationOrder,
        int sessionOrder, AdType adType, int userOrder, string impressionId, string? loadRequestId);
    void LogAdImpressionClicked(AdLocation gameLocation, AdLocation actualLocation, int backfillIndex, AdType adType, NetworkId networkId, string impressionId);
    void LogAdImpressionCompleted(AdLocation gameLocation, AdLocation actualLocation, NetworkId networkId, AdType adType, bool completed,
        int backfillIndex, string impressionId);
}

public sealed class AdsAnalytics(IAnalytics analytics) : IAdsAnalytics
{
    /// <summary>
    /// These are parameter keys, except UNKNOWN_ERROR_CODE, which is a value: it is sent when a
    /// network error carries no code of its own.
    /// </summary>
    const string AD_TYPE = "tadtype", AD_NETWORK = "tadnetwork", AD_LOCATION = "tadlocation", AD_GAME_LOCATION = "game_location",
        IMPRESSION_ID = "timpression_id", LOAD_REQUEST_ID = "tcache_request_id", AD_NETWORK_ORDER = "tadnetwork_order",
        AD_SESSION_ORDER = "tadsession_order", AD_SESSION_LOC_ORDER = "tadsession_loc_order", AD_USER_ORDER = "taduser_order",
        LOAD_COMPLETED = "tcache_completed", LOAD_TIME = "tcache_load_time", ABORTED = "aborted", AD_AVAILABLE = "ad_available", COMPLETE = "complete",
        NETWORK_ERROR_CODE = "network_error_code", UNKNOWN_ERROR_CODE = "-666",
        DOWNLOAD_TIME = "download_time", JSON_IDENTIFIER = "json_identifier", JSON_SOURCE = "json_source", ERROR_MSG = "error_msg";

    /// <summary>
    /// A criterion needs an entry here to be reported. Without one, Criteria logs an error and
    /// leaves that result out of the event.
    /// </summary>
    static readonly Dictionary<ShowCriterionType, string> ANALYTIC_SHOW_CRITERIA_MAP = new()
    {
        [ShowCriterionType.GameCriteria] = "game_criteria", [ShowCriterionType.TimeToFirstAd] = "time_to_first_ad",
        [ShowCriterionType.CutOffInSeconds] = "cut_off", [ShowCriterionType.Cap] = "cap",
    };

    /// <summary>
    /// Shares its names with the map above where the criteria match; the event name tells whether a
    /// show or a load was denied.
    /// </summary>
    static readonly Dictionary<LoadCriterionType, string> ANALYTIC_LOAD_CRITERIA_MAP = new()
    {
        [LoadCriterionType.GameCriteria] = "game_criteria", [LoadCriterionType.Cap] = "cap",
    };

    /// <summary>
    /// A null identifier is still sent under its key, while a null error message leaves its
    /// parameter out altogether.
    /// </summary>
    public void LogGetAdsConfig(TimeSpan downloadTime, string? jsonIdentifier, string jsonSource, string? errorMsg) => Send("zk_ads_config",
        [new(DOWNLOAD_TIME, downloadTime.TotalMilliseconds), new(JSON_IDENTIFIER, jsonIdentifier), new(JSON_SOURCE, jsonSource),
            .. Known(ERROR_MSG, errorMsg)]);

    public void LogAdLoadRequest(AdLocation actualLocation, NetworkId networkId, AdType adType, int backfillIndex, string loadRequestId) =>
        Send("zk_ads_request",
        [new(LOAD_REQUEST_ID, loadRequestId), Network(networkId), Type(adType), At(actualLocation), Order(backfillIndex, "zk_ads_request")]);

    /// <summary>
    /// Names no network, unlike LogAdLoadRequest, which reports the single network asked and its
    /// position. The shared loadRequestId connects the two.
    /// </summary>
    public void LogAdPreLoadStarted(AdLocation actualLocation, AdType adType, string loadRequestId) =>
        Send("zk_ads_cache_started", [new(LOAD_REQUEST_ID, loadRequestId), Type(adType), At(actualLocation)]);

    /// <summary>
    /// loadCompleted and aborted are sent as separate flags, so a load that was given up can be
    /// told from one that failed. A null loadTime leaves the time out instead of reporting it as 0.
    /// </summary>
    public void LogAdLoadCompleted(AdLocation actualLocation, NetworkId networkId, AdType adType, bool loadCompleted, TimeSpan? loadTime,
        string loadRequestId, int backfillIndex, bool aborted)
    {
        // One constant serves both Send and Order, so an error about a bad index names the event
        // that it belongs to.
        const string name = "zk_ads_cache_completed";
        Send(name,
        [
            At(actualLocation), Network(networkId), Type(adType), new(LOAD_COMPLETED, loadCompleted), new(LOAD_REQUEST_ID, loadRequestId),
            new(ABORTED, aborted),
            Order(backfillIndex, name), .. loadTime is { } time ? [new(LOAD_TIME, time.TotalMilliseconds)] : (AnalyticsParameter[])[],
        ]);
    }

    public void LogAdImpressionAvailable(AdLocation gameLocation, AdLocation actualLocation, NetworkId networkId, int backfillIndex, int sessionOrder,
        int sessionLocationOrder, int userOrder, AdType adType, string impressionId)
    {
        const string name = "zk_ads_impression_available";
        Send(name,
        [
            For(gameLocation), At(actualLocation), Network(networkId), new(AD_SESSION_ORDER, sessionOrder), new(AD_SESSION_LOC_ORDER, sessionLocationOrder),
            new(AD_USER_ORDER, userOrder), Type(adType), Impression(impressionId), Order(backfillIndex, name),
        ]);
    }

    public void LogAdLostImpression(AdLocation gameLocation, AdLocation actualLocation, AdType adType, string impressionId) =>
        Send("zk_ads_lost_impression", [For(gameLocation), At(actualLocation), Type(adType), Impression(impressionId)]);

    /// <summary>
    /// adAvailable goes out beside the criteria, which separates a refusal by the rules from a lack
    /// of ads. Null results add no criteria, and the event is sent all the same.
    /// </summary>
    public void LogAdImpressionDenied(AdLocation gameLocation, AdLocation actualLocation, AdType adType, bool adAvailable,
        IReadOnlyDictionary<ShowCriterionType, bool>? criteriaListResult, string impressionId)
    {
        const string name = "zk_ads_impression_denied";
        Send(name,
        [
            For(gameLocation), At(actualLocation), Type(adType), new(AD_AVAILABLE, adAvailable), Impression(impressionId),
            .. Criteria(name, criteriaListResult, ANALYTIC_SHOW_CRITERIA_MAP),
        ]);
    }

    /// <summary>
    /// The counterpart for loads: it carries a loadRequestId instead of an impressionId, and no
    /// game location, only the actual one.
    /// </summary>
    public void LogAdLoadDenied(AdLocation actualLocation, AdType adType, bool adAvailable,
        IReadOnlyDictionary<LoadCriterionType, bool>? criteriaListResult, string loadRequestId)
    {
        const string name = "zk_ads_cache_denied";
        Send(name,
        [
            At(actualLocation), Type(adType), new(AD_AVAILABLE, adAvailable), new(LOAD_REQUEST_ID, loadRequestId),
            .. Criteria(name, criteriaListResult, ANALYTIC_LOAD_CRITERIA_MAP),
        ]);
    }

    public void LogAdImpressionRequested(AdLocation gameLocation, AdLocation actualLocation, AdType adType, string impressionId) =>
        Send("zk_ads_impression_requested", [At(actualLocation), Type(adType), Impression(impressionId), For(gameLocation)]);

    public void LogAdImpressionNetworkError(AdLocation gameLocation, AdLocation actualLocation, AdType adType, NetworkId networkId, int backfillIndex,
        Exception? networkException, string impressionId)
    {
        const string name = "zk_ads_network_error";
        // Only a non-empty code from an AdNetworkException is used. Another exception, or one with
        // a null or empty code, gives UNKNOWN_ERROR_CODE; with no exception at all the parameter
        // is dropped a few lines below.
        string code = networkException is AdNetworkException { ErrorCode: { Length: > 0 } known } ? known : UNKNOWN_ERROR_CODE;
        Send(name,
        [
            For(gameLocation), At(actualLocation), Type(adType), Network(networkId), Impression(impressionId), Order(backfillIndex, name),
            .. Known(NETWORK_ERROR_CODE, networkException is null ? null : code),
        ]);
    }

    /// <summary>
    /// Game location and actual location differ when a place without its own configuration is
    /// served by the default one, so both are reported.
    /// </summary>
    public void LogAdImpression(AdLocation gameLocation, AdLocation actualLocation, NetworkId networkId, int backfillIndex, int sessionLocationOrder,
        int sessionOrder, AdType adType, int userOrder, string impressionId, string? loadRequestId)
    {
        const string name = "zk_ads_impression";
        Send(name,
        [
            At(actualLocation), For(gameLocation), Network(networkId), new(AD_SESSION_LOC_ORDER, sessionLocationOrder), new(AD_SESSION_ORDER, sessionOrder),
            Type(adType), new(AD_USER_ORDER, userOrder), Impression(impressionId), .. Known(LOAD_REQUEST_ID, loadRequestId), Order(backfillIndex, name),
        ]);
    }

    public void LogAdImpressionClicked(AdLocation gameLocation, AdLocation actualLocation, int backfillIndex, AdType adType, NetworkId networkId,
        string impressionId) => Send("zk_ads_impression_clicked",
        [For(gameLocation), At(actualLocation), Type(adType), Network(networkId), Impression(impressionId), Order(backfillIndex, "zk_ads_impression_clicked")]);

    /// <summary>
    /// The completed flag is sent as it is given, so this event also covers ads that ended without
    /// being completed.
    /// </summary>
    public void LogAdImpressionCompleted(AdLocation gameLocation, AdLocation actualLocation, NetworkId networkId, AdType adType, bool completed,
        int backfillIndex, string impressionId) => Send("zk_ads_impression_completed",
        [For(gameLocation), At(actualLocation), Network(networkId), new(COMPLETE, completed), Impression(impressionId), Type(adType),
            Order(backfillIndex, "zk_ads_impression_completed")]);

    /// <summary>
    /// The one way out to IAnalytics; parameters are fully built before this call, so an exception
    /// while building them means that no event is sent.
    /// </summary>
    void Send(string name, List<AnalyticsParameter> parameters) => analytics.SendEvent(name, parameters);

    static AnalyticsParameter At(AdLocation location) => new(AD_LOCATION, location.Name);
    static AnalyticsParameter For(AdLocation location) => new(AD_GAME_LOCATION, location.Name);
    static AnalyticsParameter Network(NetworkId id) => new(AD_NETWORK, id.Id);
    /// <summary>
    /// Uses the same names as the configuration, so Rewarded appears as incentivizedInterstitial. A
    /// type missing from that table throws.
    /// </summary>
    static AnalyticsParameter Type(AdType type) => new(AD_TYPE, AdTypeConverter.AdTypeToString(type));
    static AnalyticsParameter Impression(string id) => new(IMPRESSION_ID, id);

    /// <summary>
    /// Gives an empty array for null, so that spreading it into a list adds nothing. An empty
    /// string isn't null and is still sent.
    /// </summary>
    static AnalyticsParameter[] Known(string key, string? value) => value is null ? [] : [new(key, value)];

    /// <summary>
    /// Shifts the index to the position that reports use: 0 becomes 1, and 2 becomes 3. An index of
    /// -1 becomes 0, which is logged as an error but still sent, so the event isn't lost.
    /// </summary>
    AnalyticsParameter Order(int backfillIndex, string eventName)
    {
        int order = backfillIndex + 1;
        if (order <= 0) this.LogError("Parameter {0} is 1 based. However, in {1} we are logging with {2}.", AD_NETWORK_ORDER, eventName, order);
        return new(AD_NETWORK_ORDER, order);
    }

    /// <summary>
    /// Runs lazily, while the caller's list is being filled, so its errors are logged before the
    /// event is sent. An unmapped criterion is skipped and those after it still go through.
    /// </summary>
    IEnumerable<AnalyticsParameter> Criteria<T>(string eventName, IReadOnlyDictionary<T, bool>? results, Dictionary<T, string> names) where T : struct, Enum
    {
        foreach (var (criterion, passed) in results ?? new Dictionary<T, bool>())
            if (names.TryGetValue(criterion, out var name)) yield return new(name, passed);
            else this.LogError("[{0}]: Analytics is missing an analytic parameter for {1}! Criterion result was {2}", eventName, criterion, passed);
    }
}
