using System.Collections;

namespace Engine.Tests;

public class FrameTests
{
    readonly World world = new();
    readonly List<string> log = [];

    [Fact]
    public void APhaseFindsWhatTheOneBeforeLeft()
    {
        IEnumerator Steps()
        {
            log.Add("routine 0");
            yield return null;
            log.Add("routine 1");
            yield return Wait.EndOfFrame;
            log.Add("end of frame");
        }
        new SceneObject("a") { new Probe(log) }.Live();
        MainThread.Run(() => log.Add("queue"));
        world.Run(Steps());
        world.Frame(.02f);
        Assert.Equal("created enabled routine 0 started queue update routine 1 late end of frame", string.Join(' ', log));
    }

    [Fact]
    public void ARoutineBegunInAFrameGoesOnInTheNext()
    {
        IEnumerator Steps()
        {
            log.Add("begun " + Time.Frame);
            yield return null;
            log.Add("went on " + Time.Frame);
        }
        MainThread.Run(Steps());
        world.Frame(.02f);
        world.Frame(.02f);
        Assert.Equal(["begun 1", "went on 2"], log);
    }

    [Fact]
    public void AnErrorAnywhereLeavesTheRestRunning()
    {
        var errors = new List<LogLine>();
        Log.Written += errors.Add;
        try
        {
            IEnumerator Broken() { yield return null; throw new InvalidDataException("routine"); }
            new SceneObject("bad") { new Probe(log, "bad ") { On = _ => throw new InvalidDataException("hook") } }.Live();
            new SceneObject("good") { new Probe(log, "good ") }.Live();
            Scenes.Add("next", () => []);
            Scenes.Loaded += _ => throw new InvalidDataException("event");
            Scenes.Loaded += _ => log.Add("loaded");
            Scenes.LoadAdditive("next");
            MainThread.Run(() => throw new InvalidDataException("queue"));
            world.Run(Broken());
            world.Frame(.02f);
        }
        finally { Log.Written -= errors.Add; }
        Assert.Contains("good late", log);
        Assert.Contains("bad late", log);
        Assert.Contains("loaded", log);
        Assert.Equal(["event", "hook", "queue", "routine"], errors.Select(e => e.Error!.Message).Distinct().Order());
        Assert.Contains(errors, e => e.ToString().Contains("Probe on bad"));
    }

    [Fact]
    public void WhoStopsListeningLeavesTheNextInItsPlace()
    {
        var toggle = new Toggle();
        void Once(bool isOn)
        {
            log.Add("once");
            toggle.Changed -= Once;
        }
        toggle.Changed += Once;
        toggle.Changed += _ => log.Add("always");
        toggle.IsOn = true;
        toggle.IsOn = false;
        Assert.Equal(["once", "always", "always"], log);
    }

    [Fact]
    public void TimeIsCutBeforeItIsScaledAndOnlyForTheGame()
    {
        Time.Scale = 100;
        world.Frame(.5f);
        Assert.Equal((10f, .5f), (Time.Delta, Time.UnscaledDelta));
    }

    sealed class Destroying(Func<string?> board, List<string> log) : StateBehaviour
    {
        protected override void OnEntered(StateMachine machine) => log.Add($"destroys {board()} in {Time.Frame}");
    }

    [Fact]
    public void ASwapHandsItsMatchOnInTheFrameInWhichItEnds()
    {
        string? match = null;
        var fruit = new SceneObject("fruit").Live();
        var machine = new StateMachine(new MachineState("Swap").On("destroy", "Destroy"), new MachineState("Destroy", new Destroying(() => match, log)));
        new SceneObject("board") { machine }.Live();
        IEnumerator Move()
        {
            yield return fruit.MoveTo(new(1, 0, 0), .04f).OnComplete(() => log.Add($"arrives in {Time.Frame}")).Play();
            log.Add($"finds a match in {Time.Frame}");
            match = "three pears";
            machine.Set("destroy");
        }
        world.Frame(.02f);
        world.Run(Move());
        for (int i = 0; i < 3; i++) world.Frame(.02f);
        Assert.Equal(["arrives in 3", "finds a match in 3", "destroys three pears in 3"], log);
    }
}
