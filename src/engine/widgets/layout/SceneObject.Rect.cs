namespace Engine;

public sealed partial class SceneObject
{
    /// <summary>Its place on a canvas. It gets one when it's first asked for.</summary>
    public Rect Rect => Get<Rect>() ?? Add(new Rect());

    // Rectangles are right at any time, also in a tree that is still being built.
    partial void Hung() => Get<Rect>()?.Fit();

    partial void Joined(Component component)
    {
        if (component is not Rect rect) return;
        rect.Fit();
        foreach (var child in children) child.Get<Rect>()?.Fit();
    }

    partial void Reordered()
    {
        if (Alive && Get<Rect>() is { } rect) rect.Changed();
    }
}
