/*
 * Covers helpers that turn tasks into promises, watch the connection, detect bad words, and read
 * names, paths, flags and translation tables. Network and clock are replaced by fakes handed to
 * World, and content comes from ContentFolders, which supplies resource files for one test. The
 * world must be created before the helpers that read from it, because they receive neither the
 * world nor the folders as an argument.
 */
using System.Net;
using ZKQuorl;

namespace Framework.Tests;

public class UtilityTests
{
    enum Fruit { None, Plum }

    [Fact]
    public void A_task_becomes_a_promise_that_settles_in_a_frame()
    {
        var world = new World();
        List<string> log = [];
        Task.FromResult(5).ToPromise("sum").Then(v => log.Add($"{v}"));
        Task.FromException(new IOException("disk")).ToPromise().Catch(e => log.Add(e.Message));
        Task.FromCanceled(new(true)).ToPromise("load").Catch(e => log.Add($"{e.Message} {((ZKException)e).ErrorCode}"));
        // All three tasks are already finished, yet nothing may be reported before a frame runs.
        Assert.Empty(log);

        world.Until(() => log.Count == 3);
        // The order of settling is not fixed, so the lines are sorted by character code: digit,
        // capital, small letter.
        Assert.Equal(["5", "The task [load] has been cancelled OPERATION_CANCELLED", "disk"], log.Order(StringComparer.Ordinal));
    }

    sealed class Page(params int[] answers) : HttpMessageHandler
    {
        public int Asked { get; private set; }

        /// <summary>
        /// Gives the listed status codes one after the other; asking more often than there are
        /// answers throws.
        /// </summary>
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken stop) =>
            Task.FromResult(new HttpResponseMessage((HttpStatusCode)answers[Asked++]));
    }

    sealed class Clock : TimeProvider
    {
        public DateTimeOffset Now = new(2025, 5, 1, 0, 0, 0, TimeSpan.Zero);
        public override DateTimeOffset GetUtcNow() => Now;
    }

    [Fact]
    public void The_connection_is_looked_at_once_a_second()
    {
        var (page, clock) = (new Page(298, 299, 200, 299), new Clock());
        _ = new World { Network = page, Calendar = clock };
        List<bool> connected = [];
        // The clock moves half a second per check, so requests go out at 0, 1 and 2 seconds and
        // the checks between reuse the last result. 298 and 200 count as connected, 299 does not.
        for (int i = 0; i < 5; i++, clock.Now += TimeSpan.FromSeconds(.5)) connected.Add(Utils.CheckInternetConnection());
        Assert.Equal([true, true, false, false, true], connected);
        Assert.Equal(3, page.Asked);
        // When the clock is set back, the stored result must not be kept until the old time
        // returns. A new request is made and gets the last answer, 299.
        clock.Now -= TimeSpan.FromHours(1);
        Assert.False(Utils.CheckInternetConnection());
    }

    [Fact]
    public void Bad_words_are_found_behind_look_alikes()
    {
        // "(o" would be a broken group in a regular expression, so it shows that entries are
        // matched literally: "(0" is found, "o" alone is not.
        using var content = new ContentFolders(("resources/BadWordsList.txt", """["ab", "(o"]"""));
        _ = content.World();
        var detector = new ZKBadWordsDetector();

        Assert.Equal([true, true, true, true, true, false, false],
            new[] { "ab", "A3", "xx@ixx", "two  blanks", "(0", "a-b", "o" }.Select(detector.IsBadWord));
    }

    [Fact]
    public void Names_and_paths_are_read_exactly()
    {
        Assert.True(Utils.TryParse("Plum", out Fruit fruit));
        Assert.Equal(Fruit.Plum, fruit);
        // Enum.TryParse would accept "1" and " Plum"; this helper takes the exact name. A failure
        // also resets fruit, which still held Plum.
        foreach (var text in new[] { "plum", "1", " Plum", "", null })
            Assert.Equal((false, Fruit.None), (Utils.TryParse(text, out fruit), fruit));

        Assert.Equal("gameLevelStarted", Utils.SnakeToCamelCase("game_LEVEL_started"));
        Assert.Equal(["a/b", "a/b"], new[] { Utils.MergePath("a/", "/b"), Utils.MergePath("a", "b") });
        Assert.Equal(["a/b", "/data/x", "a/b", ""], new[] { "a/b/c", "/data/x/file.db", "a/b/", "file" }.Select(Utils.GetParentFolder));
        Assert.Equal("12.345", StringUtils.GetFormattedIntString(12345));
        Assert.Equal("$12,345.00", CurrencyCultures.GetPriceString(12345));
        // 75 seconds are shown as minutes and seconds. 49 hours and 150 seconds become hours and
        // minutes: the hours do not roll over into days, and the last 30 seconds are dropped.
        Assert.Equal(["01:15", "49:02"], new[] { 75, 49 * 3600 + 150 }.Select(s => TimerFormater.FormatTimer(TimeSpan.FromSeconds(s))));
    }

    [Fact]
    public void A_flag_that_a_file_repeats_is_what_it_says_last()
    {
        using var content = new ContentFolders(("resources/flags.txt", """
            {"FeatureFlags": [{"Flag": "map", "Value": true}, {"Flag": "map", "Value": false}, {"Flag": "sets", "Value": true}]}
            """));
        _ = content.World();
        var flags = new FlagRouter(new ResourcesFlagLoader("flags"));
        // "map" is listed twice and the later false wins; a flag that is not listed is false.
        Assert.Equal([false, true, false], new[] { "map", "sets", "other" }.Select(flags.Get));
        Assert.Empty(new ResourcesFlagLoader("none").GetFlags());
    }

    [Fact]
    public void Translators_have_their_own_columns_around_the_languages()
    {
        using var content = new ContentFolders(("resources/AppConfig/i18n/Localization.csv", "Term,Note,English,Polish,Length,Done\n"));
        _ = content.World();
        // Note and Length are real columns but no languages, so they give -1. The index counts
        // from the start of the header, and case does not matter.
        Assert.Equal([-1, 2, 3, -1], new[] { "Note", "english", "Polish", "Length" }.Select(ZKLocalizationUtils.GetLanguageIndex));
        Assert.Equal(["life", "life_singular", "life_plural"], new[] { 0, 1, 2 }.Select(n => ZKLocalizationUtils.GetLocaleKey("life", n)));
    }
}
