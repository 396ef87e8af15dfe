using ZKQuorl;

namespace Framework.Tests;

/// <summary>What the player set, what runs on the wall clock, and the steps that bring old data up to date.</summary>
public class StoredThingsTests : IDisposable
{
    sealed class Clock(DateTimeOffset now) : TimeProvider
    {
        public DateTimeOffset Now = now;
        public override DateTimeOffset GetUtcNow() => Now;
    }

    enum Look { Plain, Merry }

    sealed class Consent
    {
        [ZKSerializeName("given")] public bool IsGiven;
        [ZKSerializeIgnore] public int Asked = 7;
        public List<string> For { get; set; } = [];
    }

    readonly string folder = Directory.CreateTempSubdirectory("stored").FullName;
    readonly Clock time = new(new(2025, 5, 1, 12, 0, 0, 123, TimeSpan.Zero));

    public StoredThingsTests() => Restart();

    public void Dispose()
    {
        World.Current.Quit();
        Directory.Delete(folder, true);
    }

    void Restart()
    {
        if (File.Exists(Path.Combine(folder, "ZKDatabase.db"))) LibraryDatabase.Instance.Dispose();
        _ = new World { Data = folder, Calendar = time };
    }

    [Fact]
    public void Preferences_of_any_type_survive_a_restart()
    {
        ZKPlayerPrefs.Set("lives", 5);
        ZKPlayerPrefs.Set("lives", 4);
        ZKPlayerPrefs.Set("share", .1f + .2f);
        ZKPlayerPrefs.Set("when", time.Now.UtcDateTime);
        ZKPlayerPrefs.Set("look", Look.Merry);
        ZKPlayerPrefs.Set<string?>("name", null);
        ZKPlayerPrefs.Set("Name", "Zoë \"Z\" 🦔");
        Restart();

        Assert.Equal(4, ZKPlayerPrefs.Get("lives", 0));
        Assert.Equal(.1f + .2f, ZKPlayerPrefs.Get("share", 0f));
        Assert.Equal(time.Now.UtcDateTime, ZKPlayerPrefs.Get("when", DateTime.MinValue));
        Assert.Equal(Look.Merry, ZKPlayerPrefs.Get("look", Look.Plain));
        Assert.Null(ZKPlayerPrefs.Get<string?>("name", "nobody"));
        Assert.Equal("Zoë \"Z\" 🦔", ZKPlayerPrefs.Get("Name", ""));
        Assert.Equal(6, ZKPlayerPrefs.GetAllUserPrefs().Count);

        ZKPlayerPrefs.DeleteValue("lives");
        Assert.False(ZKPlayerPrefs.Instance.TryGet("lives", out int none));
        Assert.Equal((0, 9), (none, ZKPlayerPrefs.Get("lives", 9)));
    }

    [Fact]
    public void Objects_are_kept_as_their_members_say()
    {
        var store = ZKObjectSerializer.Instance;
        Assert.Empty(store.LoadAndDeserialize<Dictionary<string, int>>("nothing")!);
        store.SerializeAndSave("consent", new Consent { IsGiven = true, Asked = 3, For = ["ads"] });
        Restart();

        var read = store.LoadAndDeserialize<Consent>("consent")!;
        Assert.Equal((true, 7, "ads"), (read.IsGiven, read.Asked, read.For.Single()));
        Assert.Equal("""{"For":["ads"],"given":true}""", store.SerializeToJson(read));
        Assert.Throws<ArgumentNullException>(() => store.SerializeAndSave(null!, read));
    }

    [Fact]
    public void What_cannot_be_read_counts_as_missing_and_is_kept()
    {
        using var log = new Listener();
        ZKPlayerPrefs.Set("lives", "a newer version's idea of lives");
        LibraryDatabase.Instance.InsertData(new ZKObjectToDisk { id = "consent", data = """{"given":["yes"]}""" });
        Restart();
        Assert.Equal(5, ZKPlayerPrefs.Get("lives", 5));
        Assert.False(ZKObjectSerializer.Instance.LoadAndDeserialize<Consent>("consent")!.IsGiven);
        Assert.True(log.Heard("lives can't be read") && log.Heard("consent can't be read"));
        ZKPlayerPrefs.Set("lives", 3);
        Assert.Equal((3, "a newer version's idea of lives"), (ZKPlayerPrefs.Get("lives", 0), ZKPlayerPrefs.Get("lives.unreadable", "")));
        Assert.Equal("""{"given":["yes"]}""", LibraryDatabase.Instance.LoadById<ZKObjectToDisk>("consent.unreadable")!.data);
    }

    [Theory]
    [InlineData(30, 70, 30, .3)]
    [InlineData(100, 100, 0, 1)]
    [InlineData(250, 50, 50, 2.5)]
    public void A_clock_goes_on_while_the_game_is_closed(double later, double left, double elapsed, double progress)
    {
        ZKRealWorldClocks.Create().SetClock("lives", 100);
        time.Now += TimeSpan.FromSeconds(later);
        Restart();

        var clock = ZKRealWorldClocks.Create().GetClock("lives")!;
        Assert.Equal(left, clock.RemainingCycleTimeInSeconds, 1e-6);
        Assert.Equal(elapsed, clock.ElapsedCycleTimeInSeconds, 1e-6);
        Assert.Equal(progress, clock.Progress, 1e-6);
        Assert.Equal(100 - later, clock.RemainingTime.TotalSeconds, 1e-6);
    }

    [Fact]
    public void Clocks_that_a_restored_save_brought_stay()
    {
        var clocks = ZKRealWorldClocks.Create();
        clocks.SetClock("offer", 100);
        ZKObjectSerializer.Instance.SerializeAndSave("_ZKRealWorldClocks", new Dictionary<string, ZKClockInfo>());

        clocks.Initialize();
        clocks.Shutdown();
        Assert.Null(ZKRealWorldClocks.Create().GetClock("offer"));
    }

    sealed class Steps(int target, Action<int> run) : IFixturesProvider
    {
        public int TargetVersion => target;
        public Dictionary<int, Action> GetFixturesByVersion() => Enumerable.Range(1, 5).ToDictionary(v => v, v => (Action)(() => run(v)));
    }

    [Fact]
    public void Data_is_brought_up_to_date_step_by_step()
    {
        List<int> ran = [];
        bool broken = true;
        void Run(int version)
        {
            if (version == 4 && broken) throw new IOException();
            ran.Add(version);
        }
        bool Start(int target) => FixtureManagerFactory.Create(new Steps(target, Run)).RunFixtures();
        int Version() => ZKPlayerPrefs.Get("GameFixVersion", -1);

        // A new installation has nothing to bring up to date.
        Assert.True(Start(2));
        Assert.Equal((0, 2), (ran.Count, Version()));

        Assert.False(Start(5));
        Assert.Equal(3, Version());
        broken = false;
        Assert.True(Start(5));
        Assert.Equal([3, 4, 5], ran);

        Assert.True(Start(3));
        Assert.Equal(5, Version());
        Assert.Throws<InvalidOperationException>(() => Start(6));
    }
}
