/*
 * Boots the application inside a World and checks progress values, the game callback, logged
 * errors and saved data. A test registers a scene "First" whose component calls ZKApp.Initialize
 * with the test object itself as provider of fixtures, saves and audio settings. Start then runs
 * frames until the game scene "Start-up test" is loaded. The constructor hooks progress and errors
 * to events, so both lists fill while frames run and are read afterwards. Loading "First" again is
 * how a test makes a second start.
 */
using System.Reflection;
using ZKQuorl;
using ZKQuorl.Services;

namespace Framework.Tests;

public sealed class StartUpTests : IDisposable, IGameSaveManager, IPlayerAudioConfigProvider, IFixturesProvider
{
    readonly World world = new() { WaitsForLoads = true };
    readonly List<float> progress = [];
    readonly List<string> errors = [];
    /// <summary>
    /// Raised by the callback that First hands to Initialize, so it counts finished starts: 1 after
    /// the first, 2 after a restart.
    /// </summary>
    int gameCallbacks;

    public StartUpTests()
    {
        ZKApp.InitializationProgressEvent += progress.Add;
        Log.Written += Note;
    }

    public void Dispose()
    {
        Log.Written -= Note;
        world.Quit();
    }

    /// <summary>The pools name templates of projects that aren't here.</summary>
    void Note(LogLine line)
    {
        if (line.Level == LogLevel.Error && !line.Text.Contains("there is no Template")) errors.Add(line.ToString());
    }

    public int TargetVersion => 1;
    /// <summary>
    /// When set, GetFixturesByVersion throws in place of returning its one empty fixture for
    /// version 1, the version that TargetVersion names.
    /// </summary>
    bool refuses;
    public Dictionary<int, Action> GetFixturesByVersion() => refuses ? throw new IOException("the disk is full") : new() { [1] = () => { } };
    public Promise<CloudSaveConflictResult> ResolveSaveConflict(ISaveFileHeader local, ISaveFileHeader remote) => new();
    public ICollection<string> GetFilesPathsToSave() => [];
    public string GetGameInformation() => "";
    public bool IsSoundFXEnabled => true;
    public bool IsMusicEnabled => true;

    /// <summary>What the game's first scene does.</summary>
    sealed class First(StartUpTests test) : Component
    {
        /// <summary>
        /// Runs when the component starts. The scene factory makes a new First at every load, so
        /// loading "First" again calls Initialize again.
        /// </summary>
        protected override void OnStarted() => ZKApp.Initialize(
            new() { GameFixturesProvider = test, GameSaveManager = test, PlayerAudioConfigProvider = test, GameFirstScene = "Start-up test" },
            Template.At("Loading/Test"), () => test.gameCallbacks++);
    }

    [Scene("Start-up test")] static IEnumerable<SceneObject> Game() => [new("game")];

    /// <summary>
    /// Waits for the game scene, then gives whatever follows the load one more frame before a test
    /// looks at the results.
    /// </summary>
    void Start()
    {
        world.Until(() => Scenes.IsLoaded("Start-up test"), .02f);
        world.Frame(.02f);
    }

    [Fact]
    public void The_application_starts_behind_its_splash_and_again_with_a_loaded_save()
    {
        Scenes.Add("First", () => [new SceneObject("first") { new First(this) }]);
        Scenes.Load("First");
        Start();
        // Six fixed values come first, then 17 equal parts of .7, from .2 + .7/17 = .241 up to .9,
        // and then 1: 24 values in all. Another start-up step changes the 17.
        float[] expected = [0, .05f, .1f, .15f, .2f, .2f, .. Enumerable.Range(1, 17).Select(k => .2f + .7f * k / 17), 1];
        Assert.Equal(expected, progress.Select(p => MathF.Round(p, 5)), (a, b) => MathF.Abs(a - b) < 1e-4f);
        Assert.Equal((1, true), (gameCallbacks, ZKApp.IsInitialized));
        var (credits, created) = (ZKApp.Credits, ZKPlayerPrefs.Get("zk_creation_date", default(DateTime)));
        Assert.Equal(Time.Now.Date, created);

        progress.Clear();
        ZKPlayerPrefs.Set("coins", 5);
        var slot = ZKApp.LocalSave.Save();
        ZKPlayerPrefs.Set("coins", 9);
        // The saved slot holds 5 coins, the live value is 9 and time stands still, so 5 coins and
        // a scale of 1 at the end can come from nothing but the restored save and the new start.
        Time.Scale = 0;
        ZKApp.LocalSave.Load(slot);
        Scenes.Load("First");
        // The game scene of the first start may still be loaded here, and Start would then return
        // at once. This frame lets the change to "First" begin.
        world.Frame(.02f);
        Start();
        Assert.Equal(expected.Length, progress.Count);
        Assert.Equal(2, gameCallbacks);
        Assert.Same(credits, ZKApp.Credits);
        Assert.Equal((5, 1), (ZKPlayerPrefs.Get("coins", 0), Time.Scale));
        Assert.Equal([], errors);

        // The rejection is made before the second Initialize but logged after it, because an
        // unhandled promise is reported later and not at the moment it is rejected. The frame
        // gives that report time to arrive.
        Promise.Rejected(new InvalidDataException("nobody"));
        ZKApp.Initialize(new());
        world.Frame(.02f);
        Assert.Collection(errors,
            e => Assert.Contains("[ZKApp] Already initialized. Should not initialize again!", e),
            e => Assert.Contains("[ZKApp] Unhandled promise exception:", e));
    }

