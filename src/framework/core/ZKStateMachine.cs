namespace ZKQuorl;

/// <summary>One state: what happens when it begins and ends, and where each transition leads.</summary>
public sealed class State(State.OnEvent? onStart, State.OnEvent? onStop, Dictionary<string, string> transitions)
{
    public delegate void OnEvent();

    public OnEvent? OnStart { get; } = onStart;
    public OnEvent? OnStop { get; } = onStop;
    public Dictionary<string, string> transitions { get; } = transitions;
}

/// <summary>States by name. A transition that the current one doesn't know changes nothing.</summary>
public abstract class ZKStateMachine
{
    protected readonly Dictionary<string, State> states = [];

    public State? currentState { get; protected set; }
    public string? currentStateName { get; protected set; }

    public bool IsCurrentState(string name) => currentState == states[name];

    public void TransitionState(string transition)
    {
        if (currentState?.transitions.GetValueOrDefault(transition) is not { Length: > 0 } target) return;
        currentState.OnStop?.Invoke();
        (currentStateName, currentState) = (target, states[target]);
        currentState.OnStart?.Invoke();
    }
}
