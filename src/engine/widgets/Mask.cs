namespace Engine;

/// <summary>What hangs below it shows and can be touched only inside its rectangle.</summary>
public sealed class Mask : Component, IGraphicGroup
{
    public void Begin(Brush brush) => brush.Clip(Object.Matrix, Object.Rect.Area);
    public void End(Brush brush) => brush.Unclip();
}
