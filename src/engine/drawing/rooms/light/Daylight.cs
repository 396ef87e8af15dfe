using System.Numerics;
using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>A thing at its place, and the light that falls on each texel of it.</summary>
sealed class Lit(Mesh mesh, Matrix4x4 place)
{
    public Mesh Mesh => mesh;
    public Matrix4x4 Place => place;

    /// <summary>How much of the sun and of the sky each texel sees.</summary>
    public Vector2[] Sum { get; } = new Vector2[mesh.LightWidth * mesh.LightHeight];

    /// <summary>As a picture: sun red, sky green, with a little more contrast in the shade. Roots, because eight bits are enough for those.</summary>
    public byte[] ToBytes()
    {
        var bytes = new byte[Sum.Length * 4];
        for (int i = 0; i < Sum.Length; i++)
        {
            (bytes[4 * i], bytes[4 * i + 1]) = (Root(Sum[i].X), Root(MathF.Pow(Sum[i].Y * 1.5f, 1.25f)));
            bytes[4 * i + 3] = 255;
        }
        return bytes;
    }

    static byte Root(float light) => (byte)Math.Clamp(MathF.Sqrt(light) / 1.1f * 255 + .5f, 0, 255);
}

/// <summary>Works out sun and shade: looks along the light from many directions and asks for every bit of surface who sees it.</summary>
static class Daylight
{
    /// <summary>So many directions at a time: as wide as the processor calculates.</summary>
    const int Each = 8;

    /// <summary>A place must be so many metres clear of what shades it.</summary>
    const float Clearance = .022f;

    // The game needs a core for itself, and the machine one.
    static readonly ParallelOptions cores = new() { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount - 2) };

    /// <param name="casters">What stands in the light. Only what lies in these bounds matters.</param>
    public static void Shine(IReadOnlyList<Lit> things, IReadOnlyList<(Mesh Mesh, Matrix4x4 Place)> casters, Bounds within, int mapSize)
    {
        var maps = new DepthMap[Each];
        for (int i = 0; i < Each; i++) maps[i] = new(mapSize);
        var nets = things.SelectMany(thing => thing.Mesh.Lit.Select(net => (thing, net))).ToArray();
        for (int first = 0; first < SkyDirections.All.Length; first += Each)
        {
            Parallel.For(0, Each, cores, i => Cast(maps[i], SkyDirections.All[first + i], casters, within));
            var rays = new Rays(maps, first);
            Parallel.ForEach(nets, cores, n => rays.Add(n.thing, n.net));
        }
    }

    static void Cast(DepthMap map, (Vector3 Way, bool IsSun) from, IReadOnlyList<(Mesh Mesh, Matrix4x4 Place)> casters, Bounds within)
    {
        map.Aim(from.Way, within);
        foreach (var (mesh, place) in casters)
            map.Add(from.IsSun ? mesh.Casters.AsSpan(0, mesh.SunCasters) : mesh.Casters, place);
    }

    /// <summary>Eight directions side by side.</summary>
    sealed class Rays
    {
        readonly DepthMap[] maps;
        readonly bool isSun;
        readonly Vector256<float>[] way = new Vector256<float>[3], x = new Vector256<float>[4], y = new Vector256<float>[4], depth = new Vector256<float>[4];

        public Rays(DepthMap[] maps, int first)
        {
            this.maps = maps;
            isSun = SkyDirections.All[first].IsSun;
            for (int i = 0; i < Each; i++)
            {
                var (from, view) = (SkyDirections.All[first + i].Way, maps[i].View);
                for (int k = 0; k < 3; k++) way[k] = way[k].WithElement(i, from[k]);
                for (int k = 0; k < 4; k++) (x[k], y[k], depth[k]) = (x[k].WithElement(i, view[k, 0]), y[k].WithElement(i, view[k, 1]), depth[k].WithElement(i, view[k, 2]));
            }
        }

        public void Add(Lit thing, LitNet lit)
        {
            var place = thing.Place;
            for (int r = 0; r + 1 < lit.Net.Rows; r++)
                for (int c = 0; c + 1 < lit.Net.Columns; c++)
                {
                    // The last row and column of texels belong to the last points.
                    int down = lit.Down[r + 1] - lit.Down[r], right = lit.Right[c + 1] - lit.Right[c];
                    int rows = r + 2 < lit.Net.Rows ? down : down + 1, columns = c + 2 < lit.Net.Columns ? right : right + 1;
                    for (int i = 0; i < rows; i++)
                    {
                        int start = (lit.Y + lit.Down[r] + i) * thing.Mesh.LightWidth + lit.X + lit.Right[c];
                        for (int j = 0; j < columns; j++)
                        {
                            var (at, normal) = lit.At(r, c, (float)i / down, (float)j / right);
                            normal = Vector3.Normalize(Vector3.TransformNormal(normal, place));
                            float seen = Seen(Vector3.Transform(at, place) + normal * Clearance, normal);
                            thing.Sum[start + j] += isSun ? new Vector2(seen / SkyDirections.FromSun, 0) : new Vector2(0, seen / SkyDirections.FromSky);
                        }
                    }
                }
        }

        float Seen(Vector3 at, Vector3 normal)
        {
            var facing = Vector256.Max(way[0] * normal.X + way[1] * normal.Y + way[2] * normal.Z, Vector256<float>.Zero);
            if (facing == Vector256<float>.Zero) return 0;
            var column = Vector256.ConvertToInt32(Vector256.Floor(x[0] * at.X + x[1] * at.Y + x[2] * at.Z + x[3]));
            var row = Vector256.ConvertToInt32(Vector256.Floor(y[0] * at.X + y[1] * at.Y + y[2] * at.Z + y[3]));
            var deep = depth[0] * at.X + depth[1] * at.Y + depth[2] * at.Z + depth[3];
            float sum = 0;
            for (int i = 0; i < Each; i++)
            {
                if (facing[i] <= 0) continue;
                int size = maps[i].Size, u = column[i], v = row[i];
                if ((uint)u >= size || (uint)v >= size || deep[i] <= maps[i].Depths[v * size + u] + 1) sum += facing[i];
            }
            return sum;
        }
    }
}
