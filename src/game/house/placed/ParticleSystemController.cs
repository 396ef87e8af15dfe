using System.Numerics;

namespace Lunvik.House;

public static class ParticleSystemController
{
    /// <summary>Plays an effect to its end and clears it away. The place counts from the parent, if there is one.</summary>
    public static void PlayOnce(Template particlePrefab, SceneObject? parent = null, Vector3 position = default, Action? onComplete = null)
    {
        var effect = ZKApp.InstanceManager.Instantiate(particlePrefab, parent);
        var particles = effect.GetInChildren<Particles>();
        ZKDebug.Assert(particles is not null, "Assertion Failed!");
        effect.LocalPosition = position;
        _ = new ZKConditionWatcher(ZKApp.CoroutineManager, () => !particles!.IsAlive(), () =>
        {
            ZKApp.InstanceManager.Destroy(effect);
            onComplete?.Invoke();
        });
        particles!.Play();
    }
}
