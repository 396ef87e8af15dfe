namespace Match3Base;

/// <summary>The board is still.</summary>
public sealed class IdleStateBase : StateBehaviour
{
    IdleStateBehaviour? behaviour;
    Action? onEnterCallback, finishAnimationCallback;

    public event Action? OnEnter;

    public void Init(IdleStateBehaviour behaviour, Action onEnterCallback, Action finishAnimationCallback) =>
        (this.behaviour, this.onEnterCallback, this.finishAnimationCallback) = (behaviour, onEnterCallback, finishAnimationCallback);

    // The board rests already while its match is still being built.
    protected override void OnEntered(StateMachine machine)
    {
        onEnterCallback?.Invoke();
        behaviour?.OnEnterState();
        finishAnimationCallback?.Invoke();
        OnEnter?.Invoke();
    }

    protected override void OnLeft(StateMachine machine) => behaviour?.OnExitState();
}

/// <summary>What a resting board does by itself.</summary>
public abstract class IdleStateBehaviour : Asset
{
    public virtual void OnEnterState() { }
    public virtual void OnExitState() { }
}

/// <summary>A board that does nothing but wait.</summary>
public sealed class DefaultIdleStateBehaviour : IdleStateBehaviour;
