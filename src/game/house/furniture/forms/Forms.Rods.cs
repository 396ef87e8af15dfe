using System.Numerics;

namespace Lunvik.House.Furniture;

/// <summary>Handles, branches, straps and rings.</summary>
static partial class Forms
{
    /// <summary>A soft rod through points, each with its own thickness: handles, horns, branches. If it ends where it began it is a ring.</summary>
    public static void Rod(this Solid s, uint colour, params (float x, float y, float z, float r)[] way) => s.Band(colour, 1, way);

    /// <summary>A rod that is flattened: wide times as broad across its bend as it is thick.</summary>
    public static void Band(this Solid s, uint colour, float wide, params (float x, float y, float z, float r)[] way)
    {
        const int Caps = 2;
        float thick = way.Max(w => w.r);
        int around = thick < .03f ? 6 : thick < .07f ? 8 : thick < .14f ? 10 : 12, last = way.Length - 1, steps = last == 1 ? 1 : last > 5 ? 2 : thick < .03f ? 5 : 4;
        bool isRing = last > 1 && way[0] == way[last];
        var line = new List<Vector4>();
        for (int i = 0; i < last; i++)
            for (int k = 0; k < steps; k++) line.Add(Between(Point(i - 1), Point(i), Point(i + 1), Point(i + 2), k / (float)steps));
        line.Add(Point(last));
        // Each row: its middle, how thick it is, where the rod leads, and how far its surface looks along it.
        var rows = new List<(Vector3 Middle, float Thick, Vector3 Along, float Lean)>();
        for (int i = 0; i < line.Count; i++)
        {
            var (next, back) = (line[isRing && i == line.Count - 1 ? 1 : Math.Min(i + 1, line.Count - 1)], line[isRing && i == 0 ? ^2 : Math.Max(i - 1, 0)]);
            var (middle, along) = (Place(line[i]), Vector3.Normalize(Place(next) - Place(back)));
            float r = MathF.Max(.001f, line[i].W);
            for (int k = i == 0 && !isRing ? Caps : 0; k > 0; k--) Cap(k, -1);
            rows.Add((middle, r, along, 0));
            for (int k = 1; k <= (i == line.Count - 1 && !isRing ? Caps : 0); k++) Cap(k, 1);

            void Cap(int k, int side)
            {
                var (sin, cos) = MathF.SinCos(k * MathF.PI / 2 / Caps);
                rows.Add((middle + along * (r * sin * side), r * cos, along, sin * side));
            }
        }
        var across = Across(way);
        var turned = rows.ConvertAll(row =>
        {
            across = Vector3.Normalize(across - row.Along * Vector3.Dot(across, row.Along));
            return (Up: Vector3.Cross(row.Along, across), Across: across);
        });
        s.Net(colour, around, rows.Count - 1, (i, j) =>
        {
            var (middle, r, along, lean) = rows[j];
            var (sin, cos) = MathF.SinCos(i % around * MathF.Tau / around);
            return (middle + (turned[j].Across * (cos * wide) + turned[j].Up * sin) * r,
                (turned[j].Across * (cos / wide) + turned[j].Up * sin) * MathF.Sqrt(1 - lean * lean) + along * lean);
        });

        Vector4 Point(int i)
        {
            var (x, y, z, r) = way[isRing ? (i + last) % last : Math.Clamp(i, 0, last)];
            return new(x, y, z, r);
        }
    }

    static Vector3 Place(Vector4 v) => new(v.X, v.Y, v.Z);

    /// <summary>A point on the soft line from b to c that comes from a and goes on to d.</summary>
    static Vector4 Between(Vector4 a, Vector4 b, Vector4 c, Vector4 d, float t) => .5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);

    /// <summary>The direction square to the plane in which the rod bends most.</summary>
    static Vector3 Across((float x, float y, float z, float r)[] way)
    {
        var places = Array.ConvertAll(way, static w => new Vector3(w.x, w.y, w.z));
        var across = Vector3.Zero;
        for (int i = 1; i + 1 < places.Length; i++)
            if (Vector3.Cross(places[i] - places[i - 1], places[i + 1] - places[i]) is var bend && bend.LengthSquared() > across.LengthSquared()) across = bend;
        if (across.LengthSquared() > 1e-8f) return Vector3.Normalize(across);
        var line = places[^1] - places[0];
        return Vector3.Normalize(Vector3.Cross(line, MathF.Abs(line.Y) > MathF.Max(MathF.Abs(line.X), MathF.Abs(line.Z)) ? Vector3.UnitX : Vector3.UnitY));
    }
}
