using System.Numerics;

namespace Engine;

/// <summary>A place on a strip: how wide it is there, and its colour.</summary>
public readonly record struct Knot(Vector2 At, float Width, Colour Tint);

public sealed partial class Brush
{
    /// <summary>Draws a band through all knots, for trails and bolts. Its edges are soft.</summary>
    public void Strip(in Matrix4x4 place, ReadOnlySpan<Knot> knots, float light = 0)
    {
        if (knots.Length < 2 || Fade <= 0) return;
        var m = place * View;
        var corner = new Corner(new(m.M41, m.M42, m.M43, m.M44), new(m.M11, m.M12, m.M13, m.M14), new(m.M21, m.M22, m.M23, m.M24));
        var white = atlas.White(state.Texture);
        Open(white.Texture);
        var last = Side(knots, 0);
        for (int i = 1; i < knots.Length; i++)
        {
            var side = Side(knots, i);
            var (a, b) = (knots[i - 1], knots[i]);
            uint from = a.Tint.Pack(Fade, light), to = b.Tint.Pack(Fade, light);
            // From the clear edge to the full middle and to the other edge.
            Half(corner, a.At, b.At, last, side, from, to, white.Low);
            Half(corner, a.At, b.At, -last, -side, from, to, white.Low);
            last = side;
        }
    }

    void Half(in Corner c, Vector2 a, Vector2 b, Vector2 aside, Vector2 beside, uint from, uint to, Vector2 uv)
    {
        var v = Reserve();
        v[0] = new(c[a.X, a.Y], uv, from, 0);
        v[1] = new(c[b.X, b.Y], uv, to, 0);
        v[2] = new(c[b.X + beside.X, b.Y + beside.Y], uv, 0, 0);
        v[3] = new(c[a.X + aside.X, a.Y + aside.Y], uv, 0, 0);
    }

    static Vector2 Side(ReadOnlySpan<Knot> knots, int i)
    {
        var way = knots[Math.Min(i + 1, knots.Length - 1)].At - knots[Math.Max(i - 1, 0)].At;
        float length = way.Length();
        return length < 1e-6f ? default : new Vector2(-way.Y, way.X) / length * (knots[i].Width / 2);
    }
}
