/*
 * Tests the screens that run inside the flow: configured popups, their sounds, banners, scene
 * loading, screenshots and animator parts. Stage builds a graph with a house, a map that loads a
 * scene, and two popups, and the caller chooses the template behind DIALOG. Rest from FlowStage
 * waits until the flow is idle, while Run lets a given time pass, which is how a test looks into
 * the middle of a motion or waits for something that happens by itself. The last test needs no
 * flow and steps a World directly.
 */
using System.Collections;
using ZKQuorl.Flow;
using ZKQuorl.Services;
using static ZKQuorl.Flow.ZKMachinaStates;
using static ZKQuorl.Flow.ZKMachinaTriggers;

namespace ZKQuorl.Tests;

public class ScreenTests
{
    static FlowStage Stage(string popup) => new(
        FlowStage.Init(House, HOUSE),
        new() { Name = HOUSE, Layer = ZKMachinaLayer.Scene, Screen = "Test/Screen", To = { [Dialog] = DIALOG, [Rating] = RATING, [Map] = MAP } },
        new() { Name = MAP, Layer = ZKMachinaLayer.Scene, Screen = "Test/Load", ScreenParams = new ZKMachinaLoadSceneParams { SceneName = "Test/Garden", MinimumLoadTime = .1f }, To = { [Rating] = RATING } },
        new() { Name = DIALOG, Screen = popup, To = { [Rating] = RATING } },
        new() { Name = RATING, Screen = "Test/Screen", Stackable = true, To = { [Map] = MAP } });

    static void Run(FlowStage stage, float seconds)
    {
        // Runs for the time given whether or not the flow is idle; .1 is about five frames.
        for (float t = 0; t < seconds; t += .02f) stage.World.Frame(.02f);
    }

    /// <summary>
    /// The popup starts at alpha .2 and 500 above its place, ends at alpha 1 and 0, and shrinks to
    /// half its size when it goes. The checks below rest on these numbers.
    /// </summary>
    static readonly TweenPopupConfig motion = new()
    {
        InDuration = .5f, OutDuration = .2f,
        UseAlpha = true, StartAlpha = .2f, AlphaDelay = .1f, AlphaInEase = Ease.Linear,
        UseTranslation = true, BeforeShowPosition = new(0, 500, 0), AfterShowPosition = new(0, -500, 0),
        UseScale = true, EndScale = .5f,
    };

    /// <summary>
    /// Not depending on the time scale is what lets this popup move while Time.Scale is 0.
    /// </summary>
    [Template("Test/Popup")]
    static SceneObject Popup() => new("Popup") { new Rect(), new CanvasGroup(), new TweenPopupBase { config = motion, IsTimeScaleDependent = false } };

    [Template("Test/Banner")]
    static SceneObject Banner() => new("Banner") { new ZKMachinaPopupBase(), new BannerBase() };

    [Template("Test/Load")]
    static SceneObject Load() => new("Load") { new ZKMachinaLoadScene() };

    [Scene("Test/Garden")]
    static IEnumerable<SceneObject> Garden() => [new("Pear")];

    [Fact]
    public void APopupMovesAsConfiguredAlsoWhileTheGameStandsStill()
    {
        var stage = Stage("Test/Popup");
        stage.Go(House);
        Time.Scale = 0;
        stage.Flow.DispatchTrigger(Dialog);
        // .06 seconds is less than the alpha delay of .1, so alpha is still .2, and the position
        // has hardly left 500.
        Run(stage, .06f);
        var popup = Scenes.Find<TweenPopupBase>()!;
        Assert.Equal((.2f, 500), (popup.Get<CanvasGroup>()!.Alpha, popup.Object.Rect.AnchoredPosition.Y), new Near());
        stage.Rest();
        Assert.Equal((1, 0), (popup.Get<CanvasGroup>()!.Alpha, popup.Object.Rect.AnchoredPosition.Y), new Near());
        stage.Go(Rating);
        Assert.False(popup.Object.Active);
        // Covered by RATING, the popup has played its way out and stands at EndScale. Coming back
        // has to undo that, or it would stay at half size.
        Assert.Equal(.5f, popup.Object.LocalScale.X);
        stage.Back();
        Assert.Equal(1, popup.Object.LocalScale.X);
    }

