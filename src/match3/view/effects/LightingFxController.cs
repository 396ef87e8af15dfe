using System.Numerics;

namespace Match3Base;

/// <summary>Bolts between cells, and a spark that runs along their way.</summary>
public sealed class LightingFxController : PoolableObject
{
    const float LifeSeconds = 2, Nearest = 1;

    Spread defaultDelay;

    /// <summary>Two for the ends of one stroke, and one for single bolts.</summary>
    public required Lightning lightFx1 { get; init; }
    public required Lightning lightFx2 { get; init; }
    public required Lightning singleLightFx { get; init; }

    public Template? flowEffectPrefab { get; init; }

    /// <summary>Bolts for each end of a stroke.</summary>
    public int amount { get; init; } = 10;
    public Ease easeType { get; init; } = Ease.InOutExpo;

    protected override void OnCreated()
    {
        base.OnCreated();
        // Before anybody plays: each stroke shifts the delay, and from then on it would grow with every use.
        defaultDelay = lightFx1.Delay;
    }

    public void PlayBolt(Colour color, Vector3 centerPos, Vector3 endPos, Vector3 endPos2, float delay)
    {
        if (Vector3.Distance(centerPos, endPos) > Nearest) PlayFx(lightFx1, color, centerPos, endPos, amount, delay, true);
        if (Vector3.Distance(centerPos, endPos2) > Nearest) PlayFx(lightFx2, color, centerPos, endPos2, amount, delay, true);
        DestroyLater();
    }

    public void PlaySingleBolt(Colour color, Vector3 centerPos, Vector3 endPos, float delay)
    {
        PlayFx(singleLightFx, color, centerPos, endPos, 1, delay, false);
        DestroyLater();
    }

    public void PlayFx(Lightning lightning, Colour color, Vector3 startPos, Vector3 endPos, int numberOfTriggers, float delay, bool playFlowFx)
    {
        lightning.GlowTint = color;
        lightning.BoltTint = color;
        lightning.Delay = defaultDelay + delay;
        lightning.Strike(startPos, endPos, numberOfTriggers);
        if (playFlowFx) PlayFlowEffect(startPos, endPos, delay);
    }

    public void PlayFlowEffect(Vector3 startPos, Vector3 endPos, float delay)
    {
        if (flowEffectPrefab is null) return;
        var way = endPos - startPos;
        var spark = ZKApp.InstanceManager.Instantiate(flowEffectPrefab, startPos, Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(-way.X, way.Y)));
        float seconds = way.Length() / Match3Constants.BOARD_WIDTH;
        Sequence.Together(spark.MoveTo(endPos, seconds).Ease(easeType), spark.ScaleTo(0, seconds).Ease(Ease.InCubic))
            .Delay(delay).OnComplete(() => ZKApp.InstanceManager.Destroy(spark)).Play();
    }

    void DestroyLater() => Tween.Value(0f, 1f, LifeSeconds, static _ => { }).For(this).OnComplete(DestroyInstance).Play();

    public void DestroyInstance() => ZKApp.InstanceManager.Destroy(Object);
}
