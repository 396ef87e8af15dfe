using System.Runtime.CompilerServices;
using SkiaSharp;
using Svg.Skia;

namespace Desktop;

/// <summary>Paints with Skia, on any thread.</summary>
public sealed partial class SkiaPainter : IPainter
{
    // A drawing is read once for all its sizes, as long as its text is in use.
    readonly ConditionalWeakTable<string, SKPicture> pictures = [];

    public Pixels Paint(string svg, int width, int height)
    {
        var picture = pictures.GetValue(svg, Read);
        var pixels = Paint(width, height, canvas =>
        {
            var box = picture.CullRect;
            canvas.Scale(width / box.Width, height / box.Height);
            canvas.Translate(-box.Left, -box.Top);
            canvas.DrawPicture(picture);
        });
        // Skia would keep every shadow it has blurred.
        SKGraphics.PurgeResourceCache();
        return pixels;
    }

    static unsafe Pixels Paint(int width, int height, Action<SKCanvas> paint)
    {
        var pixels = Pixels.Clear(width, height);
        fixed (byte* data = pixels.Rgba)
        {
            using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul), (nint)data, width * 4);
            // New memory arrives when it's first used: better here than when the picture goes to the card.
            surface.Canvas.Clear();
            paint(surface.Canvas);
        }
        return pixels;
    }

    static SKPicture Read(string text)
    {
        var svg = new SKSvg();
        return svg.FromSvg(text) ?? throw new InvalidDataException("it isn't a drawing");
    }
}
