using System.Collections;
using Lunvik.DLC;
using Lunvik.House;
using Lunvik.Swrve;
using Match3Base;

namespace Lunvik.Home;

/// <summary>Where the game begins: its name, its friends, and Play.</summary>
sealed class HomeScreen : ZKMachinaLoadScene
{
    const float ComeSeconds = .36f, Later = .15f, Apart = .08f;

    public required SceneObject Content { get; init; }
    public required GardenCurtain Curtain { get; init; }
    public required SceneObject Logo { get; init; }
    public required SceneObject[] Friends { get; init; }
    public required Button Play { get; init; }
    public required SceneObject Settings { get; init; }
    public required SceneObject News { get; init; }

    public override void Initialize()
    {
        base.Initialize();
        // The land behind it isn't there yet.
        Content.Active = false;
        // At the start the splash lies over everything, and no curtain is needed.
        if (!Scenes.Find<Start.SplashScreen>().Exists()) LoadingAnimation = Curtain;
        Play.Clicked += StartGame;
        HomeServices.Offer();
    }

    /// <summary>Leads into the house where the player was last, if it's on this machine, and otherwise to the map.</summary>
    static void StartGame()
    {
        var house = GameStatus.Instance.PlayerSystem.GetLastHouseVisited();
        bool isHere = !string.IsNullOrEmpty(house) && GameServices.GetService<IDLCDependency>()!.AreHouseDLCDependenciesResolved(house);
        if (isHere) Flow.DispatchTrigger(ZKMachinaTriggers.House, new HouseSceneParams { HouseId = house });
        else Flow.DispatchTrigger(ZKMachinaTriggers.Map);
    }

    protected override IEnumerator OnLoadScene()
    {
        Content.Active = true;
        // The window would halt if the land were seen while it's still being drawn.
        if (LoadingAnimation.Exists()) yield return Wait.Until(static () => World.Current.IsSharp);
        Greet();
        yield return base.OnLoadScene();
    }

    protected override void OnEnabled()
    {
        ZKApp.ScreenSizeChangedEvent += Fit;
        Fit();
    }

    protected override void OnDisabled() => ZKApp.ScreenSizeChangedEvent -= Fit;

    /// <summary>Logo, Play and friends share the window's width; in an upright one they stand one above the other. In one that is nearly square Play stays beside the cottage.</summary>
    void Fit()
    {
        float high = (float)Screen.Height / Screen.Width;
        bool isUpright = high > 1.45f, isWide = high < .9f;
        float larger = isWide ? 1 : isUpright ? MathF.Min(1.7f, 1.3f * high) : 1.3f;
        if (isWide) Place(Logo, Anchor.UpperLeft, 33, -63, .93f * larger);
        else Place(Logo, Anchor.Top, 0, -63, .93f * larger);
        if (isUpright) Place(Play.Object, Anchor.Bottom, 0, 576 * larger, larger);
        else Place(Play.Object, Anchor.LowerLeft, isWide ? 330 : 120, 124, larger);
        Place(Settings, Anchor.UpperRight, -30, -14, larger);
        Place(News, Anchor.UpperRight, -24, -14 - 136 * larger, larger);
        Place(Friends[0], Anchor.LowerRight, -352 * larger, -2, larger);
        Place(Friends[1], Anchor.LowerRight, -10, -2, larger);
    }

    static void Place(SceneObject part, System.Numerics.Vector2 anchor, float x, float y, float size)
    {
        part.Hold(anchor, x, y);
        part.LocalScale = new(size);
    }

    void Greet()
    {
        var greeting = Sequence.Of();
        for (int i = 0; i < Friends.Length; i++)
            greeting.Insert(Later + i * Apart, Friends[i].Rect.SlideYTo(Friends[i].Rect.AnchoredPosition.Y, ComeSeconds).From(-520).Ease(Ease.OutBack));
        greeting.Unscaled().Play();
    }

    [Template("Screens/Home")]
    static SceneObject Build()
    {
        var basil = Kit.Somebody("basil", "basil-happy", 464);
        var hazel = Kit.Somebody("hazel", "happy", 512);
        var logo = Start.Logo.Make();
        var play = Kit.Button("home_play", width: 420, height: 196, letters: 110).Named("Play");
        var settings = Kit.IconButton("icons/gear").Named("Settings").With(_ => new ZKMachinaTriggerButton(ZKMachinaTriggers.Settings));
        var news = SwrveEventButton.Build();
        // Hazel and Basil stand outside the safe area: the window itself cuts them off.
        var content = new SceneObject("Content")
        {
            Rect.Filling(), basil, hazel,
            new SceneObject("Edges") { Rect.Filling(), new SafeArea(), logo, play, settings, news },
        };
        var curtain = GardenCurtain.Make();
        return new SceneObject("Home") { Rect.Filling(), content, curtain }.With(_ => new HomeScreen
        {
            UsesDefaultModal = false,
            Content = content,
            Curtain = curtain.Get<GardenCurtain>()!,
            Logo = logo,
            Friends = [hazel, basil],
            Play = play.Get<Button>()!,
            Settings = settings,
            News = news,
        });
    }
}
