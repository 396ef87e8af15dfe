using System.Numerics;

namespace Match3Base;

public enum TweenDirection { To, From }

/// <summary>A motion that a screen's event starts.</summary>
public abstract record BaseTweenParams
{
    public TweenDirection Direction { get; init; }
    public float Duration { get; init; }
    public float Delay { get; init; }
    public Ease TweenEase { get; init; } = Ease.Linear;

    /// <summary>Counts where the ease is unset.</summary>
    public Curve? EaseCurve { get; init; }

    /// <summary>Only whole units are shown.</summary>
    public bool Snap { get; init; }

    protected abstract Tween<Vector3> DoFunction();

    public Tween Do()
    {
        var tween = DoFunction().Delay(Delay);
        if (Snap) tween.Snapped();
        if (TweenEase != Ease.Unset) tween.Ease(TweenEase);
        else tween.Along(EaseCurve);
        if (Direction == TweenDirection.From) tween.Backwards();
        return tween.Play();
    }
}

/// <summary>Moves a thing to where another one is.</summary>
public sealed record MoveTransformTween(SceneObject Target, SceneObject Value) : BaseTweenParams
{
    protected override Tween<Vector3> DoFunction() => Target.LocalMoveTo(Value.LocalPosition, Duration);
}

/// <summary>Moves a widget to where another one is anchored.</summary>
public sealed record MoveRectTransformTween(Rect Target, Rect Value) : BaseTweenParams
{
    protected override Tween<Vector3> DoFunction() => Target.Object.LocalMoveTo(new(Value.AnchoredPosition, 0), Duration);
}
