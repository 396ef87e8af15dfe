namespace ZKQuorl;

/// <summary>What clips can do to their object when they reach a point: its methods are called by name.</summary>
public sealed class DefaultAnimActions : Component
{
    public event Action? OnAnimationEnded;

    float sinceEnded;

    public float timeToResetClipEndedFlag { get; set; } = .1f;

    /// <summary>True for a moment after the clip has ended.</summary>
    public bool animationClipEnded { get; set; }

    public void DestroyParent() => Object.Parent?.Destroy();

    public void DestroyObject()
    {
        if (this.Exists()) Object.Destroy();
        else Log.Warning("[Default AnimationAction]: Object Already deleted");
    }

    public void DestroyDelayed(float delay) => ZKTimer.RunWithDelay(delay, DestroyObject);

    public void DisableSceneObject() => Object.Active = false;

    public void AnimationEnded()
    {
        (animationClipEnded, sinceEnded) = (true, 0);
        OnAnimationEnded?.Invoke();
    }

    public void ResetClipEndedFlag() => animationClipEnded = false;
    public void ClearEvents() => OnAnimationEnded = null;

    protected override void OnUpdate()
    {
        if (!animationClipEnded) return;
        sinceEnded += Time.Delta;
        if (sinceEnded >= timeToResetClipEndedFlag) ResetClipEndedFlag();
    }

    protected override void OnDisabled() => ClearEvents();
}
