namespace Lunvik.Gallery;

/// <summary>All furniture: a column for each kind of place, a row for each style.</summary>
static class FurniturePage
{
    static readonly string[] places =
    [
        "Sofa", "Armchair", "LowTable", "FloorLamp", "Bookcase", "Rug", "Bed", "Wardrobe",
        "Stove", "DiningTable", "Cupboard", "Bathtub", "Basin", "Plant", "Wall", "Treasure",
    ];
    static readonly string[] styles = ["SunnyWood", "SeaShell", "RoseDream", "RoyalRest", "ForestNook", "MoonKitchenGarden"];

    public static SceneObject Build()
    {
        var pieces = from style in styles
                     from place in places
                     select new SceneObject(place) { new Rect(), new Portrait { Of = Template.At($"Furniture/{place}/{style}") } };
        var grid = Kit.Grid(places.Length, new(106, 146), 4, [.. pieces]);
        grid.Get<Grid>()!.Margins = new(30, 30, 30, 40);
        grid.Add(new Image("ui/panel") { Edges = .6f });
        return grid.Hold(Anchor.Middle, 0, 20);
    }
}
