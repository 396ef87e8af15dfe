using System.Numerics;

namespace Match3Base;

/// <summary>A glove shows on the board what to do: it pulls a piece to the next cell, or taps twice.</summary>
public sealed class SpotlightHand : Component
{
    const float WaySeconds = .6f, PauseSeconds = .7f, LiftSeconds = .18f, TapSeconds = .14f, Lifted = 1.12f;

    Sequence? motion;

    public required SceneObject Glove { get; init; }
    public required SceneObject Arrow { get; init; }

    /// <param name="to">No direction: it taps.</param>
    public void Show(Vector3 place, Direction to)
    {
        motion?.Kill();
        Object.Active = true;
        Object.LocalPosition = place;
        bool taps = to == Direction.None;
        var step = new GridPosition(0, 0) + to;
        var way = taps ? default : new Vector3(step.x, -step.y, 0);
        Arrow.Active = !taps;
        Arrow.LocalPosition = way / 2;
        Arrow.LocalAngles = new(0, 0, MathF.Atan2(way.Y, way.X) * 180 / MathF.PI + 90);
        Glove.LocalPosition = default;
        Glove.LocalScale = new(Lifted);
        Arrow.LocalScale = default;
        motion = (taps ? Tap() : Pull(way)).For(Object).Forever().Play();
    }

    /// <summary>The arrow comes and goes with each pull: between them the player sees the two pieces that it lies on.</summary>
    Sequence Pull(Vector3 way) => Sequence.Of(
            Sequence.Together(Glove.ScaleTo(1, LiftSeconds), Arrow.ScaleTo(1, LiftSeconds)),
            Glove.LocalMoveTo(way, WaySeconds).Ease(Ease.InOutQuad),
            Sequence.Together(Glove.ScaleTo(Lifted, LiftSeconds), Arrow.ScaleTo(0, LiftSeconds)))
        .Append(Glove.LocalMoveTo(default, LiftSeconds * 2).Ease(Ease.InOutQuad)).Append(PauseSeconds);

    Sequence Tap()
    {
        var taps = new Sequence();
        for (int i = 0; i < 2; i++) taps.Append(Glove.ScaleTo(.9f, TapSeconds)).Append(Glove.ScaleTo(Lifted, TapSeconds));
        return taps.Append(PauseSeconds);
    }

    public void Hide()
    {
        motion?.Kill();
        Object.Active = false;
    }
}
