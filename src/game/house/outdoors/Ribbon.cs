/*
 * Bends a smooth line through the given places once, when it is made, and then measures distances
 * to it or lays it as a flat strip.
 */
using System.Numerics;

namespace Lunvik.House.Outdoors;

/// <summary>A way or a brook: a line that bends softly through some places on the ground.</summary>
sealed class Ribbon(params Vector2[] places)
{
    const int Steps = 12;

    /// <summary>
    /// Twelve points to a gap plus the last place, so four places give 37. At the ends the
    /// outermost place stands in for its missing neighbour.
    /// </summary>
    readonly Vector2[] line =
    [
        .. from i in Enumerable.Range(0, places.Length - 1)
           from step in Enumerable.Range(0, Steps)
           select Bend(places[Math.Max(0, i - 1)], places[i], places[i + 1], places[Math.Min(places.Length - 1, i + 2)], (float)step / Steps),
        places[^1],
    ];

    /// <summary>
    /// At t = 0 this gives from and at t = 1 it gives to, so the line passes through the places
    /// themselves.
    /// </summary>
    static Vector2 Bend(Vector2 before, Vector2 from, Vector2 to, Vector2 after, float t) =>
        .5f * (2 * from + (to - before) * t + (2 * before - 5 * from + 4 * to - after) * t * t + (3 * from - before - 3 * to + after) * t * t * t);

    public float DistanceTo(Vector2 place) => line.Min(p => Vector2.Distance(p, place));

    /// <summary>Lays it on the ground, so high above it.</summary>
    public void Lay(Solid s, float width, float height, uint colour, Func<Vector2, float>? ground = null)
    {
        var points = new SolidPoint[line.Length, 2];
        for (int i = 0; i < line.Length; i++)
        {
            // The direction comes from the points on both sides, so these must not coincide: a
            // zero length can't be normalized.
            var way = Vector2.Normalize(line[Math.Min(i + 1, line.Length - 1)] - line[Math.Max(i - 1, 0)]) * (width / 2);
            for (int side = 0; side < 2; side++)
            {
                var at = line[i] + new Vector2(way.Y, -way.X) * (side * 2 - 1);
                points[i, side] = new(new(at.X, height + (ground?.Invoke(at) ?? 0), at.Y), Vector3.UnitY, Solid.Rgb(colour));
            }
        }
        s.Add(points);
    }
}
