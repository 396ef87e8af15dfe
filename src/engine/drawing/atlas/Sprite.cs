using System.Numerics;
using System.Xml;

namespace Engine;

/// <summary>A drawing to be shown: a file in content/art or one made by code. It's painted at the size in which it's seen.</summary>
public sealed class Sprite
{
    /// <summary>So many of a drawing's units are one unit of the world.</summary>
    public const float UnitsInWorld = 100;

    const int Softness = 7, FinestSoft = 360;

    Lazy<string> svg;
    bool sleeps;

    internal Sprite(string name, Func<string> read)
    {
        (Name, svg) = (name, new(read));
        try { (Size, Edges) = Drawings.Measure(svg.Value); }
        catch (Exception e) when (e is IOException or InvalidDataException or FormatException or XmlException) { Break(e); }
    }

    /// <summary>The drawing's path, or what code called it.</summary>
    public string Name { get; }

    /// <summary>In units of the 1920 x 1080 reference, as drawn.</summary>
    public Vector2 Size { get; private set; }

    /// <summary>What keeps its shape when the drawing is stretched. Nothing: all of it is stretched.</summary>
    public Insets Edges { get; private set; }

    /// <summary>Its pixels, for whoever shows them outside the game.</summary>
    public Pixels Paint(int width, int height) => Paint(World.Current.Painter, width, height);

    internal Pixels Paint(IPainter painter, int width, int height)
    {
        var pixels = painter.Paint(svg.Value, width, height);
        if (sleeps) Pale.Cover(pixels);
        return pixels;
    }

    internal int Finest { get; private init; } = int.MaxValue;

    /// <summary>Once painted it's kept, also while nobody sees it: where it comes next, nothing may wait for it.</summary>
    internal bool Stays { get; private init; }

    internal Cuts? Cuts { get; set; }

    /// <summary>Has it painted before it's seen, for that size in the world of the main camera.</summary>
    public void Prepare(Vector2 size)
    {
        if (Edges == default && Camera.Main is { FieldOfView: 0 } camera) World.Current.Picture.Atlas.Prepare(this, Vector2.Min(size * camera.PixelsHigh / (2 * camera.HalfHeight), new(Finest)));
    }

    /// <summary>The same drawing is the same sprite. "pieces/pear+special/row-skin" puts one drawing into another.</summary>
    public static Sprite At(string path) => World.Current.Drawings.At(path);

    /// <summary>A drawing made by code, as SVG text. It may use the shared paints.</summary>
    /// <param name="finest">It has nothing fine, so it isn't painted larger than so many pixels wherever it's seen.</param>
    public static Sprite Draw(string name, string svg, int finest = int.MaxValue) => new(name, () => World.Current.Drawings.WithPaints(svg)) { Finest = finest };

    /// <summary>The same drawing in pale violet: not yet won, or not to be used.</summary>
    public Sprite Asleep => field ??= new(Name + " asleep", () => svg.Value) { sleeps = true };

    /// <summary>The same drawing out of focus, to lie behind something that wants to be read.</summary>
    public Sprite Soft => field ??= new(Name + " soft", () =>
    {
        int start = svg.Value.IndexOf('>', svg.Value.IndexOf("<svg", StringComparison.Ordinal)) + 1, end = svg.Value.LastIndexOf("</svg>", StringComparison.Ordinal);
        // Blurred edges let light through, so the drawing itself lies behind them.
        return $"""{svg.Value[..start]}<filter id="soft"><feGaussianBlur stdDeviation="{Softness}"/></filter><g id="sharp">{svg.Value[start..end]}</g><use href="#sharp" filter="url(#soft)"/></svg>""";
    }) { Finest = FinestSoft, Stays = true };

    public static bool Exists(string path) => World.Current.Drawings.Exists(path);

    /// <summary>From now on its stand-in shows.</summary>
    internal void Break(Exception error)
    {
        Log.Error($"The drawing {Name} can't be shown: {error.Message}");
        svg = new(Drawings.Missing);
        (Size, Edges) = (Size == default ? new(128) : Size, default);
    }

    public override string ToString() => Name;
}
