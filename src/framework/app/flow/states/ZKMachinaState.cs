namespace ZKQuorl.Flow;

/// <summary>A state with a screen: it may be in front, at the back behind another, or gone.</summary>
public class ZKMachinaState : ZKMachinaStateBase
{
    ZKMachinaScreenBase? currentScreenInstance;

    public Template? ScreenBasePrefab { get; init; }
    public ZKMachinaLayer Layer { get; init; }

    /// <summary>What the screen gets when a trigger brings nothing.</summary>
    public Asset? ScreenParams { get; init; }

    /// <summary>When this state opens, the one below it waits at the back and keeps its screen. Over a scene all popups are like that.</summary>
    public bool Stackable { get; init; }

    /// <summary>The state below stays in sight.</summary>
    public bool KeepPreviousStateVisibleOnStack { get; init; }

    /// <summary>Made for the latest entry.</summary>
    public ZKMachinaScreenBase? ScreenInstance { get; internal set; }
    public bool IsHidden { get; private set; }

    /// <summary>The screen that belongs to it now, in front or at the back.</summary>
    public ZKMachinaScreenBase? Screen => currentScreenInstance.Exists() ? currentScreenInstance : null;

    internal ZKMachina Flow { get; set; } = null!;

    public virtual Template? GetScreenPrefab() => ScreenBasePrefab;

    public override void TransitionIn(Action? callback, bool doAnimation)
    {
        if (IsHidden)
        {
            Tell(StateCallback.OnWillReturnToFront, Screen);
            if (Screen is { } waiting && doAnimation) waiting.Focus(callback);
            else callback?.Invoke();
            return;
        }
        Tell(StateCallback.OnWillEnter, ScreenInstance);
        if (ScreenInstance.Exists()) ScreenInstance.Show(callback);
        else callback?.Invoke();
    }

    public override void TransitionOut(Action? callback, bool doAnimation)
    {
        bool stacking = Flow.Stacking;
        Tell(stacking ? StateCallback.OnWillSendToBack : StateCallback.OnWillExit, Screen);
        if (Screen is not { } leaving || stacking && !doAnimation) callback?.Invoke();
        else if (stacking) leaving.LoseFocus(callback);
        else leaving.Hide(callback);
    }

    protected override void OnEntered(StateMachine machine) => Enter();
    protected override void OnLeft(StateMachine machine) => Exit();

    internal void Enter()
    {
        currentScreenInstance = ScreenInstance;
        bool returned = IsHidden;
        Tell(returned ? StateCallback.OnReturnToFront : StateCallback.OnEnter, ScreenInstance);
        IsHidden = false;
    }

    internal void Exit()
    {
        if (Flow.Stacking)
        {
            IsHidden = true;
            Tell(StateCallback.OnSendToBack, Screen);
            return;
        }
        Tell(StateCallback.OnExit, Screen);
        IsHidden = false;
        if (Screen is { } gone) ZKApp.InstanceManager.Destroy(gone.Object);
        currentScreenInstance = null;
    }
}

/// <summary>A state whose screen is looked for by its path when it is first wanted.</summary>
public sealed class ZKMachinaRefState : ZKMachinaState
{
    Template? found;

    public required string ScreenPrefabPath { get; init; }

    public override Template? GetScreenPrefab() => found ??= Resources.Load<Template>(ScreenPrefabPath);
}
