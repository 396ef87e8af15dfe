using System.Numerics;
using PricklePear;

namespace Drive;

/// <summary>Finds what the player would see.</summary>
static class Sight
{
    static IEnumerable<SceneObject> All => Scenes.Roots.SelectMany(Below);

    static IEnumerable<SceneObject> Below(SceneObject o) =>
        !o.ActiveInTree || o.Get<Canvas>() is { Enabled: false } ? [] : o.Children.SelectMany(Below).Prepend(o);

    /// <summary>Where to touch the thing of that name, or of a path's last part below the others.</summary>
    public static Vector2? Find(string path)
    {
        var names = path.Split('/');
        foreach (var o in All)
            if (Matches(o, names) && Place(o) is { } place && IsOnTop(o, place)) return place;
        return null;
    }

    static bool Matches(SceneObject o, ReadOnlySpan<string> names)
    {
        if (Name(o) != names[^1]) return false;
        if (names.Length == 1) return true;
        for (var parent = o.Parent; parent is not null; parent = parent.Parent)
            if (Matches(parent, names[..^1])) return true;
        return false;
    }

    // A template's copies are known by the template's name, too.
    static string Name(SceneObject o) => o.Name.Replace("(Clone)", "");

    static Vector2? Place(SceneObject o)
    {
        if (o.GetInParents<Canvas>() is { } canvas)
            return canvas.ToScreen(o.Get<Rect>() is { } rect ? Vector3.Transform(new(rect.Area.Centre, 0), o.Matrix) : o.Position);
        return Camera.Main?.ToScreen(o.GetInChildren<Renderer>()?.Bounds.Centre ?? o.Position);
    }

    static bool IsOnTop(SceneObject o, Vector2 place)
    {
        if (place.X < 0 || place.Y < 0 || place.X >= Screen.Width || place.Y >= Screen.Height) return false;
        var touched = Input.At(place);
        if (o.GetInParents<Canvas>() is null) return touched?.GetInParents<Canvas>() is null;
        for (var at = touched; at is not null; at = at.Parent)
            if (at == o) return true;
        return false;
    }

    public static IEnumerable<string> Texts() => All.SelectMany(o => o.Components).OfType<Text>().Where(t => t.IsRunning).Select(t => t.Plain);

    public static string Describe() =>
        $"The state is {Game.State}; texts: {string.Join(", ", Texts().Where(t => t != "").Take(20).Select(t => $"\"{t}\""))}";
}
