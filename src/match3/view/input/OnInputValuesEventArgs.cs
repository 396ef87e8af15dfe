namespace Match3Base;

/// <summary>How a piece answers a finger.</summary>
/// <param name="MovementThreshold">So far a piece must have been pulled, in cells.</param>
/// <param name="DeadZone">So far the finger must go before the piece follows, in centimetres.</param>
/// <param name="FollowRatio">In percent of the finger's way.</param>
public sealed record OnInputValuesEventArgs(
    float MovementThreshold = .4f, float DeadZone = .2f, float FollowRatio = 100, bool FollowFinger = true, bool SwapOnRelease = false, bool SwapOnThreshold = true);
