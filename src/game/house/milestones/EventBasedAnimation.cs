namespace Lunvik.House;

/// <summary>Lets others know when a clip really begins and ends: it calls both.</summary>
public sealed class EventBasedAnimation : Component
{
    public Action? OnAnimationStarted { get; set; }
    public Action? OnAnimationEnded { get; set; }

    public void AnimationStarted() => OnAnimationStarted?.Invoke();
    public void AnimationEnded() => OnAnimationEnded?.Invoke();
}
