using System.Net.NetworkInformation;

namespace ZKQuorl;

/// <summary>Opens addresses outside the game.</summary>
public interface IWebRequests
{
    void OpenURL(string url);
}

/// <summary>Talks to the maker's back end. Whatever comes of a request, its handler is called once, on the main thread.</summary>
public sealed class WebRequests : IWebRequests
{
    public enum InternetStatus { Online, Offline }

    // Nobody answers there: without settings the game is simply offline.
    const string Nowhere = "https://backend.invalid";

    static readonly PerWorld<IReadOnlyDictionary<string, string>> headers = new(static () => new Dictionary<string, string>
    {
        ["Content-Type"] = "application/json",
        ["Accept"] = "application/json",
        ["X-Zelkor-Bundle-Id"] = BuildConfig.Get().BundleId,
    });

    /// <summary>The headers of every request. Whoever needs more makes a copy.</summary>
    public static IReadOnlyDictionary<string, string> baseHeader => headers.Value;

    public static string GetZKServerUrl(bool isDevEnv) => Settings.Get(isDevEnv ? "BackEndDevelopment" : "BackEnd", Nowhere);

    public static string GenerateZKServerUrl(string urlPathAndQuery, bool isDevEnv) => GetZKServerUrl(isDevEnv) + urlPathAndQuery;

    public static WebCall GetRequestZKServer(string urlPathAndQuery, IReadOnlyDictionary<string, string> requestHeader,
        Action<WebAnswer>? responseCallback, bool isDevEnv, int timeout) =>
        GetRequest(GenerateZKServerUrl(urlPathAndQuery, isDevEnv), requestHeader, responseCallback, timeout);

    public static WebCall PostRequestZKServer(string urlPathAndQuery, string bodyData, IReadOnlyDictionary<string, string> requestHeader,
        Action<WebAnswer>? responseCallback, bool isDevEnv, int timeout) =>
        PostRequest(GenerateZKServerUrl(urlPathAndQuery, isDevEnv), bodyData, requestHeader, responseCallback, timeout);

    public static WebCall GetRequest(string url, IReadOnlyDictionary<string, string> requestHeader, Action<WebAnswer>? response, int timeout) =>
        Answer(Web.Get(url, requestHeader, timeout), response);

    public static WebCall PostRequest(string url, string requestBody, IReadOnlyDictionary<string, string> requestHeader, Action<WebAnswer>? response, int timeout) =>
        Answer(Web.Post(url, requestBody, requestHeader, timeout), response);

    static WebCall Answer(WebCall call, Action<WebAnswer>? response)
    {
        if (response is not null) call.Answer.Then(response);
        return call;
    }

    public static bool HasError(WebAnswer request) => !request.IsGood;

    /// <summary>Whether there is any network; nobody is asked.</summary>
    public static InternetStatus GetInternetStatus() =>
        NetworkInterface.GetIsNetworkAvailable() ? InternetStatus.Online : InternetStatus.Offline;

    /// <summary>In the player's own browser.</summary>
    public void OpenURL(string url)
    {
        this.LogInfo("Address: {0}", SourceTypes.Undefined, url);
        World.Current.Platform.Open(url);
    }
}
