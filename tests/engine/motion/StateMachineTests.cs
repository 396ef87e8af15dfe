namespace Engine.Tests;

public class StateMachineTests
{
    readonly World world = new();
    readonly List<string> log = [];

    sealed class Note(List<string> log, string name) : StateBehaviour
    {
        public Action<StateMachine>? Entered { get; init; }

        protected override void OnEntered(StateMachine machine)
        {
            log.Add($"+{name}");
            Entered?.Invoke(machine);
        }

        protected override void OnLeft(StateMachine machine) => log.Add($"-{name}");
    }

    StateMachine Alive(params MachineState[] states)
    {
        var machine = new StateMachine(states);
        new SceneObject("machine") { machine }.Live();
        return machine;
    }

    string Frames(int count)
    {
        log.Clear();
        for (int i = 0; i < count; i++)
        {
            world.Frame(.1f);
            log.Add("|");
        }
        return string.Join(' ', log);
    }

    [Fact]
    public void OneChangeAFrameUsesUpItsTriggers()
    {
        var machine = Alive(
            new MachineState("Idle", new Note(log, "idle")).On(["destroy", "force"], "Destroy").On("swap", "Swap"),
            new MachineState("Swap", new Note(log, "swap")).On("destroy", "Destroy"),
            new MachineState("Destroy", new Note(log, "destroy")).On("swap", "Swap"));
        machine.Set("destroy");
        machine.Set("swap");
        machine.Set("swap");
        Assert.Equal("Swap", machine.After("none")?.Name);
        Assert.Equal("Destroy", machine.After("force")?.Name);
        Assert.Equal("+idle -idle +swap | -swap +destroy | |", Frames(3));
        machine.Set("swap");
        machine.Reset("swap");
        Assert.Equal("|", Frames(1));
    }

    [Fact]
    public void WhatIsToldDuringThePassCountsInTheNextFrame()
    {
        StateMachine? first = null, last = null;
        MachineState[] States(string name, Action<StateMachine>? entered = null) =>
        [
            new MachineState("A").On("go", "B"),
            new("B", new Note(log, name) { Entered = entered }),
        ];
        first = Alive(States("first"));
        Alive(States("middle", _ => { first.Set("go"); last!.Play("B"); })).Set("go");
        last = Alive(States("last"));
        Assert.Equal("+middle | +first +last |", Frames(2));
    }

    [Fact]
    public void PlayingTheCurrentStateDoesNothingAndATurnedOffObjectForgets()
    {
        var machine = Alive(new MachineState("A", new Note(log, "a")), new MachineState("B", new Note(log, "b")));
        machine.Play("B");
        Assert.Equal("+a -a +b |", Frames(1));
        machine.Play("B");
        Assert.Equal("|", Frames(1));
        machine.Object.Active = false;
        machine.Object.Active = true;
        Assert.Equal("+a |", Frames(1));
        Assert.Throws<ArgumentException>(() => machine.Play("C"));
        Assert.NotNull(machine.Behaviour<Note>());
    }

    [Fact]
    public void ConditionsClipsAndNumbersLeadOn()
    {
        var machine = Alive(
            new MachineState("Rest").When(m => m.IsOn("ready"), "Pop"),
            new MachineState("Pop") { Clip = new Clip("pop").Scale("", (0, 1f), (.2f, 2f)), Speed = .5f }.Then("Slide"),
            new MachineState("Slide") { Clip = new Clip("slide").Ease(Ease.Linear).Move("", (0, default), (5, new(5, 0, 0))), ClipFollows = "part" });
        machine.Set("ready", true);
        Assert.Equal((.4f, "Pop"), (machine.After("none")!.Length, machine.After("none")!.Name));
        Frames(4);
        Assert.Equal("Pop", machine.Current);
        Frames(2);
        Assert.Equal(("Slide", 2), (machine.Current, machine.Object.LocalScale.X));
        machine.Set("part", .4f);
        Frames(1);
        Assert.Equal(2, machine.Object.LocalPosition.X, 1e-4);
    }
}
