using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>Eight directions of light side by side, as wide as the processor calculates.</summary>
sealed unsafe class Rays
{
    public const int Count = 8;

    readonly DepthMap[] maps;
    readonly int size;
    readonly Vector2 share;
    readonly Vector256<float>[] way = new Vector256<float>[3], x = new Vector256<float>[4], y = new Vector256<float>[4], depth = new Vector256<float>[4];

    /// <param name="first">The first of the sky's directions that the maps show.</param>
    public Rays(DepthMap[] maps, int first)
    {
        (this.maps, size) = (maps, maps[0].Size);
        share = SkyDirections.All[first].IsSun ? new(1f / SkyDirections.FromSun, 0) : new(0, 1f / SkyDirections.FromSky);
        for (int i = 0; i < Count; i++)
        {
            var (from, view) = (SkyDirections.All[first + i].Way, maps[i].View);
            for (int k = 0; k < 3; k++) way[k] = way[k].WithElement(i, from[k]);
            for (int k = 0; k < 4; k++) (x[k], y[k], depth[k]) = (x[k].WithElement(i, view[k, 0]), y[k].WithElement(i, view[k, 1]), depth[k].WithElement(i, view[k, 2]));
        }
    }

    /// <summary>Adds their light to all texels of a net.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Add(Lit thing, LitNet lit)
    {
        var place = thing.Thing.Place;
        for (int r = 0; r + 1 < lit.Net.Rows; r++)
            for (int c = 0; c + 1 < lit.Net.Columns; c++)
            {
                // The last row and column of texels belong to the last points.
                int down = lit.Down[r + 1] - lit.Down[r], right = lit.Right[c + 1] - lit.Right[c];
                int rows = r + 2 < lit.Net.Rows ? down : down + 1, columns = c + 2 < lit.Net.Columns ? right : right + 1;
                for (int i = 0; i < rows; i++)
                {
                    var (at, normal) = lit.At(r, c, (float)i / down, 0);
                    var (end, endNormal) = lit.At(r, c, (float)i / down, 1);
                    (at, normal) = (Vector3.Transform(at, place), Vector3.TransformNormal(normal, place));
                    var step = (Vector3.Transform(end, place) - at) / right;
                    var bend = (Vector3.TransformNormal(endNormal, place) - normal) / right;
                    int start = (lit.Y + lit.Down[r] + i) * thing.Thing.Mesh.LightWidth + lit.X + lit.Right[c];
                    for (int j = 0; j < columns; j++)
                    {
                        var up = Vector3.Normalize(normal + bend * j);
                        thing.Sum[start + j] += share * Seen(at + step * j + up * DepthMap.Clearance, up);
                    }
                }
            }
    }

    /// <summary>How much of these directions a surface sees: one that looks straight at a light counts whole.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    float Seen(Vector3 at, Vector3 normal)
    {
        var facing = Vector256.MaxNative(way[0] * normal.X + way[1] * normal.Y + way[2] * normal.Z, Vector256<float>.Zero);
        if (facing == Vector256<float>.Zero) return 0;
        var column = Vector256.ConvertToInt32Native(x[0] * at.X + x[1] * at.Y + x[2] * at.Z + x[3]);
        var row = Vector256.ConvertToInt32Native(y[0] * at.X + y[1] * at.Y + y[2] * at.Z + y[3]);
        var deep = depth[0] * at.X + depth[1] * at.Y + depth[2] * at.Z + depth[3];
        int* places = stackalloc int[Count];
        (row * size + column).Store(places);
        // Beyond the map nothing stands in the light.
        var end = Vector256.Create((uint)size);
        uint outside = (Vector256.GreaterThanOrEqual(column.AsUInt32(), end) | Vector256.GreaterThanOrEqual(row.AsUInt32(), end)).ExtractMostSignificantBits();
        float* nearest = stackalloc float[Count];
        for (int i = 0; i < Count; i++) nearest[i] = (outside >> i & 1) != 0 ? float.MaxValue : maps[i].Depths[places[i]];
        var seen = Vector256.LessThanOrEqual(deep, Vector256.Load(nearest) + Vector256<float>.One);
        return Vector256.Sum(facing & seen);
    }
}
