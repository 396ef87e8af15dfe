/*
 * Drives the debug console through its own buttons and toggles and reads back the rows it shows.
 * The constructor gives the world a clock that tests can set, clears the logs, builds the console
 * and runs a frame before a test touches it. Level and source filter are static settings, so
 * Dispose puts them back for the tests that follow. The last test checks that keys are masked when
 * the build's settings are printed.
 */
using System.Numerics;
using ZKQuorl;
using ZKQuorl.Logs;
using LogLevel = ZKQuorl.Logs.LogLevel;

namespace Framework.Tests;

public sealed class ConsoleTests : IDisposable
{
    sealed class Clock : TimeProvider
    {
        public TimeSpan Passed { get; set; }
        /// <summary>
        /// Time stands still until a test sets Passed, so the length of a press doesn't depend on
        /// how fast the machine is.
        /// </summary>
        public override DateTimeOffset GetUtcNow() => new DateTimeOffset(2026, 5, 4, 12, 0, 0, TimeSpan.Zero) + Passed;
        public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;
    }

    readonly Clock clock = new();
    readonly World world;
    readonly SceneObject console;
    readonly ZKDebugUI ui;

    public ConsoleTests()
    {
        world = new() { Calendar = clock };
        LogManagement.ResetLogs();
        ZKDebugTools.InstantiateZKCanvas(ZKApp.InstanceManager);
        console = ZKDebugTools.zkCanvasInstance!;
        ui = console.Get<ZKDebugUI>()!;
        world.Frame(.02f);
    }

    public void Dispose()
    {
        LogConfig.SetLevelOfLog(LogLevel.Verbose);
        LogConfig.SetSourceTypeFilter(SourceTypes.All);
    }

    string[] Shown()
    {
        console.Button("Log").Click();
        world.Frame(.02f);
        // The message is the third child of a row, so this index must follow when the layout of
        // the rows changes.
        return [.. console.Below("Rows").Children.Select(row => row.Children[2].Get<Text>()!.Value)];
    }

    [Fact]
    public void The_newest_lines_stand_at_the_end()
    {
        ui.Toggle();
        LogManagement.ResetLogs();
        for (int i = 0; i < 3; i++) ZKDebug.Log("line " + i, "Test");
        var rows = Shown();
        // The number of rows is fixed at 200, however few lines there are. Three lines fill the
        // last three rows, and the fourth from the end stays empty.
        Assert.Equal(200, rows.Length);
        Assert.Equal(["", "line 0", "line 1", "line 2"], rows[^4..]);
    }

    [Fact]
    public void Levels_and_sources_choose_what_is_shown()
    {
        ui.Toggle();
        console.Button("Log settings").Click();
        console.Button("Error").Click();
        // Drops what was logged so far. Of the three lines below, the warning is held back by the
        // Error level, which leaves an empty row above the two errors.
        LogManagement.ResetLogs();
        ZKDebug.LogWarning("quiet", "Test");
        ZKDebug.LogError("loud", "Test", SourceTypes.Game);
        ZKDebug.LogError("loud ad", "Test", SourceTypes.Ads);
        Assert.Equal(["", "loud", "loud ad"], Shown()[^3..]);

        console.Toggle("Ads").IsOn = false;
        // Switching one source off takes All off as well. Once it is on again, the filter is back
        // to the single entry All and not a list of sources.
        Assert.False(console.Toggle("All").IsOn);
        // "loud ad" was logged before the toggle changed, so the filter also works on lines that
        // are already there.
        Assert.Equal("loud", Shown()[^1]);
        console.Toggle("Ads").IsOn = true;
        Assert.Equal([SourceTypes.All], LogConfig.SrcTypesFilter);
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(2.5, false)]
    public void A_long_press_puts_it_away_for_this_run(double seconds, bool stays)
    {
        Vector2 corner = new(30);
        world.Frame(.02f, [new(InputKind.Down, corner)]);
        // The clock alone makes the press long: 1 second leaves the console standing and 2.5
        // seconds put it away, though just one frame passes.
        clock.Passed = TimeSpan.FromSeconds(seconds);
        world.Frame(.02f, [new(InputKind.Up, corner)]);
        Assert.Equal((stays, stays), (console.Active, console.Below("Panel").ActiveInTree));
        // Destroying the console and asking for it again shows that the choice is remembered:
        // after a long press no new one is made.
        console.DestroyNow();
        ZKDebugTools.InstantiateZKCanvas(ZKApp.InstanceManager);
        Assert.Equal(stays, ZKDebugTools.zkCanvasInstance.Exists());
    }

    [Fact]
    public void Keys_of_the_build_are_only_said_to_be_there()
    {
        Settings.Set("AppsFlyerKey", "very secret");
        Assert.Equal("very secret", BuildConfig.Get().AppsFlyerKey);
        Assert.DoesNotContain("very secret", BuildConfig.Get().ToString());
        // A key that is set prints as (set) and an empty one stays empty, so the text tells
        // whether a key is there without giving it away.
        Assert.Contains("\"appsFlyerKey\": \"(set)\"", BuildConfig.Get().ToString());
        Assert.Contains("\"swrveAppKey\": \"\"", BuildConfig.Get().ToString());
        // Both the quoted value and the bare one after the equals sign are replaced. The 5 of
        // delay and the spacing stay as they were.
        Assert.Equal("""{ "sdk_key":"(set)", "delay": 5 } apiToken = (set)""", Secrets.Hide("""{ "sdk_key":"a1-b2", "delay": 5 } apiToken = xyz"""));
    }
}
