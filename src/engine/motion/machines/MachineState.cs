namespace Engine;

/// <summary>A state of a <see cref="StateMachine"/>: what plays in it, who is told, and where it can lead.</summary>
public sealed class MachineState(string name, params StateBehaviour[] behaviours)
{
    internal readonly record struct Way(string[] Triggers, Func<StateMachine, bool>? When, bool AfterClip, string To);

    internal readonly List<Way> Ways = [];

    public string Name { get; } = name;
    public IReadOnlyList<StateBehaviour> Behaviours { get; } = behaviours;

    public Clip? Clip { get; init; }
    public float Speed { get; init; } = 1;
    /// <summary>A number of the machine, from 0 to 1, that says how much of the clip is over. Time doesn't count then.</summary>
    public string? ClipFollows { get; init; }

    /// <summary>Seconds of its clip.</summary>
    public float Length => Clip is null || Speed == 0 ? 0 : Clip.Duration / Speed;

    // The ways are tried in the order they were written.

    /// <summary>Leads on when this trigger is set.</summary>
    public MachineState On(string trigger, string to) => Add(new([trigger], null, false, to));
    /// <summary>Leads on when all these triggers are set.</summary>
    public MachineState On(string[] triggers, string to) => Add(new(triggers, null, false, to));
    public MachineState When(Func<StateMachine, bool> condition, string to) => Add(new([], condition, false, to));
    /// <summary>Leads on when the clip is over.</summary>
    public MachineState Then(string to) => Add(new([], null, true, to));

    MachineState Add(Way way)
    {
        Ways.Add(way);
        return this;
    }

    public override string ToString() => Name;
}

/// <summary>Is told when its state begins and ends.</summary>
public abstract class StateBehaviour
{
    protected internal virtual void OnEntered(StateMachine machine) { }
    protected internal virtual void OnLeft(StateMachine machine) { }
}
