using System.Numerics;
using Lunvik.Core;
using Lunvik.HUD;
using ZKQuorl;
using ZKQuorl.Flow;
using ZKQuorl.Services;
using ZKQuorl.Tests;
using static ZKQuorl.Flow.ZKMachinaStates;
using To = ZKQuorl.Flow.ZKMachinaTriggers;

namespace Game.Tests.Core;

/// <summary>The elements round the screens: which show where, how they come and go, and what stands in the light.</summary>
public sealed class DisplayTests
{
    readonly FlowStage stage = new(
        FlowStage.Init(To.House, HOUSE),
        new() { Name = HOUSE, Layer = ZKMachinaLayer.Scene, Screen = "Test/Screen", To = { [To.OpenCatalog] = CATALOG, [To.Settings] = SETTINGS, [To.Dialog] = DIALOG } },
        new() { Name = CATALOG, Screen = "Test/Screen", To = { [To.Feedback] = FEEDBACK } },
        new() { Name = FEEDBACK, Screen = "Test/Screen", To = { [To.House] = HOUSE } },
        new() { Name = DIALOG, Screen = "Test/Screen" },
        new() { Name = SETTINGS, Screen = "Test/Screen" });
    readonly ZKEventManager events = new();
    readonly RemoteValues remote = new();
    readonly HUDGroup money = Group("SC"), both = new(), play = Group("Pregame");

    public DisplayTests()
    {
        GameServices.RegisterService<IEventManager>(events);
        GameServices.RegisterService<IRemoteConfig>(remote);
        both.HudElements.AddRange([.. money.HudElements, Element("Exp")]);
    }

    static HUDElementConfig Element(string id) => new() { Id = id, Element = Template.At("Test/Element")! };
    static HUDGroup Group(string id) => new() { HudElements = { Element(id) } };

    [Template("Test/Element")]
    static SceneObject Build() => Kit.Box("Element", 100, 50, Kit.Button("ok")).OnDisplay(Anchor.UpperLeft, 30, -20, new(0, 200));

    GameHUD Open()
    {
        var display = new GameHUD
        {
            defaultHudState = HOUSE,
            HudStateConfig = new()
            {
                HudStates =
                {
                    new() { state = HOUSE, hudGroup = { money, both, play } },
                    new() { state = CATALOG, hudGroup = { money }, InFront = true },
                    new() { state = FEEDBACK, LeadsOn = true },
                    new() { state = DIALOG },
                },
            },
            HudSpotlightConfig = new() { HudStates = { new() { identifier = "playbutton", hudGroup = play } } },
            HudSpotlightFadePrefab = Template.At("HUD/Dark"),
        };
        new SceneObject("HUD") { display }.Live();
        stage.Go(To.House);
        Wait(1);
        return display;
    }

    void Wait(float seconds)
    {
        for (float passed = 0; passed < seconds; passed += .02f) stage.World.Frame(.02f);
    }

    static HUDElement At(string id) => HUDController.Instance.GetHUDElementById(id)!;
    static string Shown => string.Join(' ', new[] { "SC", "Exp", "Pregame" }.Where(id => At(id) is { IsShown: true, Object.ActiveInTree: true }));

    [Fact]
    public void Each_screen_shows_its_own_elements_also_after_a_quick_there_and_back()
    {
        Open();
        Assert.Equal("SC Exp Pregame", Shown);
        Assert.Equal(new Vector2(30, -20), At("SC").Object.Rect.AnchoredPosition);
        stage.Go(To.OpenCatalog);
        Wait(1);
        Assert.Equal("SC", Shown);
        Assert.Same(stage.Flow.GetStateCanvas(CATALOG), At("SC").Object.Rect.Canvas);
        stage.Go(To.Feedback);
        stage.Go(To.House);
        Wait(1);
        Assert.Equal("SC Exp Pregame", Shown);
        Assert.Equal(new Vector2(30, -20), At("SC").Object.Rect.AnchoredPosition);
        // Nobody said what this one shows.
        stage.Go(To.Settings);
        Assert.Equal("SC Exp Pregame", Shown);
    }

