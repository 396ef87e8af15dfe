namespace ZKQuorl;

public static partial class Utils
{
    const int FirstGoodStatus = 200, LastGoodStatus = 298;

    static readonly TimeSpan Patience = TimeSpan.FromSeconds(5), KeptFor = TimeSpan.FromSeconds(1);
    static readonly PerWorld<(DateTime At, bool Result)> lastInternetConnectionCheck = new(static () => default);

    /// <summary>Asks a public page and waits for it, at most once a second.</summary>
    public static bool CheckInternetConnection()
    {
        // Players also put their clocks back, so the difference may be negative.
        if ((Time.Now - lastInternetConnectionCheck.Value.At).Duration() >= KeptFor)
            lastInternetConnectionCheck.Value = (Time.Now, Ask(Settings.Get("ConnectivityPage", "https://example.com")));
        return lastInternetConnectionCheck.Value.Result;
    }

    static bool Ask(string page)
    {
        using var client = new HttpClient(World.Current.Network ?? new SocketsHttpHandler(), disposeHandler: World.Current.Network is null) { Timeout = Patience };
        try
        {
            using var answer = Task.Run(() => client.GetAsync(page, HttpCompletionOption.ResponseHeadersRead)).GetAwaiter().GetResult();
            return (int)answer.StatusCode is >= FirstGoodStatus and <= LastGoodStatus;
        }
        catch (Exception e) when (e is HttpRequestException or OperationCanceledException or InvalidOperationException) { return false; }
    }
}
