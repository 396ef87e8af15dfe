using System.Reflection;

namespace Game.Tests;

public class FurnitureTests
{
    static readonly string[] places = ["Stove", "DiningTable", "Cupboard", "Bathtub", "Basin", "Plant", "Wall", "Treasure", "Sofa", "Armchair", "LowTable", "FloorLamp", "Bookcase", "Rug", "Bed", "Wardrobe"];
    static readonly string[] styles = ["SunnyWood", "SeaShell", "RoseDream", "RoyalRest", "ForestNook", "MoonKitchenGarden"];

    [Fact]
    public void EachPlaceHasSomethingInEachStyleThatFitsIntoARoom()
    {
        Assembly.Load("Game");
        var world = new World { WaitsForLoads = true };
        var pieces = places.SelectMany(place => styles.Select(style => Template.At($"Furniture/{place}/{style}")!.Copy())).ToList();
        world.Frame(.02f);
        world.Frame(.02f);
        foreach (var piece in pieces)
        {
            var renderer = piece.Get<MeshRenderer>()!;
            Assert.True(renderer.IsReady, piece.Name);
            var (low, size) = (renderer.Bounds.Low, renderer.Bounds.Size);
            Assert.True(low.Y is > -.05f and < .1f && size.X < 2.7f && size.Y < 2.6f && size.Z < 2.7f, $"{piece.Name} measures {size} from {low}");
        }
    }
}
