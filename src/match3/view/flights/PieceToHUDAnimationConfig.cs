using System.Numerics;

namespace Match3Base;

/// <summary>How a piece flies from the board to its counter.</summary>
public class PieceToHUDAnimationConfig : FlightConfig
{
    const float BeforeTheBoard = -7;

    /// <summary>Goes with it.</summary>
    public Template? Particles;

    public Sequence CreateAnimationSequence(SceneObject obj, Vector3 targetPos) => Build(obj, targetPos, out _);

    protected Sequence Build(SceneObject obj, Vector3 target, out Tween shrinking)
    {
        float pathTime = TimeFor(target.X - obj.Position.X);
        var sequence = new Sequence();
        shrinking = ScaleAndRotateTweens(obj, pathTime, sequence, new(0, 0, Rotation));
        return CreatePathTween(target, obj, BeforeTheBoard, pathTime, sequence);
    }

    /// <summary>Returns the last of them, the shrinking. It may turn more than once.</summary>
    public Tween ScaleAndRotateTweens(SceneObject obj, float pathTime, Sequence sequence, Vector3 turn)
    {
        // Short flights have no time left for the second part.
        float rest = MathF.Max(0, pathTime - ScaleUpPercentage);
        var size = obj.LocalScale;
        var shrinking = obj.ScaleTo(size * ScaleDown, rest).Along(EaseScaleDown);
        sequence.Insert(0, obj.ScaleTo(size * ScaleUp, ScaleUpPercentage * pathTime).Along(EaseScaleUp));
        sequence.Insert(ScaleUpPercentage, shrinking);
        sequence.Insert(ScaleUpPercentage, obj.TurnBy(turn, rest).Ease(EaseRotation));
        return shrinking;
    }

    public Sequence CreatePathTween(Vector3 targetPos, SceneObject obj, float bringToFront, float pathTime, Sequence sequence)
    {
        obj.Position = obj.Position with { Z = bringToFront };
        sequence.Insert(0, obj.MoveXTo(targetPos.X + OffsetX, pathTime).Along(EaseHorizontalMovement));
        sequence.Insert(0, obj.MoveYTo(targetPos.Y + OffsetY, pathTime).Along(EaseVerticalMovement));
        return sequence;
    }
}

/// <summary>A flight to a goal, which answers when the piece comes near.</summary>
public sealed class CollectPieceAnimationConfig : PieceToHUDAnimationConfig
{
    public Sequence CreateAnimationSequence(SceneObject obj, Vector3 targetPos, Action? answer)
    {
        var sequence = Build(obj, targetPos, out var shrinking);
        if (answer is not null) shrinking.OnComplete(answer);
        return sequence;
    }
}

/// <summary>The way of seeds that are scattered over the board.</summary>
public sealed class SpreadPiecesOnBoardAnimation : PieceToHUDAnimationConfig;

static class Drawn
{
    /// <summary>Shaped by a drawn curve, or as usual without one.</summary>
    public static T Along<T>(this T tween, Curve? curve) where T : Tween => curve is null ? tween : tween.Ease(curve);
}