    sealed class Near : IEqualityComparer<(float A, float B)>
    {
        /// <summary>
        /// Alpha runs from 0 to 1 and the position over hundreds of units, so each has its own
        /// tolerance: .05 and 50.
        /// </summary>
        public bool Equals((float A, float B) x, (float A, float B) y) => MathF.Abs(x.A - y.A) < .05f && MathF.Abs(x.B - y.B) < 50;
        /// <summary>
        /// Pairs that count as equal need the same hash, and with a tolerance no hash but a
        /// constant one can promise that.
        /// </summary>
        public int GetHashCode((float A, float B) pair) => 0;
    }

    [Template("Test/KitPopup")]
    static SceneObject KitPopup() => Kit.Popup("Title").With(_ => new TweenPopupBase());

    [Fact]
    public void APopupIsHeardWhenItComesAndGoesButNotWhenItIsCovered()
    {
        var stage = Stage("Test/KitPopup");
        var audio = new ZKAudio();
        audio.Initialize();
        // Set before the popup opens, so that its sounds are played by the instance asked below.
        ZKApp.Audio = audio;
        stage.Go(House);
        stage.Go(Dialog);
        Assert.Equal((true, false), Heard());
        stage.Go(Rating);
        stage.Back();
        Assert.Equal((false, false), Heard());
        stage.Back();
        Assert.Equal((false, true), Heard());

        (bool In, bool Out) Heard()
        {
            // Asks first and then lets two seconds pass, so that a sound heard now has ended
            // before the next question.
            var heard = (audio.IsSoundPlaying("sfx_interface_popup_in"), audio.IsSoundPlaying("sfx_interface_popup_out"));
            Run(stage, 2);
            return heard;
        }
    }

    [Fact]
    public void ADestroyedPopupDoesntHoldTheFlowUp()
    {
        var stage = Stage("Test/Popup");
        stage.Go(House);
        stage.Flow.DispatchTrigger(Dialog);
        Run(stage, .1f);
        // .1 seconds into a motion of .5, so the flow is still waiting for this popup. It must
        // finish the change without it, and DIALOG stays on the stack until Back takes it off.
        Scenes.Find<TweenPopupBase>()!.Object.Destroy();
        stage.Rest();
        Assert.Equal("HOUSE DIALOG", stage.Stack);
        stage.Back();
        Assert.Equal("HOUSE", stage.Stack);
    }

    [Fact]
    public void ABannerClosesItselfAndNothingElse()
    {
        var stage = Stage("Test/Banner");
        stage.Go(House);
        stage.Go(Dialog);
        Run(stage, .5f);
        Assert.Equal("HOUSE DIALOG", stage.Stack);
        // Open after half a second and gone after 1.2, so the banner's own time ends somewhere
        // between.
        Run(stage, .7f);
        Assert.Equal("HOUSE", stage.Stack);

        // Closed early, it leaves the next popup alone; covered, it waits for its return.
        stage.Go(Dialog);
        stage.Back();
        stage.Go(Rating);
        Run(stage, 2);
        Assert.Equal("HOUSE RATING", stage.Stack);
        stage.Back();
        stage.Go(Dialog);
        stage.Go(Rating);
        Run(stage, 2);
        Assert.Equal("HOUSE DIALOG RATING", stage.Stack);
        stage.Back();
        // The banner's time ran out while it was covered, so a fifth of a second after its return
        // is enough for it to close.
        Run(stage, .2f);
        Assert.Equal("HOUSE", stage.Stack);
    }

