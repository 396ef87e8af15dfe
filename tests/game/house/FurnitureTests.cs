using System.Reflection;
using Lunvik.House.Plans;

namespace Game.Tests;

public class FurnitureTests
{
    [Fact]
    public void Everything_keeps_to_the_footprint_of_its_kind()
    {
        Assembly.Load("Game");
        var world = new World { WaitsForLoads = true };
        var pieces = Template.Below("Furniture/").ToDictionary(static t => t.Path, static t => t.Copy().Get<MeshRenderer>()!);
        world.Frame(.02f);
        world.Frame(.02f);
        Assert.NotEmpty(pieces);
        Assert.Empty(pieces.Where(static p => !p.Value.IsReady || !Fits(p.Key.Split('/')[1], p.Value.Bounds)).Select(static p => $"{p.Key}: {p.Value.Bounds}"));
    }

    static bool Fits(string kind, Bounds thing)
    {
        var (low, high) = (thing.Low, thing.High);
        // What hangs has its height where the others have their depth.
        bool hangs = kind is "Wall";
        var print = Footprint.Of(hangs ? "picture" : kind.ToLowerInvariant())!;
        var (back, front) = hangs ? (low.Y, high.Y) : (low.Z, high.Z);
        return low.Y > -.05f && high.Y < 2.6f && low.X >= -print.Left && high.X <= print.Right && back >= -print.Back && front <= print.Front;
    }
}
