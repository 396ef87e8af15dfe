using System.Numerics;

namespace Engine;

/// <summary>What light from one direction meets first, in a square of so many texels.</summary>
sealed class DepthMap(int size)
{
    const float Deepest = ushort.MaxValue;

    readonly ushort[] depths = new ushort[size * size];

    public int Size => size;
    public ReadOnlySpan<ushort> Depths => depths;

    /// <summary>From the world to texels, and to a depth that grows along the light.</summary>
    public Matrix4x4 View { get; private set; }

    /// <param name="towards">Where the light comes from.</param>
    /// <param name="within">What must fit in. What stands farther out is kept if it's before or behind that.</param>
    public void Aim(Vector3 towards, Bounds within)
    {
        var right = Vector3.Normalize(Vector3.Cross(MathF.Abs(towards.Y) > .95f ? Vector3.UnitX : Vector3.UnitY, towards));
        var up = Vector3.Cross(towards, right);
        var (x, y, z) = (Row(right, size), Row(up, size), Row(-towards, Deepest));
        View = new(x.X, y.X, z.X, 0, x.Y, y.Y, z.Y, 0, x.Z, y.Z, z.Z, 0, x.W, y.W, z.W, 1);
        Array.Fill(depths, ushort.MaxValue);

        Vector4 Row(Vector3 way, float length)
        {
            float reach = Vector3.Dot(Vector3.Abs(way), within.Extents) + .05f, scale = length / (2 * reach);
            return new(way * scale, length / 2 - Vector3.Dot(way, within.Centre) * scale);
        }
    }

    /// <param name="corners">Three for each triangle.</param>
    public void Add(ReadOnlySpan<Vector3> corners, in Matrix4x4 place)
    {
        var view = place * View;
        for (int i = 0; i + 2 < corners.Length; i += 3)
            Fill(Vector3.Transform(corners[i], view), Vector3.Transform(corners[i + 1], view), Vector3.Transform(corners[i + 2], view));
    }

    void Fill(Vector3 a, Vector3 b, Vector3 c)
    {
        Vector3 ab = b - a, ac = c - a;
        float area = ab.X * ac.Y - ab.Y * ac.X;
        if (MathF.Abs(area) < 1e-4f) return;
        float right = (ab.Z * ac.Y - ac.Z * ab.Y) / area, down = (ac.Z * ab.X - ab.Z * ac.X) / area;
        int first = Math.Max(0, (int)MathF.Ceiling(MathF.Min(a.Y, MathF.Min(b.Y, c.Y)) - .5f));
        int last = Math.Min(size - 1, (int)MathF.Floor(MathF.Max(a.Y, MathF.Max(b.Y, c.Y)) - .5f));
        for (int y = first; y <= last; y++)
        {
            var (low, high) = (float.MaxValue, float.MinValue);
            Cross(a, b, y + .5f, ref low, ref high);
            Cross(b, c, y + .5f, ref low, ref high);
            Cross(c, a, y + .5f, ref low, ref high);
            int from = Math.Max(0, (int)MathF.Ceiling(low - .5f)), to = Math.Min(size - 1, (int)MathF.Floor(high - .5f));
            if (from > to) continue;
            float depth = a.Z + (from + .5f - a.X) * right + (y + .5f - a.Y) * down;
            foreach (ref ushort texel in depths.AsSpan(y * size + from, to - from + 1))
            {
                float here = Math.Clamp(depth, 0, Deepest);
                if (here < texel) texel = (ushort)here;
                depth += right;
            }
        }
    }

    /// <summary>Where an edge meets the middle of a row.</summary>
    static void Cross(Vector3 p, Vector3 q, float y, ref float low, ref float high)
    {
        if (p.Y <= y == q.Y <= y) return;
        float x = p.X + (y - p.Y) * (q.X - p.X) / (q.Y - p.Y);
        (low, high) = (MathF.Min(low, x), MathF.Max(high, x));
    }

    /// <summary>Whether nothing stands between a place and the light. Beyond the map nothing does.</summary>
    public bool Reaches(Vector3 place)
    {
        var at = Vector3.Transform(place, View);
        int x = (int)MathF.Floor(at.X), y = (int)MathF.Floor(at.Y);
        return (uint)x >= size || (uint)y >= size || at.Z <= depths[y * size + x] + 1;
    }
}
