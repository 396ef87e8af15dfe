namespace Match3Base;

/// <summary>How something crosses the screen: it grows, then shrinks and turns.</summary>
public abstract class FlightConfig : Asset
{
    /// <summary>The time follows from the way across; it is never longer than <see cref="MinTime"/>.</summary>
    public bool SpeedBased;

    public float Speed = 1;
    public float MinTime = 1.7f;
    public Curve? EaseHorizontalMovement, EaseVerticalMovement;

    /// <summary>The part of the way on which it grows, and in seconds when it begins to shrink and turn.</summary>
    public float ScaleUpPercentage = .2f;
    public float ScaleUp = 1.1f;
    public Curve? EaseScaleUp;
    public float ScaleDown = .83f;
    public Curve? EaseScaleDown;
    public float Rotation;
    public Ease EaseRotation = Ease.OutQuad;
    public float OffsetX, OffsetY;

    protected float TimeFor(float wayAcross) => SpeedBased ? MathF.Min(MinTime, MathF.Abs(wayAcross) / Speed) : MinTime;
}
