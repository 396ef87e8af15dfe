namespace Engine;

/// <summary>
/// Is in one state at a time and changes it once a frame at most, after the routines. A trigger stays set until
/// a change uses it up. When its object is switched off it forgets everything and begins anew.
/// </summary>
public sealed class StateMachine : Mover
{
    readonly HashSet<string> triggers = [], laterTriggers = [];
    readonly Dictionary<string, float> numbers = [];
    IReadOnlyList<MachineState> states = [];
    string? asked, askedLater;
    MachineState? current;
    ClipRun? run;

    public StateMachine(params IReadOnlyList<MachineState> states) => States = states;

    /// <summary>The first one is where it begins. New states begin with their first.</summary>
    public IReadOnlyList<MachineState> States
    {
        get => states;
        set
        {
            foreach (var state in value)
                foreach (var way in state.Ways)
                    if (!value.Any(s => s.Name == way.To)) throw new ArgumentException($"{state} leads to {way.To}, which isn't there");
            states = value;
            Forget();
        }
    }

    /// <summary>Its ways are open in every state and are tried before the state's own.</summary>
    public MachineState Anywhere { get; init; } = new("");

    /// <summary>The state's name; none before the first frame.</summary>
    public string? Current => current?.Name;
    public MachineState? State => current;
    public float Speed { get; set; } = 1;

    public T? Behaviour<T>() where T : class => Behaviours<T>().FirstOrDefault();
    public IEnumerable<T> Behaviours<T>() where T : class => states.SelectMany(static s => s.Behaviours).OfType<T>();

    public void Set(string trigger) => (Motion.Evaluating ? laterTriggers : triggers).Add(trigger);
    public void Reset(string trigger)
    {
        triggers.Remove(trigger);
        laterTriggers.Remove(trigger);
    }

    public void Set(string name, bool on) => numbers[name] = on ? 1 : 0;
    public void Set(string name, float value) => numbers[name] = value;
    public bool IsOn(string name) => Number(name) != 0;
    public float Number(string name) => numbers.GetValueOrDefault(name);

    /// <summary>Goes to a state with the next change, without a way. Where it already is, nothing happens.</summary>
    public void Play(string state)
    {
        Find(state);
        if (Motion.Evaluating) askedLater = state;
        else asked = state;
    }

    /// <summary>The state that the next change would lead to if this trigger were set now.</summary>
    public MachineState? After(string trigger)
    {
        bool add = triggers.Add(trigger);
        var next = Next(out _) ?? current ?? states.FirstOrDefault();
        if (add) triggers.Remove(trigger);
        return next;
    }

    static Motion Motion => World.Current.Motion;

    MachineState Find(string name) =>
        states.FirstOrDefault(s => s.Name == name) ?? throw new ArgumentException($"there is no state {name}");

    internal void Evaluate()
    {
        if (states.Count == 0) return;
        if (current is null) Enter(states[0]);
        var name = asked;
        asked = null;
        if (name is not null && name != Current) Change(Find(name));
        else if (Next(out var way) is { } next)
        {
            foreach (var trigger in way.Triggers) triggers.Remove(trigger);
            Change(next);
        }
    }

    /// <summary>Takes in what it was told while the machines changed their states.</summary>
    internal void Catch()
    {
        triggers.UnionWith(laterTriggers);
        laterTriggers.Clear();
        (asked, askedLater) = (askedLater, null);
        // It came to life meanwhile: a frame later it would have been seen as it was built.
        if (current is null) Evaluate();
    }

    MachineState? Next(out MachineState.Way taken)
    {
        var from = current ?? states.FirstOrDefault();
        foreach (var way in Anywhere.Ways)
            if (IsOpen(taken = way) && (way.Triggers.Length > 0 || way.To != from?.Name)) return Find(way.To);
        foreach (var way in from?.Ways ?? [])
            if (IsOpen(taken = way)) return Find(way.To);
        taken = default;
        return null;
    }

    bool IsOpen(MachineState.Way way)
    {
        foreach (var trigger in way.Triggers)
            if (!triggers.Contains(trigger)) return false;
        if (way.AfterClip && run is { IsOver: false }) return false;
        return way.When?.Invoke(this) ?? true;
    }

    void Change(MachineState to)
    {
        var from = current!;
        foreach (var behaviour in from.Behaviours) Guard.Call(behaviour.OnLeft, this, this);
        Enter(to);
    }

    void Enter(MachineState state)
    {
        current = state;
        run = state.Clip is null ? null : new ClipRun(state.Clip, Object);
        foreach (var behaviour in state.Behaviours) Guard.Call(behaviour.OnEntered, this, this);
    }

    internal override void Move()
    {
        if (run is null || current is null) return;
        if (current.ClipFollows is { } number) run.Show(Number(number) * run.Clip.Duration);
        else run.Step(Speed * current.Speed);
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        Motion.SetMachine(this, true);
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        Motion.SetMachine(this, false);
        if (!Object.ActiveInTree) Forget();
    }

    void Forget()
    {
        current = null;
        run = null;
        asked = askedLater = null;
        triggers.Clear();
        laterTriggers.Clear();
    }
}
