namespace ZKQuorl.Flow;

/// <summary>All screens of the game and the ways between them, as they are written in content.</summary>
public sealed class FlowGraph : Asset
{
    public List<FlowState> States { get; init; } = [];

    /// <summary>New records for a new flow machine; the first is where it begins.</summary>
    public IEnumerable<ZKMachinaStateBase> CreateStates() => States.Select(s => s.Create());
}

/// <summary>One state as it is written.</summary>
public sealed class FlowState
{
    public required ZKMachinaStates Name { get; init; }
    public ZKMachinaLayer Layer { get; init; } = ZKMachinaLayer.Popup;

    /// <summary>The path of its template.</summary>
    public string Screen { get; set; } = "";
    public Asset? ScreenParams { get; init; }

    public bool Stackable { get; init; }
    public bool KeepPreviousStateVisibleOnStack { get; init; }
    public bool CanScheduleMultipleTriggers { get; init; }
    public bool HasSpecialBackKey { get; init; }
    public bool ShouldReturnToPreviousState { get; init; }

    public Dictionary<ZKMachinaTriggers, ZKMachinaStates> To { get; init; } = [];

    /// <summary>How a state comes, where that isn't OutIn.</summary>
    public Dictionary<ZKMachinaStates, TransitionTypes> Ways { get; init; } = [];

    internal ZKMachinaStateBase Create()
    {
        if (Name == ZKMachinaStates.INIT) return new ZKMachinaInitState { Name = Name.ToString(), StateTransitions = Transitions() };
        return new ZKMachinaRefState
        {
            Name = Name.ToString(),
            ScreenPrefabPath = Screen,
            ScreenParams = ScreenParams,
            Layer = Layer,
            Stackable = Stackable,
            KeepPreviousStateVisibleOnStack = KeepPreviousStateVisibleOnStack,
            CanScheduleMultipleTriggers = CanScheduleMultipleTriggers,
            HasSpecialBackKey = HasSpecialBackKey,
            ShouldReturnToPreviousState = ShouldReturnToPreviousState,
            StateTransitions = Transitions(),
        };
    }

    ZKMachinaTransition Transitions()
    {
        var transitions = new ZKMachinaTransition();
        foreach (var (trigger, target) in To)
            transitions.AddTransition(trigger.ToString(), target.ToString(), Ways.GetValueOrDefault(target));
        return transitions;
    }
}
