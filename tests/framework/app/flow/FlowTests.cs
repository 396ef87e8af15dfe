/*
 * Checks the rules of the flow between screens: the order of callbacks, the stack, back key
 * actions, waiting triggers and recovery from exceptions. Most tests take the shared graph from
 * Stage, open its first screen with Go(Home) and compare the text that Go, Back or Rest returns,
 * or the stack and the number of back actions. Where a rule needs other ways between the states,
 * the test builds its own FlowStage. Rest empties the log, so a compared text covers just the last
 * step.
 */
using ZKQuorl.Flow;
using static ZKQuorl.Flow.ZKMachinaStates;
using static ZKQuorl.Flow.ZKMachinaTriggers;

namespace ZKQuorl.Tests;

public class FlowTests
{
    /// <summary>Home and house are scenes, the others popups.</summary>
    static FlowStage Stage() => new(
        FlowStage.Init(Home, HOME),
        new() { Name = HOME, Layer = ZKMachinaLayer.Scene, Screen = "Test/Screen", To = { [House] = HOUSE, [Survey] = SURVEY } },
        new() { Name = HOUSE, Layer = ZKMachinaLayer.Scene, Screen = "Test/Screen", CanScheduleMultipleTriggers = true, To = { [Home] = HOME, [Survey] = SURVEY, [Dialog] = DIALOG, [Rating] = RATING } },
        new() { Name = SURVEY, Screen = "Test/Slow", To = { [Languages] = LANGUAGES, [Dialog] = DIALOG, [Survey] = SURVEY, [House] = HOUSE, [Rating] = RATING } },
        new() { Name = LANGUAGES, Layer = ZKMachinaLayer.OverlayPopup, Screen = "Test/Screen", Stackable = true, To = { [Rating] = RATING, [Survey] = SURVEY } },
        new() { Name = RATING, Screen = "Test/Screen", Stackable = true, KeepPreviousStateVisibleOnStack = true, To = { [Survey] = SURVEY, [Dialog] = DIALOG } },
        new() { Name = DIALOG, Screen = "Test/Broken" });

    /// <summary>It says what to write beside each new name.</summary>
    [Fact]
    public void IdentifiersAreTheHashesOfTheirNames()
    {
        // Each character is added to 31 times the value so far, and int overflow wraps around:
        // "AB" gives 65 * 31 + 66 = 2081.
        static int Hash(string name) => name.Aggregate(0, (h, c) => unchecked(h * 31 + c));
        static IEnumerable<string> Wrong<T>() where T : struct, Enum =>
            from name in Enum.GetNames<T>() where Hash(name) != Convert.ToInt32(Enum.Parse<T>(name)) select $"{name} = {Hash(name)},";
        string wrong = string.Join('\n', Wrong<ZKMachinaStates>().Concat(Wrong<ZKMachinaTriggers>()));
        Assert.True(wrong == "", wrong);
        // The counts have to be raised with each new name. The literal value of DLCLoader would
        // still catch a change made to the hash and the enums together.
        Assert.Equal((53, 57, -1723700050), (Enum.GetValues<ZKMachinaStates>().Length, Enum.GetValues<ZKMachinaTriggers>().Length, (int)DLCLoader));
    }

    [Fact]
    public void AChangeTellsEverybodyInOneOrder()
    {
        var stage = Stage();
        var (flow, log) = (stage.Flow, stage.Log);
        // HOME opens before the listeners are added, so its own arrival isn't in the texts below.
        stage.Go(Home);
        foreach (var state in new[] { HOME, HOUSE, SURVEY })
            foreach (var kind in Enum.GetValues<StateCallback>())
                flow.AddStateListener(state, kind, _ => log.Add($"{state}.{kind}"));
        flow.OnStartSwitch += (from, to) => log.Add($"{from}->{to}");
        flow.OnFinishSwitch += (from, to) => log.Add($"{from}=>{to}");
        flow.OnLock += () => log.Add("lock");
        flow.OnUnlock += () => log.Add("unlock");

        // "->" marks the start of a change and "=>" its end. The old scene is destroyed after the
        // unlock, when the change is already reported as finished.
        Assert.Equal("HOME->HOUSE lock HOME.OnWillExit HOME hidden HOUSE.OnWillEnter HOUSE shown HOME.OnExit HOUSE.OnEnter unlock HOME=>HOUSE HOME gone", stage.Go(House));
        // A popup over a scene sends the scene to the back: it is covered, not hidden, and stays
        // alive on the stack.
        Assert.Equal("HOUSE->SURVEY lock HOUSE.OnWillSendToBack HOUSE covered SURVEY.OnWillEnter SURVEY shown HOUSE.OnSendToBack SURVEY.OnEnter unlock HOUSE=>SURVEY", stage.Go(Survey));
        // On the way back the scene gets OnWillReturnToFront and OnReturnToFront instead of the
        // enter callbacks, because it was never left.
        Assert.Equal("SURVEY->HOUSE lock SURVEY.OnWillExit SURVEY hidden HOUSE.OnWillReturnToFront HOUSE focused SURVEY.OnExit HOUSE.OnReturnToFront unlock SURVEY=>HOUSE SURVEY gone", stage.Back());
    }