    [Fact]
    public void ASceneIsThereWhenItsScreenIsAndLoadsAgainWhenAsked()
    {
        var stage = Stage("Test/Popup");
        int loaded = 0;
        bool locked = false;
        // Notes at the moment of loading whether a TouchArea exists, since the lock is gone again
        // by the time Go returns.
        Scenes.Loaded += _ => (loaded, locked) = (loaded + 1, Scenes.Find<TouchArea>() is not null);
        stage.Go(House);
        stage.Flow.AddStateListener(MAP, StateCallback.OnEnter, _ => Assert.Equal("Test/Garden", Scenes.Active.Name));
        stage.Go(Map);
        stage.Go(Rating);
        stage.Back();
        // Coming back from RATING to MAP doesn't load the scene a second time, so the count stays
        // at 1.
        Assert.Equal((1, true, "MAP"), (loaded, locked, stage.Stack));
        stage.Go(Rating);
        // MAP is already open beneath RATING and its scene is loaded, so it takes Reload to load
        // it again. The flag is cleared once it has been used, and a later return with the same
        // parameters wouldn't repeat the load.
        var again = new ZKMachinaLoadSceneParams { SceneName = "Test/Garden", MinimumLoadTime = 0, Reload = true };
        stage.Go(Map, again);
        Assert.Equal((2, false, "MAP"), (loaded, again.Reload, stage.Stack));
    }

    [Fact]
    public void ARestartInTheMiddleOfASceneChangeLeavesNoSceneWaiting()
    {
        var stage = Stage("Test/Popup");
        stage.Go(House);
        stage.Flow.DispatchTrigger(Map);
        // Shorter than the minimum load time of .1, so the shutdown comes while the scene change
        // is still under way.
        Run(stage, .06f);
        Assert.False(stage.World.IsIdle);
        ZKApp.Shutdown();
        Run(stage, .3f);
        Assert.True(stage.World.IsIdle);
        Assert.False(Scenes.IsLoaded("Test/Garden"));
    }

    [Fact]
    public void PicturesAreTakenWithoutLeavingTheState()
    {
        var stage = Stage("Test/Popup");
        stage.Go(House);
        bool finished = false;
        stage.Flow.OnScreenshotFinish += () => finished = true;
        int languages = 2;
        // The second argument is asked before each round and counts down: 2 and 1 let a round
        // begin, 0 ends it. The folder is named after the countdown, so the rounds write to shots1
        // and shots0.
        stage.Flow.TakeScreenshots(new() { WaitAnimationSeconds = .1f, Screenshots = [new(DIALOG), new(RATING)] }, () => languages-- > 0, null, () => $"shots{languages}");
        Run(stage, 2);
        Assert.True(finished);
        Assert.Equal((1, "HOUSE"), (Time.Scale, stage.Stack));
        Assert.All(["shots1/DIALOG_none.png", "shots0/RATING_none.png"], f => Assert.True(File.Exists(Path.Combine(stage.World.Data, f)), f));
    }

    [Fact]
    public void AnAnimatedPartLastsAsLongAsWhatItsTriggerLeadsTo()
    {
        var world = new World();
        var part = new ZKMachinaAnimatorAnimation { ShowTriggerName = "in", HideTriggerName = "out" };
        var o = new SceneObject("part")
        {
            new StateMachine(
                new MachineState("Away") { Clip = new Clip("away").For(5) }.On("in", "There"),
                new MachineState("There") { Clip = new Clip("there").For(.2f) }.On("out", "Leaving"),
                new MachineState("Leaving") { Clip = new Clip("leaving").For(.1f) }),
            part,
        }.Live();
        // Brings the machine into "Away", whose clip of five seconds would show up in the counts
        // if the part waited for the wrong state.
        world.Frame(.1f);
        // Counts the frames of .1 seconds until the routine ends: "There" lasts .2 and takes two,
        // "Leaving" lasts .1 and takes one.
        int Frames(IEnumerator steps)
        {
            var routine = world.Run(steps);
            int frames = 0;
            for (; routine.IsRunning; frames++) world.Frame(.1f);
            return frames;
        }
        Assert.Equal(2, Frames(part.ShowAnimation()));
        Assert.Equal(1, Frames(part.HideAnimation()));
        // After the way out the object itself is destroyed, not just hidden.
        Assert.False(o.Exists());
    }
}
