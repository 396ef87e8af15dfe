/*
 * Names each sorting layer by its index in one fixed array, so the array's order is the layers'
 * order.
 */
namespace Engine;

/// <summary>The scene's layers by name, back to front.</summary>
static class SortingLayers
{
    static readonly string[] names = ["Default", "Match3Pieces", "Match3Overlay", "Match3Spotlight"];

    public static string Name(int layer) => names[layer];

    public static int Find(string name)
    {
        int layer = Array.IndexOf(names, name);
        if (layer >= 0) return layer;
        // An unknown name counts as "Default" after the warning.
        Log.Warning($"There is no sorting layer \"{name}\"");
        return 0;
    }
}
