using System.Collections;

namespace ZKQuorl.Flow;

public sealed partial class ZKMachina
{
    const string UNKNOWN_TRANSITION_ERROR = "Unknown trigger for this state: {0} -> {1}";

    readonly record struct ScheduledTriggers(ZKMachinaTriggers trigger, Asset? stateParams);

    readonly Queue<ScheduledTriggers> dispatchQueue = [];
    readonly Dictionary<ZKMachinaStates, List<ScheduledTriggers>> scheduledTriggers = [];
    bool dispatchQueueLock;

    public void DispatchTrigger(ZKMachinaTriggers trigger, Asset? triggerParams = null)
    {
        // Somebody may still know the flow from before a restart.
        if (!this.Exists()) return;
        dispatchQueue.Enqueue(new(trigger, triggerParams));
        RunQueue();
    }

    void RunQueue()
    {
        if (dispatchQueueLock) return;
        dispatchQueueLock = true;
        Run(RunNextTrigger());
    }

    /// <summary>Runs the queue: each trigger is looked up in the state to which the one before it has led.</summary>
    IEnumerator RunNextTrigger()
    {
        do yield return Wait.EndOfFrame;
        while (Current is null || isTransitioning);
        dispatchQueueLock = false;
        var (trigger, triggerParams) = dispatchQueue.Dequeue();
        try { RunTrigger(trigger, triggerParams); }
        finally
        {
            if (dispatchQueue.Count > 0) RunQueue();
            else if (!isTransitioning) RunScheduledTrigger(GetCurrentState());
        }
    }

    void RunTrigger(ZKMachinaTriggers trigger, Asset? triggerParams)
    {
        var current = Current!;
        if (current.HasTransition(trigger.ToString()))
        {
            if (GetState(current.StateTransitions.GetTargetStateName(trigger.ToString())) is not { } next) return;
            // The key has used up an action, the state's own or its screen's, and a state that only goes to the back needs one again.
            if (trigger == ZKMachinaTriggers.BackKey && (!consumeBackKey || current.HasSpecialBackKey)) RegisterCloseAction(current);
            MakeNextScreen(next, triggerParams);
            GoTo(next);
        }
        else if (trigger == ZKMachinaTriggers.BackKey && (!current.HasSpecialBackKey || current.ShouldReturnToPreviousState))
            ReturnToPreviousState(current);
        else this.Log(UNKNOWN_TRANSITION_ERROR, current.Name, trigger);
    }

    /// <summary>A state that waits at the back keeps its screen and only gets the new parameters.</summary>
    void MakeNextScreen(ZKMachinaState next, Asset? triggerParams)
    {
        var parameters = triggerParams ?? next.ScreenParams;
        if (!next.IsHidden) next.ScreenInstance = next.GetScreenPrefab() is null ? null : Screens.InstantiateScreen(next, parameters);
        else if ((next.ScreenInstance = next.Screen) is { } waiting) waiting.ScreenParams = parameters;
    }

    public void ScheduleTrigger(ZKMachinaStates state, ZKMachinaTriggers trigger, Asset? stateParams = null)
    {
        if (!HasTransition(state, trigger))
        {
            this.LogWarning(UNKNOWN_TRANSITION_ERROR, state, trigger);
            return;
        }
        // While the flow moves, the player may be leaving this state. Then the trigger waits until it opens again.
        if (!IsInInitState() && GetCurrentState() == state && IsIdle)
        {
            DispatchTrigger(trigger, stateParams);
            return;
        }
        var waiting = scheduledTriggers.Ensure(state, static () => []);
        if (waiting.Count > 0 && !states[state.ToString()].CanScheduleMultipleTriggers)
            this.LogWarning("State={0} can't schedule more than one trigger.", state);
        waiting.Add(new(trigger, stateParams));
    }

    public ZKMachinaStates? NextAfter(ZKMachinaStates state)
    {
        var trigger = dispatchQueue.Concat(scheduledTriggers.GetValueOrDefault(state) ?? []).FirstOrDefault().trigger;
        return HasTransition(state, trigger) ? GetState(states[state.ToString()].StateTransitions.GetTargetStateName(trigger.ToString()))?.GetStateEnum() : null;
    }

    void RunScheduledTrigger(ZKMachinaStates entered)
    {
        if (!scheduledTriggers.TryGetValue(entered, out var waiting) || waiting.Count == 0) return;
        var (trigger, stateParams) = waiting[0];
        if (states[entered.ToString()].CanScheduleMultipleTriggers) waiting.RemoveAt(0);
        else waiting.Clear();
        DispatchTrigger(trigger, stateParams);
    }
}
