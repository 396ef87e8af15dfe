namespace Lunvik.Core;

/// <summary>A screen that the back key doesn't close.</summary>
public class NoBackKeyScreen : ZKMachinaScreenBase
{
    readonly ZKBackKeyAction swallowing = ZKBackKeyAction.Nothing();

    public required ZKMachinaStates State { get; init; }

    protected override void OnStarted()
    {
        Flow.AddStateListener(State, StateCallback.OnEnter, Swallow);
        Flow.AddStateListener(State, StateCallback.OnExit, Release);
    }

    protected override void OnDestroyed()
    {
        Flow.RemoveStateListener(State, StateCallback.OnEnter, Swallow);
        Flow.RemoveStateListener(State, StateCallback.OnExit, Release);
        Release(this);
        base.OnDestroyed();
    }

    void Swallow(ZKMachinaScreenBase? screen) => ZKBackKeyManager.Instance.PushAction(swallowing);
    void Release(ZKMachinaScreenBase? screen) => ZKBackKeyManager.Instance.RemoveAction(swallowing);
}
