using SkiaSharp;

namespace Desktop;

public sealed partial class SkiaPainter
{
    readonly Typeface display, text;

    /// <param name="typeface">The file that holds our typeface.</param>
    public SkiaPainter(string typeface)
    {
        using var file = File.OpenText(typeface);
        var skeletons = new Skeletons(file);
        (display, text) = (new(skeletons, "display"), new(skeletons, "text"));
    }

    Typeface Face(Weight weight) => weight == Weight.Display ? display : text;

    public IReadOnlyList<PlacedLetter> Set(string line, Weight weight, bool evenDigits = false) => Face(weight).Set(line, evenDigits);

    public PaintedLetter Paint(string letter, Weight weight, float size, float edge = 0)
    {
        using var path = Face(weight).Outline(letter, size, edge);
        // A hair over the line isn't worth a row of pixels.
        var box = SKRect.Inflate(path.Bounds, -.02f, -.02f);
        int left = (int)MathF.Floor(box.Left), top = (int)MathF.Floor(box.Top);
        int width = Math.Max(1, (int)MathF.Ceiling(box.Right) - left), height = Math.Max(1, (int)MathF.Ceiling(box.Bottom) - top);
        using var white = new SKPaint { IsAntialias = true, Color = SKColors.White };
        var pixels = Paint(width, height, canvas =>
        {
            canvas.Translate(-left, -top);
            canvas.DrawPath(path, white);
        });
        return new(pixels, new(left, -(top + height)));
    }
}
