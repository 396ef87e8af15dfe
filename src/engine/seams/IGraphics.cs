using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What draws. Only the main thread may ask.</summary>
public interface IGraphics
{
    /// <param name="repeats">Seen beyond its edges, it begins anew.</param>
    Texture Texture(int width, int height, bool repeats = false);

    /// <summary>Something to draw into and to use as a texture afterwards.</summary>
    Target Target(int width, int height);

    /// <summary>Draws four vertices a quad. Each batch says what it takes and where it goes.</summary>
    void Draw(ReadOnlySpan<Vertex> vertices, ReadOnlySpan<Batch> batches);

    /// <summary>The window's picture as drawn so far in this frame, or a target's.</summary>
    Pixels Read(Target? target = null);

    /// <summary>False where the processor must draw everything.</summary>
    bool HasCard { get; }

    /// <summary>False where nobody looks, so that what costs much can be left out.</summary>
    bool IsSeen => true;

    Shape Shape(ReadOnlySpan<MeshPoint> points, ReadOnlySpan<int> triangles);
    Stage Stage(int width, int height);
}

public abstract class Texture(int width, int height) : IDisposable
{
    public int Width { get; } = width;
    public int Height { get; } = height;

    /// <summary>Writes a picture to a place counted from the texture's first row.</summary>
    public abstract void Write(int x, int y, Pixels pixels);
    public abstract void Dispose();
}

public abstract class Target(Texture texture) : IDisposable
{
    /// <summary>Its first row is the lowest.</summary>
    public Texture Texture { get; } = texture;
    public abstract void Dispose();
}

/// <summary>A corner of a quad. The place is on the screen already; both colours are premultiplied.</summary>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct Vertex(Vector4 Place, Vector2 Uv, uint Tint, uint Flash);

/// <summary>Quads that follow each other and share all that the graphics card must be told.</summary>
public record struct Batch
{
    public Texture Texture;
    /// <summary>Nothing means the window.</summary>
    public Target? Target;
    /// <summary>Clears the target first.</summary>
    public Colour? Clear;
    public PixelArea? Clip;
    public Target? Mask;
    /// <summary>Shows what lies outside the mask.</summary>
    public bool Outside;
    public int First, Count;
}

/// <summary>A rectangle of pixels, counted from the lower left.</summary>
public readonly record struct PixelArea(int X, int Y, int Width, int Height)
{
    public PixelArea And(PixelArea other)
    {
        int x = Math.Max(X, other.X), y = Math.Max(Y, other.Y);
        return new(x, y, Math.Max(0, Math.Min(X + Width, other.X + other.Width) - x), Math.Max(0, Math.Min(Y + Height, other.Y + other.Height) - y));
    }
}

/// <summary>Draws nothing, and remembers what it was last told.</summary>
public sealed class NoGraphics : IGraphics
{
    public Vertex[] Vertices { get; private set; } = [];
    public Batch[] Batches { get; private set; } = [];

    /// <summary>Off where thousands of frames are played and nobody looks.</summary>
    public bool Remembers { get; set; }

    public Texture Texture(int width, int height, bool repeats = false) => new NoTexture(width, height);
    public Target Target(int width, int height) => new NoTarget(new NoTexture(width, height));
    public Pixels Read(Target? target = null) => Pixels.Clear(1, 1);
    public bool HasCard => true;
    public bool IsSeen => Remembers;
    public Shape Shape(ReadOnlySpan<MeshPoint> points, ReadOnlySpan<int> triangles) => new NoShape();
    public Stage Stage(int width, int height) => new NoStage(new NoTexture(width, height));

    public void Draw(ReadOnlySpan<Vertex> vertices, ReadOnlySpan<Batch> batches)
    {
        if (Remembers) (Vertices, Batches) = (vertices.ToArray(), batches.ToArray());
    }

    sealed class NoTexture(int width, int height) : Texture(width, height)
    {
        public override void Write(int x, int y, Pixels pixels) { }
        public override void Dispose() { }
    }

    sealed class NoTarget(Texture texture) : Target(texture)
    {
        public override void Dispose() { }
    }
}
