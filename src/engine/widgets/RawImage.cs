namespace Engine;

/// <summary>A picture that isn't drawn by us: what a camera saw, what was loaded.</summary>
public sealed class RawImage : Graphic
{
    public Patch? Picture { get; set; }

    /// <summary>The part that shows, in parts of its width and height from the lower left.</summary>
    public Area Part { get; set; } = new(0, 0, 1, 1);

    public override void Draw(Brush brush)
    {
        if (Picture is { } picture) brush.Draw(picture.Part(Part), Object.Matrix, Rect.Area, Ink);
    }
}
