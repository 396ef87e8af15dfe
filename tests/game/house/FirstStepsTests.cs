using System.Numerics;
using Lunvik.General.Collection;
using Lunvik.House;
using Lunvik.Persistence;
using Match3Base;
using Match3Base.Events;
using ZKQuorl;
using ZKQuorl.Flow;
using static Lunvik.House.OnboardingIntroSteps;
using static ZKQuorl.Flow.ZKMachinaStates;

namespace Game.Tests.House;

/// <summary>The whole game in the hands of somebody new, who touches only what they are shown.</summary>
public sealed class FirstStepsTests : IDisposable
{
    const int MostTouches = 50, LongestWay = 2000;
    const float Frame = 1 / 30f;

    readonly DirectoryInfo data = Directory.CreateTempSubdirectory();
    readonly HashSet<OnboardingIntroSteps> known = [];
    readonly World world;

    public FirstStepsTests()
    {
        world = new(new NoPlatform { Width = 320, Height = 180 }) { Data = data.FullName, WaitsForLoads = true };
        Random.Seed(4);
        Scenes.Load("Start");
        Rest();
    }

    public void Dispose()
    {
        world.Quit();
        foreach (var database in Scenes.All<ZKDatabase>(inactive: true)) database.Dispose();
        data.Delete(true);
    }

    static ZKMachinaStates State => ZKMachina.Instance.GetCurrentState();
    static OnboardingIntroSteps Step => GameStatus.Instance.OnboardingSystem.GetCurrentIntroStep();

    /// <summary>At each new step the game is closed once and opened again.</summary>
    [Fact]
    public void The_first_sofa_stands_however_often_the_game_was_closed_on_the_way()
    {
        List<string> way = [];
        Dictionary<(ZKMachinaStates, OnboardingIntroSteps), string[]> closed = [];
        while (Step < INTRO_HOUSE1_DONE || State != HOUSE || Lit("Play") is null)
        {
            way.Add($"{State} {Step}");
            if (way.Count > MostTouches) Assert.Fail($"no sofa after {string.Join(", ", way.TakeLast(12))}");
            // Whoever comes back to a screen finds the same buttons in the light.
            if (closed.Remove((State, Step), out var lit)) Assert.Equal(lit, AllLit);
            if (State != HOME && known.Add(Step))
            {
                closed[(State, Step)] = AllLit;
                ZKApp.LocalSave.Load(ZKApp.LocalSave.Save());
            }
            else GoOn();
            Rest();
        }
        var houses = GameStatus.Instance.ProgressionSystem.houseSystem;
        Assert.NotNull(houses.GetDecorationInSlot("1_livingroom_sofa"));
        Assert.True(houses.IsRoomPresented("1_livingroom"));
        Touch(Lit("Play")!);
        Rest();
        Assert.Equal(PRE_GAME, State);
    }

    /// <summary>The friends speak of the sets, but nobody has to come through them.</summary>
    [Fact]
    public void The_first_sofa_counts_when_it_was_bought_at_its_own_place()
    {
        var game = GameStatus.Instance;
        game.ProgressionSystem.match3System.SetMatch3Level(1);
        game.OnboardingSystem.OnComicFinish("1");
        game.OnboardingSystem.OnEnterHouse1();
        ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.House);
        Rest();
        Touch(Lit("Skip")!);
        Rest();
        world.Frame(Frame, [new(InputKind.KeyDown, Key: Key.Escape)]);
        Rest();
        Touch(Scenes.Find<SlotButton>()!.Motion.Sign);
        Rest();
        Touch(Scenes.Find<UIDecoration>()!.Object);
        Rest();
        Touch(Lit("Confirm")!);
        Rest();
        ZKApp.LocalSave.Load(ZKApp.LocalSave.Save());
        Rest();
        Assert.Equal(INTRO_HOUSE1_DONE, Step);
    }

    /// <summary>As with an old save on a new machine.</summary>
    [Fact]
    public void Who_has_won_all_levels_is_not_sent_to_the_next_one()
    {
        var levels = GameStatus.Instance.ProgressionSystem.match3System;
        while (levels.IsCurrentMatch3LevelAvailable()) levels.SetMatch3Level(levels.GetMatch3Level() + 10);
        for (int touches = 0; State != HOUSE || Lit("Map") is null; touches++)
        {
            if (touches > 20) Assert.Fail($"the way ends in {State} at {Step}");
            GoOn();
            Rest();
        }
    }

    /// <summary>What anybody would touch next.</summary>
    void GoOn()
    {
        if (State == MATCH3)
        {
            if (Step == INTRO_PRESENT_PREGAME_BUTTON) Win();
        }
        else if (State == INTRODUCTION) Touch(new Vector2(Screen.Width, Screen.Height) / 2);
        else if (Lit("Skip", "Confirm", "Collect", "Next", "Enter", "Ok") is { } onward) Touch(onward);
        else if (Scenes.Find<UIDecoration>() is { } thing) Touch(thing.Object);
        else if (Scenes.Find<UIDecorationSet>() is { } set) Touch(set.Object);
        else if (Lit("Sets", "Play") is { } shown) Touch(shown);
    }

    static void Win()
    {
        var match = MVCRoot.instance!.GetController<Match3Controller>()!;
        match.Match3GoalsController.SetAllGoalsStatusForWinOrLose(true);
        Match3Services.Instance.GetService<IEventManager>()!.DispatchEvent<Match3SwapEvent>();
        match.RecheckBoardStabilization();
    }

    /// <summary>The first of these buttons that a finger reaches.</summary>
    static SceneObject? Lit(params string[] names) =>
        names.SelectMany(static n => Scenes.All<Button>().Where(b => b.Object.Name.Replace("(Clone)", "") == n)).FirstOrDefault(static b => b.IsUsable && Input.At(Middle(b.Object))?.GetInParents<Button>() == b)?.Object;

    static string[] AllLit => [.. Scenes.All<Button>().Select(static b => b.Object.Name.Replace("(Clone)", "")).Distinct().Where(static n => Lit(n) is not null).Order()];

    static Vector2 Middle(SceneObject o) => o.GetInParents<Canvas>()!.ToScreen(Vector3.Transform(new(o.Rect.Area.Centre, 0), o.Matrix));

    void Touch(SceneObject thing) => Touch(Middle(thing));

    void Touch(Vector2 at)
    {
        world.Frame(Frame, [new(InputKind.Down, at)]);
        world.Frame(Frame, [new(InputKind.Up, at)]);
    }

    void Rest()
    {
        for (int frames = 0, still = 0; still < 24; frames++)
        {
            if (frames > LongestWay) Assert.Fail($"{State} hangs");
            world.Frame(Frame);
            still = ZKApp.IsInitialized && State is not (INIT or DLC_LOADER or START_BANNER or ALL_GOALS_COMPLETED or FEEDBACK) && ZKMachina.Instance.IsIdle ? still + 1 : 0;
        }
    }
}