    [Theory]
    [InlineData("planned")]
    [InlineData("wanted at once")]
    [InlineData("known when the story is over")]
    public void A_screen_that_is_only_passed_shows_nothing_of_its_own(string next)
    {
        Open();
        stage.Go(To.OpenCatalog);
        stage.Go(To.Feedback);
        bool came = false;
        At("SC").OnShowRequest += () => came = true;
        if (next is "planned") stage.Flow.ScheduleTrigger(HOUSE, To.Dialog);
        if (next is "known when the story is over") stage.Flow.AddStateListener(FEEDBACK, StateCallback.OnExit, _ => stage.Flow.ScheduleTrigger(HOUSE, To.Dialog));
        stage.Flow.DispatchTrigger(To.House);
        if (next is "wanted at once") stage.Flow.DispatchTrigger(To.Dialog);
        Wait(1);
        Assert.Equal((DIALOG, false), (stage.Flow.GetCurrentState(), came));
        stage.Back();
        Wait(1);
        Assert.Equal("SC Exp Pregame", Shown);
    }

    [Fact]
    public void A_scene_without_a_display_shows_none()
    {
        Scenes.Add("Bare", static () => [new("Bare")]);
        Open();
        Scenes.Load("Bare");
        Wait(1);
        Assert.Equal("", Shown);
    }

    [Fact]
    public void The_spotlight_darkens_all_others_and_ends_with_the_next_screen()
    {
        Open();
        events.DispatchEvent(new HUDSpotlightEvent { identifier = "playbutton", apply = true });
        Wait(1);
        var dark = Scenes.Find<HUDSpotlightBehaviour>()!;
        Assert.Equal(("Pregame", true), (string.Join(' ', new[] { "SC", "Exp", "Pregame" }.Where(id => At(id).Object.Place > dark.Object.Place)), dark.IsShown));
        stage.Go(To.OpenCatalog);
        Wait(1);
        Assert.False(dark.IsShown);
        events.DispatchEvent(new HUDSpotlightEvent { identifier = "playbutton" });
        Assert.False(dark.IsShown);
        stage.Go(To.Feedback);
        stage.Go(To.House);
        Wait(1);
        Assert.False(dark.IsShown);
        // Wanted again while it still leaves, it stays.
        dark.Show(Ease.Linear, .2f);
        Wait(.5f);
        dark.Hide(Ease.Linear, .2f);
        Wait(.1f);
        dark.Show(Ease.Linear, .2f);
        Wait(1);
        Assert.True(dark.IsShown);
    }

    [Fact]
    public void An_element_can_be_left_out_from_outside_until_it_is_wanted_again()
    {
        money.HudElements[0] = new HUDElementRemoteConfig { Id = "SC", Element = Template.At("Test/Element")!, RemoteConfig = "Parts", PropertyName = "Money" };
        remote.Values["Parts"] = """{ "ModularFeatureToggle": { "Money": false } }""";
        HUDController.Instance.InitializeGroup(money);
        Assert.Null(HUDController.Instance.GetHUDElementById("SC"));
        var nothing = new DeactivatableHudButton("SC");
        nothing.Activate();
        nothing.Show();
        remote.Values["Parts"] = "{}";
        HUDController.Instance.InitializeGroup(money);
        Assert.NotNull(HUDController.Instance.GetHUDElementById("SC"));
    }

    [Fact]
    public void A_button_comes_only_while_it_has_something_to_offer()
    {
        Open();
        int clicks = 0;
        var offer = new DeactivatableHudButton("Pregame");
        offer.SetOnClickAction(() => clicks++);
        stage.Go(To.OpenCatalog);
        stage.Go(To.Feedback);
        stage.Go(To.House);
        Assert.Equal("SC Exp", Shown);
        offer.Activate();
        offer.Show();
        Wait(.5f);
        Assert.Equal("SC Exp Pregame", Shown);
        At("Pregame").Object.GetInChildren<Button>()!.Click();
        offer.Dispose();
        At("Pregame").Object.GetInChildren<Button>()!.Click();
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void Behind_a_notch_an_element_goes_further_away()
    {
        Screen.FakeInsets = new(0, 90, 0, 0);
        HUDController.Instance.InitializeGroup(Group("Later"));
        Open();
        stage.Go(To.OpenCatalog);
        float away = 180 + 90 / At("SC").Object.Rect.Canvas!.Scale;
        Assert.Equal(away, At("SC").HiddenPosition.Y, 2);
        // This one has never been shown, and must be out of sight, too.
        Assert.Equal(away, At("Later").Object.Rect.AnchoredPosition.Y, 2);
    }
}
