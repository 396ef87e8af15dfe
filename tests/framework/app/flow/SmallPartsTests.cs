/*
 * Exercises small pieces around the flow machine in a simulated world: screen tracking, restart,
 * trigger buttons, the mock flow, clip callbacks, touch locking and the web view. The tests that
 * need a real flow build a FlowStage from HomeAndRating, send triggers and then read its stack,
 * its flow or the log. The others place objects in a World and advance it frame by frame, since
 * much of the effect shows up only after frames have run. What callbacks report is collected in
 * log and compared as an ordered list.
 */
using ZKQuorl.Flow;
using static ZKQuorl.Flow.ZKMachinaStates;
using static ZKQuorl.Flow.ZKMachinaTriggers;

namespace ZKQuorl.Tests;

public class SmallPartsTests
{
    /// <summary>
    /// xUnit creates a new instance of the class for each test, so the list starts empty every
    /// time.
    /// </summary>
    readonly List<string> log = [];

    /// <summary>
    /// Builds new states on each read, so two stages share no state objects. Rating is reachable
    /// from HOME only, which is why the tests go Home first.
    /// </summary>
    static FlowState[] HomeAndRating =>
    [
        FlowStage.Init(Home, HOME),
        new() { Name = HOME, Layer = ZKMachinaLayer.Scene, Screen = "Test/Screen", To = { [Rating] = RATING } },
        new() { Name = RATING, Screen = "Test/Screen" },
    ];

    [Fact]
    public void TheTrackerKnowsWhatThePlayerSees()
    {
        void Note(LogLine line)
        {
            // The pattern matches when the marker splits the text into exactly two parts, so lines
            // without it are ignored. What follows the marker is kept, even if it is empty.
            if (line.Text.Split("SetScreen :: ") is [_, var screen]) log.Add(screen);
        }
        var stage = new FlowStage(HomeAndRating);
        Log.Written += Note;
        // Log.Written is static and would keep calling Note after this test, so the handler is
        // removed even when a step throws.
        try
        {
            ScreenTracker.AddPopup("Shop(Clone)");
            stage.Go(Home);
            stage.Go(Rating);
            stage.Back();
            ScreenTracker.RemovePopup("Shop(Clone)");
            ScreenTracker.RemovePopup(nameof(HOME));
        }
        finally { Log.Written -= Note; }
        // The popup that leaves last gives the scene its name back.
        Assert.Equal(["", "Shop", "HOME", "RATING", ""], log);
    }

    [Fact]
    public void AfterARestartTheOldFlowTouchesNothing()
    {
        var stage = new FlowStage(HomeAndRating);
        stage.Go(Home);
        stage.Flow.DispatchTrigger(Rating);
        // Taken while the old flow still exists, because the second machine must run on the same
        // configuration after the shutdown.
        var config = stage.Flow.Config;
        ZKApp.Shutdown();
        stage.World.Frame(.02f);
        Assert.False(stage.Flow.Exists());
        var next = new ZKMachina { Config = config };
        new SceneObject("flow") { next }.Live();
        // Ten frames give anything left over from the old flow time to act. The new machine must
        // still be the instance, idle in its initial state, with no back key action registered.
        for (int i = 0; i < 10; i++) stage.World.Frame(.02f);
        Assert.Same(next, ZKMachina.Instance);
        Assert.True(next.IsInInitState() && next.IsIdle);
        Assert.Equal(0, ZKBackKeyManager.Instance.Count);
    }

    [Fact]
    public void AButtonSendsItsTriggerUntilItGetsAnother()
    {
        var stage = new FlowStage(HomeAndRating);
        var (button, sender) = (new Button(), new ZKMachinaTriggerButton(Home));
        new SceneObject("button") { button, sender }.Live();
        button.Click();
        // Home has to be finished before Rating is sent, as Rating is a way out of HOME.
        stage.Rest();
        sender.SetTrigger(Rating);
        button.Click();
        // Another finger comes too late.
        sender.SetTrigger(BackKey);
        // BackKey is set and clicked before the stage has come to rest from Rating. Had it
        // counted, RATING would have left the stack; the expected "HOME RATING" shows that it did
        // not.
        button.Click();
        stage.Rest();
        Assert.Equal("HOME RATING", stage.Stack);
    }