    [Fact]
    public void TheBackKeyHasOneActionForEachOpenState()
    {
        var stage = Stage();
        // Names in the stack and back actions must match in number. "HOUSE SURVEY" splits into two
        // names and so asks for two actions.
        void Expect(string stack)
        {
            Assert.Equal(stack, stage.Stack);
            Assert.Equal(stack.Split(' ').Length, stage.BackActions);
        }
        stage.Go(Home);
        stage.Go(House);
        Expect("HOUSE");
        // HOUSE is the lowest state, so the key changes nothing, and its action has to be there
        // again afterwards.
        stage.Back();
        Expect("HOUSE");
        stage.Go(Survey);
        stage.Go(Languages);
        stage.Go(Rating);
        Expect("HOUSE SURVEY LANGUAGES RATING");
        stage.Back();
        stage.Back();
        Expect("HOUSE SURVEY");
        // DIALOG isn't stackable, so it takes the place of the popup SURVEY, while LANGUAGES and
        // RATING above went on top. The scene below stays.
        stage.Go(Dialog);
        Expect("HOUSE DIALOG");
        // DIALOG lists no way for BackKey, yet the trigger returns to the state below. The action
        // that the key itself would have used up must go as well.
        stage.Go(BackKey);
        Expect("HOUSE");
        stage.Back();
        stage.Go(Home);
        Expect("HOME");
    }

    /// <summary>They all do the same, and the key never comes down to them.</summary>
    [Fact]
    public void AWayOfItsOwnForTheKeyLeavesTheActionsOfAllItEnds()
    {
        var stage = new FlowStage(
            FlowStage.Init(House, HOUSE),
            new() { Name = HOUSE, Layer = ZKMachinaLayer.Scene, Screen = "Test/Screen", To = { [Survey] = SURVEY } },
            new() { Name = SURVEY, Screen = "Test/Screen", To = { [BackKey] = HOME, [Home] = HOME } },
            new() { Name = HOME, Layer = ZKMachinaLayer.Scene, Screen = "Test/Screen", To = { [House] = HOUSE } });
        // Works from INIT as well as from HOME, since both have a way to HOUSE, so it can run
        // twice on the same stage.
        int After(Func<string> leave)
        {
            stage.Go(House);
            stage.Go(Survey);
            leave();
            Assert.Equal("HOME", stage.Stack);
            return stage.BackActions;
        }
        // The tuple is evaluated from left to right. Leaving by Home clears up and leaves the one
        // action of HOME. Leaving by the key leaves those of HOUSE and SURVEY below it, which
        // makes three.
        Assert.Equal((1, 3), (After(() => stage.Go(Home)), After(stage.Back)));
    }

