namespace Engine;

/// <summary>What hangs below it shows and can be touched only inside its rectangle.</summary>
public sealed class Mask : Component, IGraphicGroup
{
    /// <summary>What shows inside must also lie within this drawing.</summary>
    public Sprite? Shape { get; set; }

    public void Begin(Brush brush)
    {
        var (place, area) = (Object.Matrix, Object.Rect.Area);
        brush.Clip(place, area);
        if (Shape is null) return;
        brush.BeginMask();
        brush.Draw(Shape, place, area, Ink.Plain);
        brush.Mask();
    }

    public void End(Brush brush)
    {
        if (Shape is not null) brush.Unmask();
        brush.Unclip();
    }
}
