namespace ZKQuorl.Flow;

/// <summary>Opens, stacks and closes all screens, one change at a time.</summary>
public interface IZKMachina
{
    event ZKMachinaSwitchState? OnStartSwitch, OnFinishSwitch;
    event Action? OnLock, OnUnlock;

    /// <summary>Queues the trigger until the flow rests. Where it leads, the state that is current by then decides.</summary>
    void DispatchTrigger(ZKMachinaTriggers trigger, Asset? triggerParams = null);

    /// <summary>Sends the trigger as soon as the flow rests in this state: now, or the next time it opens.</summary>
    void ScheduleTrigger(ZKMachinaStates state, ZKMachinaTriggers trigger, Asset? stateParams = null);

    /// <summary>Where a waiting trigger will lead as soon as the flow rests in this state; null when none does.</summary>
    ZKMachinaStates? NextAfter(ZKMachinaStates state);

    void AddStateListener(ZKMachinaStates state, StateCallback callbackType, StateChangeEvent callback, string tag = "");
    void RemoveStateListener(ZKMachinaStates state, StateCallback callbackType, StateChangeEvent callback, string tag = "");
    void RemoveAllListeners(ZKMachinaStates state, string tag = "");
    void RemoveAllExternalCallbacksFromStateEvent(ZKMachinaStates state, StateCallback callbackType, string tag = "");

    Canvas? GetCurrentCanvas();
    Canvas? GetStateCanvas(ZKMachinaStates state);

    void TakeScreenshots(ZKMachinaScreenshotConfig screenshotConfig, ZKScreenshotChangeToNextLanguageStrategy? nextLanguageStrategy,
        ZKScreenshotChangeToNextResolutionStrategy? nextResolutionStrategy, ZKScreenshotOutputDirStrategy? outputDirStrategy);
    void TakeScreenshots(ZKMachinaScreenshotConfig screenshotConfig);

    bool HasTransition(ZKMachinaStates state, ZKMachinaTriggers trigger);
    ZKMachinaStates GetCurrentState();
    bool IsInInitState();

    /// <summary>No change is under way, and nothing has asked for one.</summary>
    bool IsIdle { get; }

    /// <summary>Goes to a state to which no way leads from here. It works only in builds with tools for makers.</summary>
    void ForceStageDebugOnly(ZKMachinaStates state, Asset? screenParam = null);
}
