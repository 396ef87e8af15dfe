using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Works out sun and shade: looks along the light from many directions and asks for every bit of surface who sees it.</summary>
static class Daylight
{
    /// <summary>So far round the rooms their setting is lit with shadows.</summary>
    const float Surroundings = 9;

    // The game needs a core for itself, and the machine one.
    static readonly ParallelOptions cores = new() { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount - 2) };

    /// <summary>Pictures of the light on some of all that stands there. Rooms are lit as if nothing lay round them.</summary>
    public static List<byte[]> On(List<Standing> things, List<Standing> all)
    {
        var lit = things.ConvertAll(static t => new Lit(t));
        var rooms = all.FindAll(static t => !t.IsSetting);
        // A setting is only lit while a house loads: then no core is kept free.
        Parallel.Invoke(
            () => Shine(lit.FindAll(static l => !l.Thing.IsSetting), rooms, Around(rooms)),
            () => Shine(lit.FindAll(static l => l.Thing.IsSetting), all, rooms.Count > 0 ? Around(rooms).Grown(Surroundings) : Around(all)));
        return lit.ConvertAll(static l => l.ToBytes());
    }

    static Bounds Around(List<Standing> things) => things.Count == 0 ? default : things.Select(static t => t.Bounds).Aggregate(static (a, b) => a.With(b));

    /// <param name="casters">What stands in the light.</param>
    /// <param name="within">Only what lies in these bounds, before or behind them matters.</param>
    static void Shine(List<Lit> things, List<Standing> casters, Bounds within)
    {
        if (things.Count == 0) return;
        var maps = new DepthMap[Rays.Count];
        for (int i = 0; i < maps.Length; i++) maps[i] = new(DepthMap.SizeFor(within));
        var nets = things.SelectMany(thing => thing.Thing.Mesh.Lit.Select(net => (thing, net))).ToArray();
        for (int first = 0; first < SkyDirections.All.Length; first += maps.Length)
        {
            Parallel.For(0, maps.Length, cores, i => Cast(maps[i], SkyDirections.All[first + i], casters, within));
            var rays = new Rays(maps, first);
            Parallel.ForEach(nets, cores, n => rays.Add(n.thing, n.net));
        }
        foreach (var map in maps) map.Dispose();
    }

    /// <summary>As if nothing threw a shadow: quick enough for something that has just come.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static byte[] Plain(Mesh mesh, in Matrix4x4 place)
    {
        const float OpenSky = .67f;
        var thing = new Lit(new(mesh, place, false));
        foreach (var lit in mesh.Lit)
            for (int r = 0; r + 1 < lit.Net.Rows; r++)
                for (int c = 0; c + 1 < lit.Net.Columns; c++)
                {
                    int down = lit.Down[r + 1] - lit.Down[r], right = lit.Right[c + 1] - lit.Right[c];
                    for (int i = 0; i <= down; i++)
                        for (int j = 0; j <= right; j++)
                        {
                            var up = Vector3.Normalize(Vector3.TransformNormal(lit.At(r, c, (float)i / down, (float)j / right).Normal, place));
                            thing.Sum[(lit.Y + lit.Down[r] + i) * mesh.LightWidth + lit.X + lit.Right[c] + j] = new(MathF.Max(0, Vector3.Dot(up, SkyDirections.Sun)), OpenSky * (.5f + up.Y / 2));
                        }
                }
        return thing.ToBytes();
    }

    static void Cast(DepthMap map, (Vector3 Way, bool IsSun) from, List<Standing> casters, Bounds within)
    {
        map.Aim(from.Way, within);
        foreach (var caster in casters)
            map.Add(from.IsSun ? caster.Mesh.Casters.AsSpan(0, caster.Mesh.SunCasters) : caster.Mesh.Casters, caster.Place);
    }
}
