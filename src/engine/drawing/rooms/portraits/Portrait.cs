namespace Engine;

/// <summary>Shows a template's solid things by themselves, as large as they find room: furniture in a catalogue, on a pin.</summary>
public sealed class Portrait : Graphic
{
    public Template? Of { get; set; }

    public override void Draw(Brush brush)
    {
        if (Of is null) return;
        int width = (int)MathF.Ceiling(Rect.Area.Width * brush.PixelsPerUnit), height = (int)MathF.Ceiling(Rect.Area.Height * brush.PixelsPerUnit);
        if (width > 0 && height > 0 && World.Current.Picture.Rooms.Portraits.Find(Of, width, height) is { } picture)
            brush.Draw(new Patch(picture, default, System.Numerics.Vector2.One, width, height), Object.Matrix, Rect.Area, Ink);
    }
}
