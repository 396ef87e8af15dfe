namespace Match3Base;

// What the clips of effects call by name.

/// <summary>The blow of a bomb throws sparks.</summary>
public sealed class BombFxController : Component
{
    public required SceneObject sparkles { get; init; }

    public void PlaySparkles()
    {
        sparkles.Active = true;
        sparkles.Get<PieceParticlesFx>()?.PlayFx();
    }

    public void DestroyInstance() => Object.Destroy();
}

/// <summary>An effect that sounds while it plays and goes when it has played.</summary>
public sealed class CustomAnimationFxController : Component
{
    public void PlaySound(string soundKey) => ZKApp.Audio.PlaySound(soundKey);
    public void DestroyFx() => ZKApp.InstanceManager.Destroy(Object);
}

/// <summary>A booster that sounds when it strikes.</summary>
public sealed class InGameBoosterFxController : Component
{
    public void PlaySFX(string soundName) => ZKApp.Audio.PlaySound(soundName);
}

/// <summary>Tells when the background has faded.</summary>
public sealed class BgFadeOutAnimationController : Component
{
    public Action? OnAnimationFinished { get; set; }

    public void FinishAnimation() => OnAnimationFinished?.Invoke();
}

/// <summary>A figure out of a pool: each time it is used it begins with its first motion.</summary>
public sealed class PoolableSkelvoPiece : PoolableObject
{
    SkeletalClip? skeletonAnimation;

    public required string initialState { get; init; }

    protected override void OnCreated()
    {
        base.OnCreated();
        skeletonAnimation = Object.GetInChildren<SkeletalClip>(inactive: true);
    }

    public override void Recycle(SceneObject? parent, bool worldPositionStays)
    {
        base.Recycle(parent, worldPositionStays);
        skeletonAnimation?.Play(initialState, loops: true);
    }
}
