/*
 * Builds a ZKMachina from a given list of states and drives it frame by frame, so that tests can
 * compare what its screens did as one string. The states need one made by Init, which holds the
 * way out of INIT. Go and Back act on the flow and then call Rest, which runs frames until the
 * flow is idle, returns the log gathered so far and empties it. The three templates create the
 * same TestScreen and differ in how long its motions take.
 */
using System.Collections;
using ZKQuorl.Flow;

namespace ZKQuorl.Tests;

/// <summary>A flow over a few screens that write down what happens to them.</summary>
sealed class FlowStage
{
    public readonly World World = new();
    public readonly ZKMachina Flow;
    public readonly List<string> Log = [];

    /// <summary>
    /// The template methods are static and know no stage, so the constructor points this at the
    /// list of the newest stage. Screens made later write there, which is why a test works with one
    /// stage at a time.
    /// </summary>
    static List<string> log = [];

    public FlowStage(params FlowState[] states)
    {
        log = Log;
        Flow = new ZKMachina { Config = new() { ZKMachinaFlowController = new() { States = [.. states] }, ZKMachinaCanvas = Template.At("ZKMachina/Canvas"), ZKMachinaModal = Template.At("ZKMachina/Modal"), ZKMachinaLockScreenPrefab = Template.At("defaultLockScreen") } };
        new SceneObject("flow") { Flow }.Live();
        World.Frame(.02f);
    }

    public static FlowState Init(ZKMachinaTriggers trigger, ZKMachinaStates to) =>
        new() { Name = ZKMachinaStates.INIT, To = { [trigger] = to } };

    /// <summary>Lets the flow come to rest and tells what happened.</summary>
    public string Rest()
    {
        // A frame runs before the first look at IsIdle, so a trigger that has just been dispatched
        // gets its chance to start. The limit of 500 frames is ten seconds of game time.
        int frames = 0;
        do
        {
            World.Frame(.02f);
            if (++frames > 500) throw new TimeoutException($"the flow doesn't come to rest in {Flow.GetCurrentState()}: {string.Join(' ', Log)}");
        }
        while (!Flow.IsIdle);
        var told = string.Join(' ', Log);
        Log.Clear();
        return told;
    }

    public string Go(ZKMachinaTriggers trigger, Asset? parameters = null)
    {
        Flow.DispatchTrigger(trigger, parameters);
        return Rest();
    }

    /// <summary>
    /// Takes the way of a real key press through the action on top of ZKBackKeyManager, unlike
    /// Go(BackKey), which dispatches the trigger directly.
    /// </summary>
    public string Back()
    {
        ZKBackKeyManager.Instance.HandleBackKey();
        return Rest();
    }

    /// <summary>
    /// StateStack enumerates from the top, so it is reversed to read from the bottom up: a popup
    /// over a house gives "HOUSE SURVEY".
    /// </summary>
    public string Stack => string.Join(' ', Flow.StateStack.Reverse().Select(s => s.Name));
    public int BackActions => ZKBackKeyManager.Instance.Count;
    /// <summary>
    /// Throws unless the state is on the stack exactly once.
    /// </summary>
    public TestScreen Screen(ZKMachinaStates state) => (TestScreen)Flow.StateStack.Single(s => s.GetStateEnum() == state).Screen!;

    [Template("Test/Screen")]
    static SceneObject Plain() => new("Screen") { new TestScreen { Log = log } };

    [Template("Test/Slow")]
    static SceneObject Slow() => new("Slow") { new TestScreen { Log = log, Frames = 5 } };

    [Template("Test/Broken")]
    static SceneObject Broken() => new("Broken") { new TestScreen { Log = log, Frames = -1 } };
}

sealed class TestScreen : ZKMachinaScreenBase
{
    public required List<string> Log { get; init; }
    /// <summary>
    /// 0 means no motion at all, a positive number that many frames, and a negative one a motion
    /// that throws.
    /// </summary>
    public int Frames { get; init; }

    protected override void OnCreated()
    {
        base.OnCreated();
        OnShow += () => Log.Add($"{ScreenName} shown");
        OnHide += () => Log.Add($"{ScreenName} hidden");
        OnFocus += () => Log.Add($"{ScreenName} focused");
        OnLoseFocus += () => Log.Add($"{ScreenName} covered");
    }

    protected override IEnumerator? ShowAnimation()
    {
        base.ShowAnimation();
        return Frames == 0 ? null : Take();
    }

    protected override IEnumerator? HideAnimation()
    {
        base.HideAnimation();
        return Frames == 0 ? null : Take();
    }

    IEnumerator Take()
    {
        // This is an iterator, so the exception comes at its first step, while the flow is running
        // the motion, and not when ShowAnimation or HideAnimation is called.
        if (Frames < 0) throw new InvalidDataException("a broken motion");
        for (int i = 0; i < Frames; i++) yield return null;
    }

    protected override void OnDestroyed() => Log.Add($"{ScreenName} gone");
}