    [Fact]
    public void A_restart_in_the_middle_of_a_start_leaves_one_of_them()
    {
        Scenes.Add("First", () => [new SceneObject("first") { new First(this) }]);
        Scenes.Load("First");
        ZKApp.InitializationProgressEvent += _ =>
        {
            // The constructor subscribed progress.Add first, so the count already includes the
            // value being reported. The eighth is .2 + 1.4/17 = .282, in the middle of the 17
            // steps. The list isn't cleared here, so the count passes 8 once and the restart
            // happens once.
            if (progress.Count != 8) return;
            ZKApp.Shutdown();
            Scenes.Load("First");
        };
        Start();
        // One more second of frames, in which an abandoned start that was still running would
        // reach its end and raise the counts to 2.
        for (int i = 0; i < 50; i++) world.Frame(.02f);
        Assert.Equal((1, 1), (gameCallbacks, progress.Count(p => p == 1)));
        Assert.True(Scenes.IsLoaded("Start-up test"));
    }

    /// <summary>A service of which every call fails at once.</summary>
    public class Failing : DispatchProxy
    {
        /// <summary>
        /// Throws in the call itself instead of handing back a rejected promise, so callers meet
        /// the failure at the place where they call.
        /// </summary>
        protected override object Invoke(MethodInfo? call, object?[]? arguments) => throw new NotSupportedException(call!.Name);
    }

    [Fact]
    public void No_service_outside_keeps_the_game_from_starting()
    {
        // Reflection takes in properties added later without a change here. Their types have to be
        // interfaces, since DispatchProxy can create nothing else. CloudCheck keeps its value.
        var services = typeof(OutsideServices).GetProperties().Where(s => s.Name != nameof(OutsideServices.CloudCheck)).ToList();
        foreach (var service in services) service.SetValue(null, DispatchProxy.Create(service.PropertyType, typeof(Failing)));
        try
        {
            Scenes.Add("First", () => [new SceneObject("first") { new First(this) }]);
            Scenes.Load("First");
            Start();
            Assert.True(ZKApp.IsInitialized);
        }
        finally { services.ForEach(s => s.SetValue(null, null)); }
    }

    [Fact]
    public void Who_cannot_start_says_so_and_ends()
    {
        refuses = true;
        Scenes.Add("First", () => [new SceneObject("first") { new First(this) }]);
        Scenes.Load("First");
        // The game scene never comes in this case, so the wait is for the world to leave and not
        // for Start's condition.
        world.Until(() => world.IsLeaving, .02f);
        Assert.Contains("the disk is full", ((NoPlatform)world.Platform).Told);
        // The message has to name the data folder as well as the reason.
        Assert.Contains(world.Data, ((NoPlatform)world.Platform).Told);
    }

    [Fact]
    public void What_a_restored_save_brings_is_not_overwritten_by_what_the_modules_still_knew()
    {
        Scenes.Add("First", () => [new SceneObject("first") { new First(this) }]);
        Scenes.Load("First");
        Start();
        ZKApp.Credits.SetCredits("SC", 12, "test");
        ZKApp.Clocks.SetClock("lives", 100);
        var slot = ZKApp.LocalSave.Save();
        // From here on the modules hold 99 credits and no clock, while the slot holds 12 and the
        // clock.
        ZKApp.Credits.SetCredits("SC", 99, "test");
        ZKApp.Clocks.RemoveClock("lives");

        ZKApp.LocalSave.Load(slot);
        world.Frame(.02f);
        Scenes.Load("First");
        world.Frame(.02f);
        Start();
        // Had the modules carried their old values through the restart, this would write 99
        // credits and the missing clock over the restored data, so the checks come after it.
        ZKApp.ForcePersist();
        Assert.Equal(12, ZKApp.Credits.GetCreditValue("SC"));
        Assert.NotNull(ZKApp.Clocks.GetClock("lives"));
        Assert.NotNull(ZKRealWorldClocks.Create().GetClock("lives"));
        Assert.Equal([], errors);
    }
}
