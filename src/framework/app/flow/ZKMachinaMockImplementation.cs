/*
 * Stands in for the flow where no screens exist: dispatched and scheduled triggers are only
 * appended to one list, and no state changes because of them. Listeners are kept by state and
 * callback, and run when the caller names that pair in TriggerRegisteredStateListeners. The
 * queries give fixed answers, apart from IsIdle, which the caller can set.
 */
namespace ZKQuorl.Flow;

/// <summary>A flow for rules that run without screens: it remembers who listens, and the caller says what happens.</summary>
public sealed class ZKMachinaMockImplementation : IZKMachina
{
    /// <summary>
    /// A callback added for both OnEnter and OnExit of a state sits in two lists, and removing it
    /// from one leaves the other.
    /// </summary>
    readonly Dictionary<(ZKMachinaStates, StateCallback), List<StateChangeEvent>> registeredStateListeners = [];

    /// <summary>All triggers that were dispatched or scheduled, in their order.</summary>
    public List<(ZKMachinaTriggers Trigger, Asset? Parameters)> Triggers { get; } = [];

    /// <summary>
    /// The accessors are empty, so a handler may subscribe but is not kept.
    /// </summary>
    public event ZKMachinaSwitchState? OnStartSwitch { add { } remove { } }
    public event ZKMachinaSwitchState? OnFinishSwitch { add { } remove { } }
    public event Action? OnLock { add { } remove { } }
    public event Action? OnUnlock { add { } remove { } }

    /// <summary>
    /// The tag is not stored. A callback added twice for one pair is called twice.
    /// </summary>
    public void AddStateListener(ZKMachinaStates state, StateCallback callbackType, StateChangeEvent callback, string tag = "") =>
        registeredStateListeners.Ensure((state, callbackType), static () => []).Add(callback);

    public void RemoveStateListener(ZKMachinaStates state, StateCallback callbackType, StateChangeEvent callback, string tag = "")
    {
        // Takes out one entry, so a callback added twice stays once. An unknown pair changes
        // nothing.
        if (registeredStateListeners.TryGetValue((state, callbackType), out var listeners)) listeners.Remove(callback);
    }

    /// <summary>Each listener gets an empty screen of its own.</summary>
    public void TriggerRegisteredStateListeners(ZKMachinaStates state, StateCallback stateCallback)
    {
        if (!registeredStateListeners.TryGetValue((state, stateCallback), out var listeners)) return;
        // Goes over a copy, because a listener that adds or removes another for this pair would
        // otherwise change the list under the loop and make it throw.
        foreach (var listener in listeners.ToArray()) listener(new ZKMachinaScreenBase());
    }

    public void DispatchTrigger(ZKMachinaTriggers trigger, Asset? triggerParams = null) => Triggers.Add((trigger, triggerParams));
    /// <summary>
    /// The state is dropped, so a scheduled trigger leaves the same kind of entry as a dispatched
    /// one.
    /// </summary>
    public void ScheduleTrigger(ZKMachinaStates state, ZKMachinaTriggers trigger, Asset? stateParams = null) => Triggers.Add((trigger, stateParams));
    public ZKMachinaStates? NextAfter(ZKMachinaStates state) => null;
    public void RemoveAllListeners(ZKMachinaStates state, string tag = "") { }
    public void RemoveAllExternalCallbacksFromStateEvent(ZKMachinaStates state, StateCallback callbackType, string tag = "") { }
    public Canvas? GetCurrentCanvas() => null;
    public Canvas? GetStateCanvas(ZKMachinaStates state) => null;
    public void TakeScreenshots(ZKMachinaScreenshotConfig screenshotConfig, ZKScreenshotChangeToNextLanguageStrategy? nextLanguageStrategy,
        ZKScreenshotChangeToNextResolutionStrategy? nextResolutionStrategy, ZKScreenshotOutputDirStrategy? outputDirStrategy) { }
    public void TakeScreenshots(ZKMachinaScreenshotConfig screenshotConfig) { }
    public bool HasTransition(ZKMachinaStates state, ZKMachinaTriggers trigger) => false;
    public ZKMachinaStates GetCurrentState() => 0;
    public bool IsInInitState() => false;
    public bool IsIdle { get; set; } = true;
    public void ForceStageDebugOnly(ZKMachinaStates state, Asset? screenParam = null) { }
}