    [Fact]
    public void TheMockCallsWhoListens()
    {
        // The result is discarded, so the world is created just for what its constructor sets up.
        _ = new World();
        var flow = new ZKMachinaMockImplementation();
        // Held in a variable because removal needs the same delegate again; a second lambda with
        // the same body would not be equal to it.
        StateChangeEvent second = _ => log.Add("second");
        flow.AddStateListener(HOUSE, StateCallback.OnEnter, screen => log.Add(screen is null ? "nothing" : "first"));
        flow.AddStateListener(HOUSE, StateCallback.OnEnter, second);
        flow.TriggerRegisteredStateListeners(HOUSE, StateCallback.OnEnter);
        flow.RemoveStateListener(HOUSE, StateCallback.OnEnter, second);
        flow.TriggerRegisteredStateListeners(HOUSE, StateCallback.OnEnter);
        // Nobody listens to MAP, so this call adds nothing. The log is "first", "second" from the
        // first call and "first" from the one after the removal; "nothing" would mean that a
        // listener was handed null.
        flow.TriggerRegisteredStateListeners(MAP, StateCallback.OnEnter);
        Assert.Equal(["first", "second", "first"], log);
    }

    [Fact]
    public void ClipsEndWhatTheyPlayOn()
    {
        var world = new World();
        var actions = new DefaultAnimActions();
        actions.OnAnimationEnded += () => log.Add("ended");
        // The clip calls methods by name at .1 and .2 seconds, and nameof keeps those names right
        // when the methods are renamed.
        var clips = new ClipPlayer(new Clip("away").Call(.1f, nameof(DefaultAnimActions.AnimationEnded)).Call(.2f, nameof(DefaultAnimActions.DestroyParent))) { First = "away" };
        var parent = new SceneObject("parent") { new SceneObject("child") { actions, clips } }.Live();
        for (int i = 0; i < 2; i++) world.Frame(.1f);
        Assert.True(actions.animationClipEnded);
        // The first two frames have set the flag; two more let the second call destroy the parent,
        // although actions and clips sit on its child.
        for (int i = 0; i < 2; i++) world.Frame(.1f);
        Assert.False(parent.Exists());
        Assert.Equal(["ended"], log);
    }

    [Fact]
    public void GraphicsLetTouchesThroughWhileTheyAreLocked()
    {
        _ = new World();
        var (kept, locked) = (new Image(), new Image());
        var (except, locker) = (new SceneObject("except") { kept }, new UITouchLocker());
        new SceneObject("all") { new SceneObject("other") { locked }, except, locker }.Live();
        locker.LockTouch(except);
        Assert.Equal((true, false), (kept.TakesTouches, locked.TakesTouches));
        // Destroying the locker without an unlock must give the touches back, or the graphics
        // outside "except" would stay dead.
        locker.Object.DestroyNow();
        Assert.True(locked.TakesTouches);
    }

    [Fact]
    public void APageTellsHowItLoadsAndWhenItIsClosed()
    {
        var world = new World();
        new SceneObject("canvas") { new Canvas(), Template.At("ZKWebView")!.Copy() }.Live();
        var view = Scenes.Find<WebViewWrapper>()!;
        view.OnUrlStarted += url => log.Add($"{url} starts");
        view.OnUrlLoaded += url => log.Add($"{url} is there");
        view.OnUrlError += url => log.Add($"{url} fails");
        view.OnWebViewClosed += () => log.Add("closed");
        view.LoadUrl("https://pricklepear.example");
        // An address that is refused reports just its error, without a start before it. The same
        // holds for the file address below.
        view.LoadUrl("nowhere");
        view.LoadUrl("file:///etc/hosts");
        view.closeButton.Click();
        world.Frame(.02f);
        Assert.False(view.Exists());
        Assert.Equal(["https://pricklepear.example starts", "https://pricklepear.example is there", "nowhere fails", "file:///etc/hosts fails", "closed"], log);
    }
}
