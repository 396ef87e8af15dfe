using System.Numerics;

namespace Engine;

/// <summary>Tweens of a thing's place, turn and size. Where nothing else is said, places are the world's.</summary>
public static class Moves
{
    extension(SceneObject o)
    {
        public Tween<Vector3> MoveTo(Vector3 to, float seconds) => Tween.To(() => o.Position, v => o.Position = v, to, seconds, o);
        public Tween<float> MoveXTo(float x, float seconds) => Tween.To(() => o.Position.X, v => o.Position = o.Position with { X = v }, x, seconds, o);
        public Tween<float> MoveYTo(float y, float seconds) => Tween.To(() => o.Position.Y, v => o.Position = o.Position with { Y = v }, y, seconds, o);
        public Tween<float> MoveZTo(float z, float seconds) => Tween.To(() => o.Position.Z, v => o.Position = o.Position with { Z = v }, z, seconds, o);

        public Tween<Vector3> LocalMoveTo(Vector3 to, float seconds) => Tween.To(() => o.LocalPosition, v => o.LocalPosition = v, to, seconds, o);
        public Tween<float> LocalMoveYTo(float y, float seconds) => Tween.To(() => o.LocalPosition.Y, v => o.LocalPosition = o.LocalPosition with { Y = v }, y, seconds, o);

        /// <summary>Along straight lines or a curve through all points, at an even pace. It begins on the first one.</summary>
        public Tween<float> MoveAlong(ReadOnlySpan<Vector3> points, float seconds, bool curved = true)
        {
            var path = new MotionPath(points, curved);
            return Tween.Value(0f, 1f, seconds, part => o.Position = path.At(part)).For(o);
        }

        public Tween<float> LocalMoveAlong(ReadOnlySpan<Vector3> points, float seconds, bool curved = true)
        {
            var path = new MotionPath(points, curved);
            return Tween.Value(0f, 1f, seconds, part => o.LocalPosition = path.At(part)).For(o);
        }

        public Tween<Vector3> ScaleTo(float to, float seconds) => o.ScaleTo(new Vector3(to), seconds);
        public Tween<Vector3> ScaleTo(Vector3 to, float seconds) => Tween.To(() => o.LocalScale, v => o.LocalScale = v, to, seconds, o);

        /// <summary>To these angles by the shortest way.</summary>
        public Tween<Vector3> TurnTo(Vector3 angles, float seconds) =>
            Tween.To(() => angles - Shortest(angles - o.LocalAngles), v => o.LocalAngles = v, angles, seconds, o);

        /// <summary>By these angles, also more than once round.</summary>
        public Tween<Vector3> TurnBy(Vector3 angles, float seconds) =>
            Tween.To(() => o.LocalAngles, v => o.LocalAngles = v, angles, seconds, o).Relative();

        /// <summary>Swings there and back, less each time, and ends exactly as it began. Elasticity says how far it swings to the other side.</summary>
        public Tween<float> PunchScale(Vector3 by, float seconds, int swings = 2, float elasticity = 1) =>
            Punch(o, () => o.LocalScale, v => o.LocalScale = v, by, seconds, swings, elasticity);

        public Tween<float> PunchTurn(Vector3 by, float seconds, int swings = 2, float elasticity = 1) =>
            Punch(o, () => o.LocalAngles, v => o.LocalAngles = v, by, seconds, swings, elasticity);
    }

    /// <summary>Begins at this size on all sides.</summary>
    public static Tween<Vector3> From(this Tween<Vector3> scaling, float size) => scaling.From(new Vector3(size));

    static Tween<float> Punch(SceneObject o, Func<Vector3> get, Action<Vector3> set, Vector3 by, float seconds, int swings, float elasticity)
    {
        Vector3? rest = null;
        return Tween.Value(0f, 1f, seconds, part => set((rest ??= get()) + by * Swing(part, Math.Max(swings, 1), elasticity))).For(o);
    }

    static float Swing(float part, int swings, float elasticity)
    {
        if (part >= 1) return 0;
        float swing = (1 - part) * MathF.Sin(MathF.PI * swings * part);
        return swing < 0 ? swing * elasticity : swing;
    }

    static Vector3 Shortest(Vector3 turn) => new(Shortest(turn.X), Shortest(turn.Y), Shortest(turn.Z));
    static float Shortest(float degrees) => MathF.IEEERemainder(degrees, 360);
}
