namespace ZKQuorl.Flow;

/// <summary>
/// Every screen and popup is a state, and triggers lead from one to the next. One change runs at a time,
/// and nothing can be touched meanwhile; further triggers wait for its end.
/// </summary>
public sealed partial class ZKMachina : ZKSingleton<ZKMachina>, IZKMachina
{
    readonly Dictionary<string, ZKMachinaStateBase> states = [];
    StateMachine graph = null!;
    Template? lockScreenPrefab;

    public event ZKMachinaSwitchState? OnStartSwitch, OnFinishSwitch;
    public event Action? OnLock, OnUnlock;

    /// <summary>Loaded from the resources, unless it was given before the start.</summary>
    public ZKMachinaConfig? Config { get; set; }

    /// <summary>The change under way leaves the old state waiting at the back.</summary>
    public bool Stacking { get; private set; }

    internal ZKMachinaScreenManager Screens { get; private set; } = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Instance != this) return;
        Config ??= Resources.Load<ZKMachinaConfig>(ZKMachinaConstants.ZKMACHINA_CONFIG_PATH)
            ?? throw new InvalidOperationException($"there is no {ZKMachinaConstants.ZKMACHINA_CONFIG_PATH}");
        Screens = new(Config);
        lockScreenPrefab = Config.ZKMachinaLockScreenPrefab;
        foreach (var state in Config.ZKMachinaFlowController?.CreateStates() ?? [])
        {
            states.Add(state.Name, state);
            if (state is ZKMachinaState shown) shown.Flow = this;
        }
        ZKBackKeyManager.Instance.IsBusy = () => dispatchQueue.Count > 0;
        graph = Object.Add(new StateMachine([.. states.Values.Select(s => new MachineState(s.Name, s))]));
    }

    protected override void OnDestroyed()
    {
        Screens?.Dispose();
        if (isTransitioning) ZKTouchLocker.UnlockScreen();
        base.OnDestroyed();
    }

    /// <summary>There is no state before the first frame.</summary>
    ZKMachinaStateBase? Current => graph.State?.Behaviours[0] as ZKMachinaStateBase;

    internal ZKMachinaState? GetState(string name)
    {
        var state = states.GetValueOrDefault(name) as ZKMachinaState;
        if (state is null) this.LogError("Assertion Failed! There is no state {0}", name);
        return state;
    }

    internal ZKMachinaState? GetState(ZKMachinaStates state) => GetState(state.ToString());

    public bool HasTransition(ZKMachinaStates state, ZKMachinaTriggers trigger) =>
        states.TryGetValue(state.ToString(), out var record) && record.HasTransition(trigger.ToString());

    public bool IsInInitState() => Current is null or ZKMachinaInitState;
    public ZKMachinaStates GetCurrentState() => Current?.GetStateEnum() ?? ZKMachinaStates.INIT;
    public Canvas? GetCurrentCanvas() => Current is ZKMachinaState state ? Screens.GetStateCanvas(state) : null;
    public Canvas? GetStateCanvas(ZKMachinaStates state) => GetState(state) is { } record ? Screens.GetStateCanvas(record) : null;
}
