using System.Numerics;

namespace Engine;

/// <summary>Works out sun and shade: looks along the light from many directions and asks for every bit of surface who sees it.</summary>
static class Daylight
{
    // The game needs a core for itself, and the machine one.
    static readonly ParallelOptions cores = new() { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount - 2) };

    /// <param name="casters">What stands in the light.</param>
    /// <param name="within">Only what lies in these bounds, before or behind them matters.</param>
    public static void Shine(IReadOnlyList<Lit> things, IReadOnlyList<(Mesh Mesh, Matrix4x4 Place)> casters, Bounds within)
    {
        if (things.Count == 0) return;
        var maps = new DepthMap[Rays.Count];
        for (int i = 0; i < maps.Length; i++) maps[i] = new(DepthMap.SizeFor(within));
        var nets = things.SelectMany(thing => thing.Mesh.Lit.Select(net => (thing, net))).ToArray();
        for (int first = 0; first < SkyDirections.All.Length; first += maps.Length)
        {
            Parallel.For(0, maps.Length, cores, i => Cast(maps[i], SkyDirections.All[first + i], casters, within));
            var rays = new Rays(maps, first);
            Parallel.ForEach(nets, cores, n => rays.Add(n.thing, n.net));
        }
        foreach (var map in maps) map.Dispose();
    }

    static void Cast(DepthMap map, (Vector3 Way, bool IsSun) from, IReadOnlyList<(Mesh Mesh, Matrix4x4 Place)> casters, Bounds within)
    {
        map.Aim(from.Way, within);
        foreach (var (mesh, place) in casters)
            map.Add(from.IsSun ? mesh.Casters.AsSpan(0, mesh.SunCasters) : mesh.Casters, place);
    }
}
