namespace Match3Base;

/// <summary>Plays particles once and goes when the last of them is gone.</summary>
public sealed class CustomParticleFxController : Component
{
    Particles customParticle = null!;

    public Action? OnParticleFinished { get; set; }

    protected override void OnCreated() => customParticle = Get<Particles>()!;
    protected override void OnEnabled() => customParticle.Play(children: false);

    protected override void OnUpdate()
    {
        if (customParticle.Loops || customParticle.IsAlive()) return;
        if (OnParticleFinished is { } finished) finished();
        else ZKApp.InstanceManager.Destroy(Object);
        customParticle.Stop();
    }
}
