namespace Engine;

/// <summary>What moves by itself once the routines have run: all state machines first, then clips and timelines.</summary>
sealed class Motion
{
    readonly Running machines = new(), movers = new();

    /// <summary>While machines change their states, whatever is told to any of them counts from the next frame.</summary>
    public bool Evaluating { get; private set; }

    public void SetMachine(StateMachine machine, bool on) => machines.Set(machine, on);
    public void SetMover(Mover mover, bool on) => movers.Set(mover, on);

    public void Step()
    {
        Evaluating = true;
        machines.Call(static c => ((StateMachine)c).Evaluate());
        Evaluating = false;
        machines.Call(static c => ((StateMachine)c).Catch());
        movers.Call(static c => ((Mover)c).Move());
    }
}

/// <summary>A component whose time runs after all state machines have been asked.</summary>
public abstract class Mover : Component
{
    protected internal override void OnEnabled() => World.Current.Motion.SetMover(this, true);
    protected internal override void OnDisabled() => World.Current.Motion.SetMover(this, false);

    internal abstract void Move();
}
