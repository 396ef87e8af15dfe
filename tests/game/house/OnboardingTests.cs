using Lunvik.Analytics;
using Lunvik.Core;
using Lunvik.House;
using ZKQuorl;
using ZKQuorl.Flow;
using static Lunvik.House.OnboardingIntroSteps;

namespace Game.Tests.House;

public sealed class OnboardingTests : IDisposable
{
    readonly Player player = new();
    readonly ZKMachinaMockImplementation screens = new();
    readonly GameAnalytics analytics = new();
    readonly List<OnboardingIntroSteps> steps = [];
    readonly List<string?> dialogues = [];
    OnboardingSystem intro = null!;
    bool isTold = true;

    public OnboardingTests()
    {
        analytics.Initialize(player.Reports, new GameAnalyticsParameterHub(), player.Events);
        player.Events.AddEventListener<OnboardingProgressEvent>(e => steps.Add(e.CurrentStep));
        player.Events.AddEventListener<OnboardingEvent>(e => { dialogues.Add(e.NarrativeId); e.IsTold = isTold; });
        Begin();
    }

    public void Dispose() => player.Dispose();

    void Begin(bool sets = true)
    {
        intro = new();
        intro.Init(player.Events, ZKPlayerPrefs.Instance, screens, analytics.OnboardingStarted(), analytics.OnboardingFinished(), sets);
    }

    void EndDialogue() => player.Events.DispatchEvent<EndDialogEvent>();

    void GoTo(OnboardingIntroSteps step)
    {
        ZKPlayerPrefs.Set("IntroStep", step.ToString());
        Begin();
    }

    [Fact]
    public void A_new_player_is_led_through_the_first_house_into_the_second()
    {
        int went = 0;
        Assert.False(intro.OnEnterHouse1());
        intro.OnComicFinish("1");
        Assert.True(intro.OnEnterHouse1() && intro.ShowHouseFirstAccess(() => went++));
        Assert.Equal((0, "INTRO_PRESENT_MIRRA"), (went, Assert.Single(dialogues)));
        EndDialogue();
        Assert.Equal((1, "playbutton"), (went, intro.GetCurrentHudSpotlightStep()));
        Assert.True(intro.ShowPregameButtonSpotlight(() => went++));
        screens.TriggerRegisteredStateListeners(ZKMachinaStates.PRE_GAME, StateCallback.OnWillEnter);
        screens.TriggerRegisteredStateListeners(ZKMachinaStates.MATCH3, StateCallback.OnWillEnter);
        intro.SetWonFirstLevel();

        Assert.True(intro.ShowHouseFirstDecorationEnabled());
        player.Events.DispatchEvent(new CatalogOpenRequestEvent());
        Assert.True(intro.ShowHouseFirstCatalogAccess());
        player.Events.DispatchEvent(new CatalogSelectSetEvent());
        player.Events.DispatchEvent(new DecorateSlotEvent());
        Assert.True(intro.ShowProgressionBar(() => went++));
        EndDialogue();
        intro.SetMapButtonCurrentStep();
        Assert.True(intro.ShowMapButtonSpotlight(null));
        screens.TriggerRegisteredStateListeners(ZKMachinaStates.MAP, StateCallback.OnWillEnter);
        Assert.True(intro.ShouldShowHouse2FirstAccess() && intro.OnEnterHouse2());

        Assert.Equal([INTRO_MAP_COMIC, INTRO_MAP_HOUSE_BUTTON_1, INTRO_PRESENT_MIRRA, INTRO_PRESENT_PREGAME_BUTTON, INTRO_PRESENT_DECORATION, INTRO_PRESENT_CATALOG,
            INTRO_PRESENT_SET_CATALOG_SELECT, INTRO_PRESENT_PROGRESSION_BAR, INTRO_HOUSE1_DONE, INTRO_MAP_BUTTON, INTRO_MAP_COMIC2, INTRO_MAP_HOUSE2_BUTTON_1, INTRO_DONE], steps);
        Assert.Equal(["INTRO_PRESENT_MIRRA", "INTRO_PRESENT_DECORATION_NEW", "INTRO_PRESENT_CATALOG_NEW", "INTRO_PRESENT_SET_CATALOG_SELECT", "INTRO_PRESENT_PROGRESSION_BAR"], dialogues);
        Assert.Equal(3, went);
        Begin();
        Assert.Equal(INTRO_DONE, intro.CurrentStep);
    }

    [Fact]
    public void A_closed_catalogue_brings_the_player_back_to_the_first_decoration()
    {
        GoTo(INTRO_PRESENT_DECORATION);
        intro.ShowHouseFirstDecorationEnabled();
        player.Events.DispatchEvent(new CatalogOpenRequestEvent());
        intro.ShowHouseFirstCatalogAccess();
        player.Events.DispatchEvent<CollectionCatalogCloseEvent>();
        Assert.Equal(INTRO_PRESENT_DECORATION, intro.CurrentStep);
        player.Events.DispatchEvent(new DecorateSlotEvent());
        Assert.Equal(INTRO_PRESENT_DECORATION, intro.CurrentStep);
    }

    [Fact]
    public void Nobody_waits_for_a_dialogue_that_does_not_come_or_was_left()
    {
        int went = 0;
        GoTo(INTRO_PRESENT_MIRRA);
        isTold = false;
        intro.ShowHouseFirstAccess(() => went++);
        Assert.Equal((1, INTRO_PRESENT_PREGAME_BUTTON), (went, intro.CurrentStep));

        GoTo(INTRO_PRESENT_MIRRA);
        isTold = true;
        intro.ShowHouseFirstAccess(() => went += 100);
        intro.ShowHouseFirstAccess(() => went++);
        screens.TriggerRegisteredStateListeners(ZKMachinaStates.DIALOG, StateCallback.OnExit);
        EndDialogue();
        Assert.Equal((2, INTRO_PRESENT_PREGAME_BUTTON), (went, intro.CurrentStep));
    }
}