    [Theory]
    [InlineData(TransitionTypes.OutIn, "HOME leaves HOME hidden HOUSE comes HOUSE shown HOME gone")]
    [InlineData(TransitionTypes.InOut, "HOUSE comes HOUSE shown HOME leaves HOME hidden HOME gone")]
    // Nobody waits for the old one, which may be gone before it has moved out.
    [InlineData(TransitionTypes.Cross, "HOME leaves HOUSE comes HOUSE shown HOME gone")]
    public void AWaySaysWhoMovesFirst(TransitionTypes type, string order)
    {
        // HOME needs five frames to hide and HOUSE none to show. With Cross, HOUSE is therefore
        // ready first and HOME is destroyed before it can report "hidden".
        var stage = new FlowStage(
            FlowStage.Init(Home, HOME),
            new() { Name = HOME, Layer = ZKMachinaLayer.Scene, Screen = "Test/Slow", To = { [House] = HOUSE }, Ways = { [HOUSE] = type } },
            new() { Name = HOUSE, Layer = ZKMachinaLayer.Scene, Screen = "Test/Screen", To = { [Home] = HOME } });
        stage.Go(Home);
        // Added after HOME has opened. "leaves" and "comes" are written at the OnWill callbacks,
        // while "hidden" and "shown" come from the screens, so the text shows which side began
        // first.
        stage.Flow.AddStateListener(HOME, StateCallback.OnWillExit, _ => stage.Log.Add("HOME leaves"));
        stage.Flow.AddStateListener(HOUSE, StateCallback.OnWillEnter, _ => stage.Log.Add("HOUSE comes"));
        Assert.Equal(order, stage.Go(House));
        stage.Go(Home);
        Assert.Equal(("HOME", 1), (stage.Stack, stage.BackActions));
    }

    [Fact]
    public void AStateThatReturnsLeavesNothingAboveIt()
    {
        var stage = Stage();
        stage.Go(Home);
        stage.Go(Survey);
        var settings = stage.Screen(SURVEY);
        stage.Go(Languages);
        stage.Go(Rating);
        var news = new ZKMachinaLoadSceneParams();
        // SURVEY is already on the stack, so the flow goes back down to it and closes LANGUAGES
        // and RATING. The screen object stays the same and receives the new parameters.
        stage.Go(Survey, news);
        Assert.Equal(("HOME SURVEY", 2), (stage.Stack, stage.BackActions));
        Assert.Same(settings, stage.Screen(SURVEY));
        Assert.Same(news, settings.ScreenParams);
        Assert.True(settings.Object.ActiveInTree);
        stage.Back();
        Assert.Equal(("HOME", HOME), (stage.Stack, stage.Flow.GetCurrentState()));
    }

    [Fact]
    public void AStateCanGiveWayToItself()
    {
        var stage = Stage();
        stage.Go(Home);
        stage.Go(Survey);
        // SURVEY is on top here and has a way to itself, so it gets a new screen and the old one
        // is destroyed, unlike a return to a SURVEY further down.
        Assert.Equal("SURVEY hidden SURVEY shown SURVEY gone", stage.Go(Survey));
        Assert.Equal(("HOME SURVEY", 2), (stage.Stack, stage.BackActions));
        Assert.True(stage.Screen(SURVEY).IsShowing);
    }

    [Fact]
    public void TriggersWaitForTheEndOfAChangeAndForTheirState()
    {
        var stage = Stage();
        stage.Flow.DispatchTrigger(Home);
        stage.Flow.DispatchTrigger(House);
        // All three are dispatched before any frame runs. Home and House are taken one after the
        // other. HOUSE has no way for Languages, so that one is dropped.
        stage.Flow.DispatchTrigger(Languages);
        Assert.Equal("HOME shown HOME hidden HOUSE shown HOME gone", stage.Rest());

        stage.Go(Home);
        stage.Flow.ScheduleTrigger(HOUSE, Survey);
        stage.Flow.ScheduleTrigger(HOUSE, Rating);
        // The first two wait until HOUSE is on top. Survey opens at once, and Rating opens when
        // SURVEY is closed again. Languages leads nowhere from HOUSE and opens nothing.
        stage.Flow.ScheduleTrigger(HOUSE, Languages);
        stage.Go(House);
        Assert.Equal("HOUSE SURVEY", stage.Stack);
        stage.Back();
        Assert.Equal("HOUSE RATING", stage.Stack);
        stage.Back();
        // HOUSE is already on top, so a scheduled trigger is taken without waiting for another
        // arrival.
        stage.Flow.ScheduleTrigger(HOUSE, Rating);
        stage.Rest();
        Assert.Equal("HOUSE RATING", stage.Stack);
        stage.Back();
        // Both at once: the second would come too late for the house, and waits for it.
        stage.Flow.ScheduleTrigger(HOUSE, Survey);
        stage.Flow.ScheduleTrigger(HOUSE, Rating);
        stage.Rest();
        Assert.Equal("HOUSE SURVEY", stage.Stack);
        stage.Back();
        Assert.Equal("HOUSE RATING", stage.Stack);
        stage.Back();
        // What leads nowhere doesn't keep it waiting.
        stage.Flow.DispatchTrigger(Match3HideBanner);
        stage.Flow.ScheduleTrigger(HOUSE, Survey);
        stage.Rest();
        Assert.Equal("HOUSE SURVEY", stage.Stack);
    }

