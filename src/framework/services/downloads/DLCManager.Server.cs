/*
 * Gets a bundle's metadata from the back end. FetchFromServer goes ahead when there is a game user
 * id, and otherwise queues the request until GoOn ends the one login. Each request then fetches a
 * token and calls Ask, whose answer passes through Read; if that gives null, the cached metadata
 * are used, and the callback may still get null.
 */
namespace ZKQuorl.Services;

public sealed partial class DLCManager
{
    const int ServerSeconds = 20, Success = 200;

    readonly Queue<Action> authenticatedFetchRequests = [];
    bool isLoggingIn;

    /// <summary>Whoever asks before the player is known waits for one login that serves all.</summary>
    public void FetchFromServer(string dlcName, string dlcVariant, Action<DLCMetadata?> callback)
    {
        // Runs only when it is its turn, so a queued request asks for its token after the login
        // and not before.
        void Fetch() => ZKApp.Auth.GetGameIdToken(
            result => MainThread.Run(() => Ask(dlcName, dlcVariant, result.Token, callback)), Providers.Firebase);

        if (!isLoggingIn && ZKApp.Auth.GetGameUserId() != "")
        {
            MainThread.Run(Fetch);
            return;
        }
        authenticatedFetchRequests.Enqueue(Fetch);
        if (isLoggingIn) return;
        // Set before Login is called: should GoOn run within that call, setting it afterwards
        // would leave it true, and later requests would queue without a login to release them.
        isLoggingIn = true;
        ZKApp.Login.Login(GoOn, Providers.Firebase);
    }

    // Without a login the back end may still answer, and otherwise there is the cache.
    void GoOn(bool success, string message, Providers provider)
    {
        isLoggingIn = false;
        while (authenticatedFetchRequests.TryDequeue(out var fetch)) MainThread.Run(fetch);
    }

    void Ask(string dlcName, string dlcVariant, string token, Action<DLCMetadata?> callback)
    {
        // Escaped because the name is one segment of the path: "a b" becomes "a%20b", and a slash
        // can't start another segment.
        string dlc = dlcName + dlcVariant, store = BuildConfig.Get().StoreString, path = $"/dlc/v1/dlcs/{Uri.EscapeDataString(dlc)}/download?store={store}&scale-suffix=default";
        Dictionary<string, string> headers = new() { ["X-Zelkor-Bundle-Id"] = BuildConfig.Get().BundleId, ["x-zelkor-game-user-id-token"] = token };
        long start = World.Current.Calendar.GetTimestamp();
        WebRequests.GetRequestZKServer(path, headers, answer =>
        {
            var metadata = Read(answer, dlc, path) ?? FetchFromCache(dlcName, dlcVariant);
            callback(metadata);
            dlcAnalytics.LogMetadataDownload(dlc, ZKAnalytics.GenerateUniqueString(), World.Current.Calendar.GetElapsedTime(start),
                answer.Status.ToString(), answer.Error ?? answer.Text);
        }, BuildConfig.Get().IsServerDevEnvironment, ServerSeconds);
    }

    DLCMetadata? Read(WebAnswer answer, string dlc, string path)
    {
        if (WebRequests.HasError(answer))
        {
            this.LogError("Failed fetching metadata of dlc [{0}] with error: {1} {2}\n {3}", dlc, answer.Status, answer.Error ?? answer.Text, path);
            return null;
        }
        // The name becomes a file's, so it must be the one that was asked for.
        if (DeserializeFromJson(answer.Text) is { } metadata && metadata.DlcName == dlc)
        {
            this.Log(FOUND, "server", metadata);
            return metadata;
        }
        // Only a success without usable metadata is an error of its own.
        if (answer.Status == Success) this.LogError("Server returned success (200 OK) but no valid metadata of dlc [{0}] was found: {1}", dlc, answer.Text);
        this.Log("Getting metadata from cache.");
        return null;
    }
}
