using System.Numerics;

namespace Engine;

public sealed partial class Canvas
{
    /// <summary>Things of the scene that hang here side by side, sorted among themselves.</summary>
    readonly Sorted hung = new();

    /// <summary>From the world to the part of the screen that this canvas covers.</summary>
    Matrix4x4 View => Matrix4x4.Invert(Object.Matrix, out var back) ? back * Matrix4x4.CreateOrthographic(Size.X, Size.Y, -1000, 1000) : default;

    /// <summary>It has its own place above the scene.</summary>
    internal bool IsAbove => Outermost is { InWorld: false, IsRunning: true } outermost && (outermost == this || HasOwnOrder);

    /// <summary>Draws what lies above the scene at this canvas's order.</summary>
    internal void DrawAbove(Brush brush)
    {
        if (!IsAbove) return;
        var outermost = Outermost;
        brush.Look(outermost.View, Screen.Width, Screen.Height);
        // Before a camera it is small in the world, and its widgets still are as large as they say.
        brush.PixelsPerUnit = outermost.Scale;
        // Drawn apart from what it hangs in, it still fades and is clipped with that.
        BeginAll(Object.Parent, brush);
        Draw(brush);
        EndAll(Object.Parent, brush);
    }

    internal override void Draw(Brush brush)
    {
        float outside = brush.PixelsPerUnit;
        // A camera counts in units of the world.
        if (InWorld) brush.PixelsPerUnit *= Object.Scale.X;
        Draw(Object, brush);
        DrawHung(brush);
        // Solids are drawn elsewhere, and nothing would ever let them go.
        hung.Clear();
        brush.PixelsPerUnit = outside;
    }

    void Draw(SceneObject o, Brush brush)
    {
        if (!o.ActiveInTree) return;
        var components = o.OwnComponents;
        Begin(o, brush);
        for (int i = 0; i < components.Count; i++)
            if (components[i].IsRunning) Draw(components[i], brush);
        for (int i = 0; i < o.Children.Count; i++)
            if (o.Children[i].Get<Canvas>() is not { } inner || inner is { IsRunning: true, HasOwnOrder: false }) Draw(o.Children[i], brush);
        End(o, brush);
    }

    void Draw(Component component, Brush brush)
    {
        if (component is IGraphic graphic)
        {
            DrawHung(brush);
            try { graphic.Draw(brush); }
            catch (Exception e) { Log.Error("It can't be drawn", graphic, e); }
        }
        else if (component is not Canvas) hung.Add(component, default, Object.Forward);
    }

    void DrawHung(Brush brush)
    {
        if (hung.IsEmpty) return;
        hung.Draw(brush);
        hung.Clear();
    }

    void Begin(SceneObject o, Brush brush)
    {
        foreach (var component in o.OwnComponents)
        {
            if (component is not IGraphicGroup group || !component.IsRunning) continue;
            DrawHung(brush);
            group.Begin(brush);
        }
    }

    void End(SceneObject o, Brush brush)
    {
        for (int i = o.OwnComponents.Count - 1; i >= 0; i--)
        {
            if (o.OwnComponents[i] is not IGraphicGroup group || !o.OwnComponents[i].IsRunning) continue;
            DrawHung(brush);
            group.End(brush);
        }
    }

    void BeginAll(SceneObject? o, Brush brush)
    {
        if (o is null) return;
        BeginAll(o.Parent, brush);
        Begin(o, brush);
    }

    void EndAll(SceneObject? o, Brush brush)
    {
        for (; o is not null; o = o.Parent) End(o, brush);
    }
}
