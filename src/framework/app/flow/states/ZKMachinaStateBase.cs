namespace ZKQuorl.Flow;

/// <summary>What the flow knows of a state, and who listens to it.</summary>
public abstract class ZKMachinaStateBase : StateBehaviour
{
    readonly StateChangeEvent?[] listeners = new StateChangeEvent?[Enum.GetValues<StateCallback>().Length];

    public required string Name { get; init; }
    public ZKMachinaTransition StateTransitions { get; init; } = new();

    /// <summary>Several triggers may be scheduled for this state, and each time it opens one of them is sent. Otherwise the first is sent and the others are forgotten.</summary>
    public bool CanScheduleMultipleTriggers { get; init; }

    /// <summary>The screen takes the back key itself.</summary>
    public bool HasSpecialBackKey { get; init; }

    /// <summary>With a back key of its own, a BackKey trigger still leads back.</summary>
    public bool ShouldReturnToPreviousState { get; init; }

    /// <summary>What the back key does for it while it is open.</summary>
    internal ZKBackKeyAction? CloseAction { get; set; }

    public bool HasTransition(string triggerName) => StateTransitions.HasTransition(triggerName);
    public bool HasBackKeyTrigger() => HasTransition(ZKMachinaConstants.BACK_KEY_TRIGGER);
    public ZKMachinaStates GetStateEnum() => Enum.Parse<ZKMachinaStates>(Name);

    public void Add(StateCallback kind, StateChangeEvent listener) => Of(kind) += listener;
    public void Remove(StateCallback kind, StateChangeEvent listener) => Of(kind) -= listener;

    /// <summary>Adds a listener that hears it once.</summary>
    internal void Once(StateCallback kind, Action then)
    {
        void Listener(ZKMachinaScreenBase? screen)
        {
            Remove(kind, Listener);
            then();
        }
        Add(kind, Listener);
    }

    ref StateChangeEvent? Of(StateCallback kind)
    {
        if (!Enum.IsDefined(kind)) throw new ArgumentOutOfRangeException("callbackType", kind, null);
        return ref listeners[(int)kind];
    }

    protected void Tell(StateCallback kind, ZKMachinaScreenBase? screen) => ZKMachinaUtils.DispatchEvent(Of(kind), screen);

    public virtual void TransitionIn(Action? callback, bool doAnimation) => callback?.Invoke();
    public virtual void TransitionOut(Action? callback, bool doAnimation) => callback?.Invoke();

    public override string ToString() => $"{base.ToString()}, Name: {Name}";
}

/// <summary>Where the flow begins. It has no screen.</summary>
public sealed class ZKMachinaInitState : ZKMachinaStateBase;

public static class ZKMachinaUtils
{
    /// <summary>One listener's error must not leave the flow between two screens.</summary>
    public static void DispatchEvent(StateChangeEvent? listeners, ZKMachinaScreenBase? screen) => Each(listeners, l => l(screen));

    internal static void Each<T>(T? listeners, Action<T> call) where T : Delegate
    {
        if (listeners is null) return;
        foreach (var listener in listeners.GetInvocationList())
            try { call((T)listener); }
            catch (Exception e) { Log.Error("An error in a listener of the flow", listener.Target, e); }
    }
}
