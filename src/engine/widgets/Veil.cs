namespace Engine;

/// <summary>Covers its object and all below it with a colour, in their own shapes. Of two, the inner one counts.</summary>
public sealed class Veil : Component, IGraphicGroup
{
    Colour outer;

    public Colour Colour { get; set; }

    public void Begin(Brush brush) => (outer, brush.Veil) = (brush.Veil, Colour);
    public void End(Brush brush) => brush.Veil = outer;
}
