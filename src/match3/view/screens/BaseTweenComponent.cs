using ZKQuorl.Flow;

namespace Match3Base;

/// <summary>Moves things when a screen comes, goes, or is covered.</summary>
public class BaseTweenComponent : Component
{
    static readonly StateCallback[] all = Enum.GetValues<StateCallback>();

    StateChangeEvent[] listeners = [];

    /// <summary>Whose listeners these are.</summary>
    public required string ScreenTag { get; init; }
    public required ZKMachinaStates ScreenState { get; init; }
    public required AnimatedZKMachineEvent[] AnimatedZKMachineEvents { get; init; }

    static IZKMachina? Screens => Surroundings.Screens;

    protected override void OnCreated()
    {
        listeners = [.. all.Select(happened => new StateChangeEvent(_ => AnimatedZKMachineEvent.RaiseEvents(AnimatedZKMachineEvents, happened)))];
        for (int i = 0; i < all.Length; i++) Screens?.AddStateListener(ScreenState, all[i], listeners[i], ScreenTag);
    }

    protected override void OnDestroyed()
    {
        for (int i = 0; i < listeners.Length; i++) Screens?.RemoveStateListener(ScreenState, all[i], listeners[i], ScreenTag);
    }
}

/// <summary>What moves at one moment of a screen.</summary>
public sealed record AnimatedZKMachineEvent(StateCallback Trigger)
{
    public AnimationTriggerPair[] Animations { get; init; } = [];
    public AnimatorTriggerPair[] Animators { get; init; } = [];
    public MoveRectTransformTween[] MoveRectTransformTweens { get; init; } = [];
    public MoveTransformTween[] MoveTransformTweens { get; init; } = [];
    public Action? OnEventTrigger { get; init; }

    public static void RaiseEvents(AnimatedZKMachineEvent[] events, StateCallback state)
    {
        foreach (var animated in events)
            if (animated.Trigger == state) animated.Invoke();
    }

    public void Invoke()
    {
        foreach (var animation in Animations) animation.Invoke();
        foreach (var animator in Animators) animator.Invoke();
        foreach (var move in MoveRectTransformTweens) move.Do();
        foreach (var move in MoveTransformTweens) move.Do();
        OnEventTrigger?.Invoke();
    }
}

/// <summary>Plays a clip after so many seconds of real time.</summary>
public sealed record AnimationTriggerPair(ClipPlayer Animation, string AnimationName, float Delay = 0)
{
    public void Invoke() => ZKTimer.RunWithDelay(Delay, () => { if (Animation.Exists()) Animation.Play(AnimationName); });
}

/// <summary>Sets a trigger after so many seconds of real time.</summary>
public sealed record AnimatorTriggerPair(StateMachine Animator, string Trigger, float Delay = 0)
{
    // The screen's own things are switched on first.
    const float DELAY_TO_ACTIVATE = .02f;

    public void Invoke() => ZKTimer.RunWithDelay(DELAY_TO_ACTIVATE, () => ZKTimer.RunWithDelay(Delay, () => { if (Animator.Exists()) Animator.Set(Trigger); }));
}