    [Fact]
    public void BrokenMotionsAndListenersDontStopTheFlow()
    {
        var stage = Stage();
        stage.Go(Home);
        stage.Go(House);
        // Three failures meet in one change: this listener, the one on OnStartSwitch, and the
        // motion of DIALOG, which throws on showing and again on hiding.
        stage.Flow.AddStateListener(DIALOG, StateCallback.OnEnter, _ => throw new InvalidDataException("a broken listener"));
        stage.Flow.OnStartSwitch += (_, _) => throw new InvalidDataException("another one");
        stage.Go(Dialog);
        Assert.Equal("HOUSE DIALOG", stage.Stack);
        stage.Back();
        // A change locks touches, so an exception on the way must not keep it from unlocking.
        Assert.False(ZKTouchLocker.isLocked);
        Assert.Equal(HOUSE, stage.Flow.GetCurrentState());
    }

    [Fact]
    public void AFlowFromBeforeARestartOpensNothing()
    {
        var stage = Stage();
        stage.Go(Home);
        ZKApp.Shutdown();
        stage.World.Frame(.02f);
        // The test still holds the old flow after the shutdown. Inactive screens are searched too,
        // so one that was created but not yet shown would also be found.
        stage.Flow.DispatchTrigger(Survey);
        for (int i = 0; i < 5; i++) stage.World.Frame(.02f);
        Assert.Empty(Scenes.All<ZKMachinaScreenBase>(inactive: true));
    }

    [Fact]
    public void ACoveredPopupComesBackInSightOnItsOwnLayer()
    {
        var stage = Stage();
        stage.Go(Home);
        stage.Go(Survey);
        var settings = stage.Screen(SURVEY).Object;
        // The modal has to be the sibling directly before the popup, so that it lies between the
        // popup and what is beneath.
        Assert.Equal("Modal(Clone)", settings.Parent!.Children[settings.Place - 1].Name);
        stage.Go(Languages);
        // LANGUAGES is on the overlay layer, and the whole layer of the popup is switched off, not
        // the popup alone.
        Assert.False(settings.Parent.Active);
        stage.Back();
        Assert.True(settings.ActiveInTree);
        // RATING shares the popup layer and keeps the state beneath it visible. Its coming and
        // going must not leave SURVEY on another layer or without its modal.
        stage.Go(Rating);
        stage.Back();
        Assert.Equal("CanvasLayer_Popup", settings.Parent.Name);
        Assert.Equal("Modal(Clone)", settings.Parent.Children[settings.Place - 1].Name);
    }

    [Fact]
    public void ListenersCanBeTakenAwayByTheirTag()
    {
        var stage = Stage();
        stage.Flow.AddStateListener(HOME, StateCallback.OnEnter, _ => stage.Log.Add("mine"), "me");
        stage.Flow.AddStateListener(HOME, StateCallback.OnEnter, _ => stage.Log.Add("yours"));
        // Takes away what was added for HOME with this tag. The listener added without one stays,
        // and so "yours" is still written.
        stage.Flow.RemoveAllListeners(HOME, "me");
        Assert.Equal("HOME shown yours", stage.Go(Home));
        // An unknown kind is refused when it is added, so the mistake shows at the caller.
        Assert.Throws<ArgumentOutOfRangeException>(() => stage.Flow.AddStateListener(HOME, (StateCallback)8, _ => { }));
    }

    [Fact]
    public void MakersCanGoWhereNoWayLeads()
    {
        var stage = Stage();
        stage.Go(Home);
        stage.Flow.ForceStageDebugOnly(DIALOG);
        stage.Rest();
        // HOME has no way to DIALOG. The jump works where the build has debug tools and is ignored
        // elsewhere, so the expected stack depends on the build. The Back that follows ends at
        // HOME in both cases.
        Assert.Equal(BuildConfig.Get().DebugTools ? "HOME DIALOG" : "HOME", stage.Stack);
        stage.Back();
        Assert.Equal("HOME", stage.Stack);
    }
}
