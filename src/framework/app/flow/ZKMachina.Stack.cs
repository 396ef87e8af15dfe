namespace ZKQuorl.Flow;

public sealed partial class ZKMachina
{
    readonly Stack<ZKMachinaState> stateStack = [];

    /// <summary>False while a change runs that the back key caused: its close action is used up already.</summary>
    bool consumeBackKey = true;

    /// <summary>The states on screen, the current one first. All others wait at the back.</summary>
    public IReadOnlyCollection<ZKMachinaState> StateStack => stateStack;

    ZKMachinaState? PreviousState => stateStack.Skip(1).FirstOrDefault();

    void RegisterCloseAction(ZKMachinaStateBase state) =>
        ZKBackKeyManager.Instance.PushAction(state.CloseAction = new(DispatchCloseTrigger));

    void DispatchCloseTrigger()
    {
        consumeBackKey = false;
        DispatchTrigger(ZKMachinaTriggers.BackKey);
    }

    void OnExitState(ZKMachinaState state)
    {
        if (!stateStack.TryPeek(out var top)) this.LogError("Assertion Failed! {0} leaves an empty stack", state.Name);
        if (top != state) return;
        stateStack.Pop();
        // The next screen may have taken the key already, so this needn't be the top one.
        if (consumeBackKey && state.CloseAction is { } own) ZKBackKeyManager.Instance.RemoveAction(own);
    }

    /// <summary>Ends what waits at the back: all of it, or down to the scene it stands over.</summary>
    void ClearStack(bool clearFull)
    {
        while (stateStack.TryPeek(out var top) && (clearFull || top.Layer != ZKMachinaLayer.Scene)) Leave(top);
    }

    // The returned state is the current one now. If others stayed above it, the back key would lead to it a second time.
    void LeaveStatesAbove(ZKMachinaState returned)
    {
        while (stateStack.TryPeek(out var top) && top != returned) Leave(top);
    }

    void Leave(ZKMachinaState top)
    {
        top.Exit();
        if (stateStack.TryPeek(out var left) && left == top) stateStack.Pop();
    }

    void ReturnToPreviousState(ZKMachinaStateBase currentState)
    {
        if (currentState is not ZKMachinaState current)
        {
            this.LogError("Should not close or back key on init");
            return;
        }
        if (current.Layer != ZKMachinaLayer.Scene && PreviousState is { } previous)
        {
            GoTo(previous);
            return;
        }
        Log.Info("Quit game? Yes/No");
        // Nothing leaves, so the action that the key used up has to be there again.
        if (!consumeBackKey) RegisterCloseAction(current);
        consumeBackKey = true;
    }

    public void ForceStageDebugOnly(ZKMachinaStates state, Asset? screenParam = null)
    {
        if (!BuildConfig.Get().DebugTools || isTransitioning || GetState(state) is not { } next) return;
        MakeNextScreen(next, screenParam);
        GoTo(next);
    }
}
