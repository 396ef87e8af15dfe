using System.Numerics;

namespace Match3Base;

/// <summary>Shows on the board where pieces don't fall down.</summary>
public abstract class DirectionalGravityVisualFX : Asset
{
    public abstract void AddGravityFx(Match3BoardView boardView, List<GridPosition> directionalGravityPath);
}

/// <summary>A gust that runs along the way again and again.</summary>
public sealed class WindDirectionalGravityFX : DirectionalGravityVisualFX
{
    public Template? WindParticle;
    public Curve? Curve;
    public float Time, Cadence;
    public float StartStretch = 1, EndStretch = 1;
    public float ScalePercentage = .1f;

    public override void AddGravityFx(Match3BoardView boardView, List<GridPosition> directionalGravityPath)
    {
        if (ZKApp.InstanceManager.InstantiateAs<ParticleFollow>(WindParticle!, boardView.Object) is not { } gust) return;
        gust.Time = Time;
        gust.EasingCurve = Curve;
        gust.Cadence = Cadence;
        gust.ScalePercentage = ScalePercentage;
        (gust.StartStretch, gust.EndStretch) = (StartStretch, EndStretch);
        gust.Path = [.. directionalGravityPath.Select(cell => boardView.GetPiecePosition(cell, Match3Constants.MATCHABLE_LAYER) - boardView.Object.Position)];
        gust.Init();
    }
}

/// <summary>Follows a way for ever, with a pause between the rounds.</summary>
public sealed class ParticleFollow : Component
{
    Sequence? sequence;

    public float Time = 1, Cadence;
    public Curve? EasingCurve;
    public List<Vector3> Path = [];
    public float StartStretch = 1, EndStretch = 1;
    public float ScalePercentage = .1f;

    public void Init()
    {
        if (Path.Count > 1)
        {
            // It comes from beyond the way and leaves it again.
            var (before, behind) = (Path[0] + (Path[0] - Path[1]) * StartStretch, Path[^1] + (Path[^1] - Path[^2]) * EndStretch);
            Path = [before, .. Path, behind];
        }
        Object.LocalPosition = Path[0];
        float part = Time * ScalePercentage;
        var way = Sequence.Of(Object.LocalMoveAlong([.. Path], Time)).Insert(0, Object.ScaleTo(1, part)).Insert(Time - part, Object.ScaleTo(0, part)).Along(EasingCurve);
        sequence = Sequence.Of(way).Append(() => (Object.LocalPosition, Object.LocalScale) = (Path[0], default)).Prepend(Cadence / 2).Append(Cadence / 2).Forever().Play();
    }

    protected override void OnDestroyed() => sequence?.Kill();
}
