using System.Diagnostics;
using Local;
using Lunvik.Economy;
using Lunvik.Start;
using ZKQuorl.Ads;

namespace Career;

/// <summary>The game from one start to its end, without a window, on a clock that we move.</summary>
sealed class OpenGame
{
    const float Frame = 1 / 60f;
    const int MostFrames = 3000;
    static readonly TimeSpan longestStart = TimeSpan.FromMinutes(2);

    readonly Calendar calendar;
    readonly World world;

    public OpenGame(string data, Calendar calendar, Generator chance, IPlayerEvents listener)
    {
        this.calendar = calendar;
        world = new() { Data = data, Calendar = calendar, WaitsForLoads = true };
        OutsideServices.Store = new LocalStore(Directory.CreateDirectory(Path.Combine(data, "store")).FullName);
        OutsideServices.PlayerEvents = listener;
        Scenes.Load("Career");
        Start();
        Engine.Random.Seed(chance.Range(0, int.MaxValue));
        Pass(Frame);
    }

    /// <summary>The calendar stands still meanwhile: other threads take a little longer each time.</summary>
    void Start()
    {
        for (long start = Stopwatch.GetTimestamp(); !Scenes.IsLoaded("Career game"); Thread.Yield())
        {
            if (Stopwatch.GetElapsedTime(start) > longestStart) throw new InvalidOperationException("the game doesn't start");
            world.Frame(Frame);
        }
    }

    /// <summary>How long the last start took to know all that the player has.</summary>
    public static TimeSpan LoadTime { get; private set; }

    /// <summary>Lets so many seconds go by while the game runs.</summary>
    public void Pass(float seconds)
    {
        calendar.Advance(seconds);
        world.Frame(seconds);
    }

    public void Until(Func<bool> isSo, string what)
    {
        for (int i = 0; i < MostFrames; i++)
        {
            if (isSo()) return;
            Pass(Frame);
        }
        throw new InvalidOperationException($"waited in vain for {what}");
    }

    /// <summary>Buys something for money.</summary>
    public void Pay(ZKProduct product, IAPPurchaseCompleted answer)
    {
        bool isOver = false;
        ZKApp.Shop.BuyWithIAP(product, (success, reason) =>
        {
            answer(success, reason);
            isOver = true;
        });
        Until(static () => Scenes.Find<StoreSheet>().Exists(), "the store's question");
        Pass(1);
        Scenes.Find<StoreSheet>()!.Object.Below("Buy").Get<Button>()!.Click();
        Until(() => isOver, "the store");
    }

    /// <summary>As when a player closes the window.</summary>
    public void Close()
    {
        world.Focus(false);
        world.Pause(true);
        world.Quit();
        Drop();
    }

    /// <summary>As when the machine dies: nothing more is written.</summary>
    public void Drop()
    {
        foreach (var database in Scenes.All<ZKDatabase>(inactive: true)) database.Dispose();
    }

    [Scene("Career")]
    static IEnumerable<SceneObject> First() => [new("Start") { new Starter() }];

    [Scene("Career game")]
    static IEnumerable<SceneObject> Game() => [new("Game") { new Loader() }];

    sealed class Starter : Component
    {
        protected override void OnStarted() => ZKApp.Initialize(new()
        {
            GameFirstScene = "Career game",
            GameFixturesProvider = new FixtureMethods(),
            GameSaveManager = new LunvikGameInformation(),
            PlayerAudioConfigProvider = new LunvikAudioProvider(),
        });
    }

    sealed class Loader : Component
    {
        protected override void OnCreated()
        {
            long start = Stopwatch.GetTimestamp();
            AppController.LoadGame();
            LoadTime = Stopwatch.GetElapsedTime(start);
            GameServices.RegisterService<IAds>(new Films());
            var quests = new QuestManager(GameServices.GetService<IEventManager>()!);
            GameServices.RegisterService<IQuestManager>(quests);
            quests.Init();
        }
    }
}

/// <summary>Moves only when told.</summary>
sealed class Calendar : TimeProvider
{
    DateTimeOffset now = new(2026, 5, 4, 9, 0, 0, TimeSpan.Zero);

    public void Advance(double seconds) => now += TimeSpan.FromSeconds(seconds);
    public void SetTo(DateTimeOffset moment) => now = moment;

    public override DateTimeOffset GetUtcNow() => now;
    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;
}
