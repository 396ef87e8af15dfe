namespace Match3Base;

/// <summary>A figure that plays once and goes.</summary>
public sealed class SkelvoHudFX : Component, IBasicFX
{
    Action? onFxBegin, onFxComplete;

    public SkeletalClip? SkelvoEffect { get; init; }
    public string AnimationName { get; init; } = "";

    public void OnFxBegin(Action callback) => onFxBegin = callback;
    public void OnFxComplete(Action callback) => onFxComplete = callback;

    protected override void OnStarted()
    {
        if (AnimationName == "" || SkelvoEffect?.Play(AnimationName, loops: false) is not { } playing)
        {
            Object.Destroy();
            return;
        }
        onFxBegin?.Invoke();
        playing.Completed += Finish;
    }

    // Nobody waits for it: it stays.
    void Finish()
    {
        if (onFxComplete is null) return;
        onFxComplete();
        Object.Destroy();
    }
}

/// <summary>Something out of a pool must not draw a line from where it was last.</summary>
public sealed class EnableTrailRenderer : Component
{
    protected override void OnEnabled() => Get<Trail>()?.Clear();
}
