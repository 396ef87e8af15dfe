namespace ZKQuorl.Flow;

public sealed partial class ZKMachina
{
    /// <summary>True from the first sign of a change until the next state is entered.</summary>
    bool isTransitioning;

    /// <summary>Nothing moves and nothing waits to be done.</summary>
    public bool IsIdle => Current is not null && !isTransitioning && dispatchQueue.Count == 0;

    /// <summary>This screen belongs to the current state, and no other is about to take its place.</summary>
    public bool IsInFront(ZKMachinaScreenBase screen) => IsIdle && Current is ZKMachinaState state && state.Screen == screen;

    void GoTo(ZKMachinaState next)
    {
        var current = Current!;
        ConfigureTransition(current as ZKMachinaState, next);
        RunTransition(current, next);
    }

    void ConfigureTransition(ZKMachinaState? current, ZKMachinaState next)
    {
        bool overScene = current is { Layer: ZKMachinaLayer.Scene } && next.Layer != ZKMachinaLayer.Scene;
        Stacking = next != current && (next.Stackable && !next.IsHidden || overScene);
        var (from, to) = (current?.GetStateEnum(), next.GetStateEnum());
        isTransitioning = true;
        // Its canvas may have been switched off while nothing of it was to be seen, and listeners put things there at once.
        Screens.GetStateCanvas(next).Object.Active = true;
        ZKMachinaUtils.Each(OnStartSwitch, l => l(from, to));
        LockInteractions();
        if (next.IsHidden) next.Once(StateCallback.OnReturnToFront, () => ReturnedToFront(next, from));
        else next.Once(StateCallback.OnEnter, () => Entered(next, from));
    }

    void RunTransition(ZKMachinaStateBase current, ZKMachinaState next)
    {
        // Only the state right below stayed in sight; one further down was covered by others.
        bool showNext = current is not ZKMachinaState { KeepPreviousStateVisibleOnStack: true } || next != PreviousState;
        bool hideCurrent = !next.KeepPreviousStateVisibleOnStack;
        var type = next == current ? TransitionTypes.OutIn : current.StateTransitions.GetTransitionType(next.Name);
        switch (type)
        {
            case TransitionTypes.OutIn:
                current.TransitionOut(() => next.TransitionIn(() => Switch(current, next), showNext), hideCurrent);
                break;
            case TransitionTypes.Cross:
                current.TransitionOut(null, true);
                next.TransitionIn(() => Switch(current, next), true);
                break;
            case TransitionTypes.InOut:
                next.TransitionIn(() => current.TransitionOut(() => Switch(current, next), hideCurrent), showNext);
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(type), type, null);
        }
    }

    /// <summary>The state machine leaves the one state and enters the other with its next step.</summary>
    void Switch(ZKMachinaStateBase current, ZKMachinaState next)
    {
        if (next != current)
        {
            graph.Play(next.Name);
            return;
        }
        next.Exit();
        next.Enter();
    }

    void Entered(ZKMachinaState next, ZKMachinaStates? from)
    {
        bool isScene = next.Layer == ZKMachinaLayer.Scene;
        if (isScene || !next.Stackable) ClearStack(isScene);
        if (!stateStack.TryPeek(out var top) || top != next) stateStack.Push(next);
        if (!next.HasSpecialBackKey) RegisterCloseAction(next);
        next.Once(StateCallback.OnExit, () => OnExitState(next));
        Finish(next, from);
    }

    void ReturnedToFront(ZKMachinaState next, ZKMachinaStates? from)
    {
        LeaveStatesAbove(next);
        if (next.ScreenInstance.Exists()) Screens.FocusOnScreen(next.ScreenInstance);
        Finish(next, from);
    }

    void Finish(ZKMachinaState next, ZKMachinaStates? from)
    {
        UnlockInteractions();
        Screens.UpdateVisibleLayers();
        isTransitioning = false;
        var to = next.GetStateEnum();
        RunScheduledTrigger(to);
        ZKMachinaUtils.Each(OnFinishSwitch, l => l(from, to));
        consumeBackKey = true;
    }

    void LockInteractions()
    {
        ZKBackKeyManager.EnableHandleBackKey(false);
        ZKTouchLocker.LockScreen(lockScreenPrefab);
        ZKMachinaUtils.Each(OnLock, static l => l());
    }

    void UnlockInteractions()
    {
        ZKBackKeyManager.EnableHandleBackKey(true);
        ZKTouchLocker.UnlockScreen();
        ZKMachinaUtils.Each(OnUnlock, static l => l());
    }
}
