namespace Match3Base;

/// <summary>The burst of a destroyed piece.</summary>
public sealed class VisualFxController : Component
{
    public const string RESET_TRIGGER = "reset";

    PieceParticlesFx[] particleFx = [];

    protected override void OnCreated() => particleFx = [.. Object.AllInChildren<PieceParticlesFx>(inactive: true)];

    public void SetParticleTexture(Sprite pieceFragment, int count = 6)
    {
        foreach (var fx in particleFx) fx.SetParticleTexture(pieceFragment, count);
    }

    public void SetParticleColor(Colour color)
    {
        foreach (var fx in particleFx) fx.SetParticleColor(color);
    }

    public void PlayParticle()
    {
        foreach (var fx in particleFx) fx.PlayFx();
    }

    public void StopParticles()
    {
        foreach (var fx in particleFx) fx.StopFx();
    }

    public void ResetAnimator() => Get<StateMachine>()?.Set(RESET_TRIGGER);

    /// <summary>Gives it back to its pool.</summary>
    public void OnFinishFx() => ZKApp.InstanceManager.Destroy(Object);
}

/// <summary>Particles that look like pieces of whatever breaks.</summary>
public sealed class PieceParticlesFx : Component
{
    Particles Particles => field ??= Get<Particles>()!;

    public void SetParticleTexture(Sprite pieceFragment, int count = 6) => (Particles.Sprites, Particles.Burst) = ([pieceFragment], count);
    public void SetParticleColor(Colour color) => Particles.Tint = color;
    public void PlayFx() => Particles.Play();
    public void StopFx() => Particles.Stop();
}
