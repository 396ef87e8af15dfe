namespace Engine;

/// <summary>What hangs below it shows and can be touched only inside its rectangle.</summary>
public sealed class Mask : Component, IGraphicGroup
{
    /// <summary>What shows inside must also lie within this drawing.</summary>
    public Sprite? Shape { get; set; }

    public void Begin(Brush brush)
    {
        var (place, area) = (Object.Matrix, Object.Rect.Area);
        if (Shape is null) { brush.Clip(place, area); return; }
        brush.BeginMask();
        brush.Draw(Shape, place, area, Ink.Plain);
        brush.Mask();
    }

    public void End(Brush brush)
    {
        if (Shape is null) brush.Unclip();
        else brush.Unmask();
    }
}
