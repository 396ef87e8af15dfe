/*
 * Tests the logging front end by writing lines and reading them back from the shared history, and
 * in one case from a fake remote service. History and LogConfig are static, so the constructor
 * empties the history and Dispose restores level, source filter and remote sending. Shown strips
 * the decoration from each line so that tests compare source and message. Level and source filters
 * are applied when the history is read, not just when a line is written.
 */
using System.Net;
using ZKQuorl;
using ZKQuorl.Logs;
using LogLevel = ZKQuorl.Logs.LogLevel;

namespace Framework.Tests;

public class LogTests : IDisposable
{
    public LogTests() => ZKDebug.ClearLogHistory();

    public void Dispose()
    {
        LogConfig.SetLevelOfLog(LogLevel.Verbose);
        LogConfig.SetSourceTypeFilter(SourceTypes.All);
        LogConfig.SetShouldSendLogToRemote(false);
    }

    /// <summary>
    /// Cuts everything up to the first space, which stays, and the last nine characters. A line
    /// without a space would make the range throw.
    /// </summary>
    static string[] Shown(int count = 1000) => [.. ZKDebug.GetLogHistory(count).Select(line => line[line.IndexOf(' ')..^9])];

    [Fact]
    public void An_object_logs_in_the_name_of_its_class()
    {
        // Without arguments the text is not formatted, so braces are kept as they are.
        this.Log("as {0} is");
        this.LogWarning("{0} of {1}", 2, "two");
        this.LogError("gone", ZKStatusCode.UNDEFINED);
        this.LogError("gone", ZKStatusCode.FILE_NOT_FOUND, SourceTypes.Game);
        // With a source type, UNDEFINED is not printed, but the space before the message remains;
        // the call without a source type above does print it.
        this.LogError("gone", ZKStatusCode.UNDEFINED, SourceTypes.Game);
        ZKDebug.Assert(true, "never");

        Assert.Equal(["as {0} is", "2 of two", "Error: UNDEFINED. gone", "Error: FILE_NOT_FOUND. gone", " gone"],
            Shown().Select(line => line.Replace(" [LogTests]: ", "")));
        // An extension method can be called on null, so the check has to come from the method
        // itself.
        Assert.Throws<ArgumentNullException>("logSource", () => ((object)null!).Log("nobody"));
    }

    [Fact]
    public void The_last_thousand_are_kept_from_any_thread_and_shown_through_a_filter()
    {
        // 1500 lines written in parallel must leave exactly 1000, without losing count between
        // threads.
        Parallel.For(0, 1500, i => ZKDebug.LogInfo($"{i}", "", i % 2 == 0 ? SourceTypes.Game : SourceTypes.Ads));
        Assert.Equal(1000, LogManagement.GetLogHistoryCount());
        ZKDebug.LogWarning("one", "", SourceTypes.Game);
        ZKDebug.LogError("two");
        Assert.Equal([" []: one", " []: two"], Shown(2));

        // The parallel lines are of level Info and drop out, leaving "one" and "two". The Game
        // filter then removes "two", and cleaning the filter lets no source through rather than
        // all.
        LogConfig.SetLevelOfLog(LogLevel.Warning);
        Assert.Equal(2, LogManagement.GetLogHistoryCount());
        LogConfig.SetSourceTypeFilter(SourceTypes.Game);
        Assert.Equal([" []: one"], Shown());
        LogConfig.CleanSrcTypeFilter();
        Assert.Empty(Shown());
    }

    [Fact]
    public void A_line_is_drawn_in_its_own_colour_or_that_of_its_level()
    {
        ZKDebug.LogColor("red", "#123456");
        ZKDebug.LogError("level");
        // Fifteen characters are exactly the opening tag, such as <color=#123456>.
        Assert.Equal(["<color=#123456>", "<color=#ff0000>"], ZKDebug.GetLogHistory(2).Select(line => line[..15]));
        Assert.False(LogConfig.SetTemplate("{0} {2}"));
    }

    sealed class Service : HttpMessageHandler
    {
        public List<string> Got { get; } = [];

        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken stop)
        {
            var body = await request.Content!.ReadAsStringAsync(stop);
            // Requests may arrive on different threads, so the list is locked.
            lock (Got) Got.Add($"{request.RequestUri} {body}");
            return new(HttpStatusCode.Forbidden) { Content = new StringContent("no") };
        }
    }

    [Fact]
    public void Records_go_to_the_remote_service_and_its_refusal_does_not()
    {
        var service = new Service();
        var world = new World { Network = service };
        Settings.Set("LogService", "http://logs");
        Settings.Set("LogServiceToken", "t0ken");
        LogConfig.SetShouldSendLogToRemote(true);
        ZKDebug.Log("hello", "Someone", SourceTypes.Game);

        // Waits for two lines: the message itself and the answer of the service, which is logged
        // too. Were that second line also sent, each refusal would cause another request.
        world.Until(() => Shown().Length >= 2);
        Assert.Equal(" [LogDatalog]: Response Code: Forbidden Response: no", Shown()[^1]);
        var sent = Assert.Single(service.Got);
        // The start and the end are checked separately because the host value between them depends
        // on the machine.
        Assert.StartsWith("""http://logs/v1/input/t0ken {"ddsource":"ZKLogs","host":""", sent);
        Assert.EndsWith($$"""
            ,"service":"{{BuildConfig.Get().BundleId}}","status":"Verbose","message":"[Game][Someone] hello"}
            """, sent);
    }
}
