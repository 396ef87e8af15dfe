using Lunvik.Core;
using Lunvik.House;
using ZKQuorl;
using ZKQuorl.Flow;
using ZKQuorl.Tests;
using static ZKQuorl.Flow.ZKMachinaStates;

namespace Game.Tests.Story;

public class FilmTests
{
    readonly FlowStage stage = new(
        FlowStage.Init(ZKMachinaTriggers.House, HOUSE),
        new() { Name = HOUSE, Layer = ZKMachinaLayer.Scene, Screen = "Test/Screen", To = { [ZKMachinaTriggers.Cinematic] = CINEMATIC } },
        new() { Name = CINEMATIC, Screen = "Screens/Cinematic", HasSpecialBackKey = true, ShouldReturnToPreviousState = true, To = { [ZKMachinaTriggers.House] = HOUSE } });
    readonly ZKEventManager events = new();
    readonly List<string> seen = [];

    public FilmTests()
    {
        stage.World.WaitsForLoads = true;
        GameServices.RegisterService<IEventManager>(events);
        GameServices.RegisterService<IBGMManager>(new BGMManager());
        new SceneObject("Pivot") { new SceneObject("Eye") { new Camera(), new PivotCamera() } }.Live();
        events.AddEventListener<ShowEquippedDecorationsEvent>(e => seen.Add(e.shouldHideDecorations ? "empty" : "furnished"));
        events.AddEventListener<CinematicNarrativeEvent>(e =>
        {
            seen.Add(e.NarrativeSceneName);
            e.IsTold = true;
        });
        events.AddEventListener<OnCinematicExitEvent>(_ =>
        {
            seen.Add("over");
            stage.Flow.DispatchTrigger(ZKMachinaTriggers.House);
        });
        stage.Go(ZKMachinaTriggers.House);
        stage.Go(ZKMachinaTriggers.Cinematic, new TimelineScreenParams { BundleName = "house1-cinematic", SceneName = "House1Cinematic", ZkMachinaState = CINEMATIC });
    }

    void Pass(int seconds)
    {
        for (int i = 0; i < seconds * 20; i++) stage.World.Frame(.05f);
    }

    [Fact]
    public void The_house_is_seen_as_it_was_and_as_it_is_and_the_film_halts_for_a_dialogue()
    {
        Pass(30);
        Assert.Equal(["empty", "furnished", "House1Film"], seen);
        events.DispatchEvent<EndDialogEvent>();
        Pass(15);
        Assert.Equal(("over", "HOUSE", false), (seen[^1], stage.Stack, Scenes.IsLoaded("House1Cinematic")));
    }

    [Fact]
    public void A_tap_shows_the_way_out()
    {
        var skip = Scenes.Find<SkipButton>(inactive: true)!;
        events.DispatchEvent<FullScreenTouchEvent>();
        Assert.False(skip.Object.Active, "the house is still changing");
        Pass(4);
        events.DispatchEvent<FullScreenTouchEvent>();
        Assert.True(skip.Object.Active);
        skip.Get<Button>()!.Click();
        Pass(3);
        Assert.Equal(("empty over", "HOUSE"), (string.Join(" ", seen), stage.Stack));
    }
}
