using ZKQuorl;
using ZKQuorl.Flow;

namespace Lunvik.Core;

/// <summary>A screen that the back key doesn't close.</summary>
public class NoBackKeyScreen : ZKMachinaScreenBase
{
    readonly ZKBackKeyAction swallowing = ZKBackKeyAction.Nothing();
    readonly ZKMachina flow = ZKMachina.Instance;

    public required ZKMachinaStates State { get; init; }

    protected override void OnStarted()
    {
        flow.AddStateListener(State, StateCallback.OnEnter, Swallow);
        flow.AddStateListener(State, StateCallback.OnExit, Release);
    }

    protected override void OnDestroyed()
    {
        flow.RemoveStateListener(State, StateCallback.OnEnter, Swallow);
        flow.RemoveStateListener(State, StateCallback.OnExit, Release);
        Release(this);
        base.OnDestroyed();
    }

    void Swallow(ZKMachinaScreenBase? screen) => ZKBackKeyManager.Instance.PushAction(swallowing);
    void Release(ZKMachinaScreenBase? screen) => ZKBackKeyManager.Instance.RemoveAction(swallowing);
}
