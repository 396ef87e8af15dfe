namespace Engine;

/// <summary>Something that shows in its rectangle.</summary>
public abstract class Graphic : Component, IGraphic, ITouchable
{
    public Colour Colour { get; set; } = Colour.White;

    /// <summary>Covers the graphic's own colours as far as its alpha says.</summary>
    public Colour Flash { get; set; }

    /// <summary>0 covers what lies behind, 1 only adds light to it.</summary>
    public float Light { get; set; }

    /// <summary>Touches end here instead of reaching what lies behind.</summary>
    public bool TakesTouches { get; set; }

    public Rect Rect => Object.Rect;

    /// <summary>What a control lays over it while it's pressed or asleep.</summary>
    internal Ink Shade = Ink.Plain;

    private protected Ink Ink => new(Colour * Shade.Tint, Light, Shade.Flash.A > Flash.A ? Shade.Flash : Flash);

    public abstract void Draw(Brush brush);
}
