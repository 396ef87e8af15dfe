using System.Numerics;

namespace Match3Base;

/// <summary>How a thing flies across the screen, and back if it's a boomerang. Places are those of its canvas.</summary>
public sealed class HUDElementAnimationConfig : FlightConfig
{
    public bool Boomerang;

    /// <summary>So long it stays there before it comes back.</summary>
    public float TimeToBoomerang = 1;

    public float StartingScale = 1;

    public Sequence CreateAnimationSequence(Rect obj, Vector2 targetPos)
    {
        var (o, from, size, angles) = (obj.Object, obj.AnchoredPosition, obj.Object.LocalScale, obj.Object.LocalAngles);
        float pathTime = TimeFor(targetPos.X - from.X);
        float growing = ScaleUpPercentage * pathTime, rest = MathF.Max(0, pathTime - ScaleUpPercentage);
        var sequence = new Sequence();
        if (Boomerang)
        {
            sequence.Insert(0, o.ScaleTo(size * StartingScale, growing).Along(EaseScaleUp).Delay(TimeToBoomerang));
            sequence.Insert(0, o.TurnTo(angles, growing).Ease(EaseRotation).Delay(TimeToBoomerang));
        }
        sequence.Insert(0, o.ScaleTo(size * ScaleUp, growing).Along(EaseScaleUp));
        sequence.Insert(ScaleUpPercentage, o.ScaleTo(size * ScaleDown, rest).Along(EaseScaleDown));
        sequence.Insert(ScaleUpPercentage, o.TurnTo(Vector3.Transform(new(0, 0, Rotation), o.LocalRotation), rest).Ease(EaseRotation));
        o.LocalScale = size * StartingScale;

        sequence.Insert(0, obj.SlideXTo(targetPos.X + OffsetX, pathTime).Along(EaseHorizontalMovement));
        sequence.Insert(0, obj.SlideYTo(targetPos.Y + OffsetY, pathTime).Along(EaseVerticalMovement));
        if (Boomerang) sequence.Insert(0, obj.SlideTo(from, pathTime).Along(EaseHorizontalMovement).Delay(TimeToBoomerang));
        return sequence;
    }
}
