namespace ZKQuorl.Flow;

public readonly record struct StateTransition(TransitionTypes TransitionType, string TargetStateName);

/// <summary>Where the triggers of one state lead, in the order in which they were written.</summary>
public sealed class ZKMachinaTransition
{
    readonly OrderedDictionary<string, StateTransition> transitions = [];

    public IEnumerable<KeyValuePair<string, StateTransition>> All => transitions;

    public void AddTransition(string triggerName, string targetState, TransitionTypes transitionType = TransitionTypes.OutIn) =>
        transitions.Add(triggerName, new(transitionType, targetState));

    public bool HasTransition(string triggerName) => transitions.ContainsKey(triggerName);

    public string GetTargetStateName(string triggerName) => transitions[triggerName].TargetStateName;

    /// <summary>The first way that leads to that state decides, whatever its trigger. Where none does, as on the way back, it is OutIn.</summary>
    public TransitionTypes GetTransitionType(string targetState) =>
        transitions.Values.FirstOrDefault(t => t.TargetStateName == targetState).TransitionType;
}
