namespace ZKQuorl;

/// <summary>Lets the figure below the machine play a clip when its state is entered.</summary>
public sealed class SkelvoAnimationBehaviour : StateBehaviour
{
    SkeletalClip? skeletonAnimation;

    public required string animationClip { get; init; }
    public float timeScale { get; init; } = 1;
    public bool isLoop { get; init; }

    protected override void OnEntered(StateMachine machine)
    {
        skeletonAnimation ??= machine.Object.GetInChildren<SkeletalClip>(true);
        if (skeletonAnimation?.Play(animationClip, isLoop) is { } entry) entry.Speed = timeScale;
    }
}

/// <summary>An ease whose curve was drawn by hand.</summary>
public sealed class CustomEaseCurve : Asset
{
    public required Curve customCurve { get; init; }
}
