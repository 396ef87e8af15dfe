using System.Numerics;

namespace Engine;

/// <summary>Draws everything flat: in the scene, on canvases, into textures. What is drawn later lies above.</summary>
/// <remarks>Places are matrices from a thing's own space to the world or canvas; areas are rectangles in its own space, y up.</remarks>
public sealed partial class Brush
{
    // Pictures just outside the window are painted already, before they scroll in.
    const float SeenFrom = 1.25f;

    readonly IGraphics graphics;
    readonly Atlas atlas;
    Vertex[] vertices = new Vertex[4096];
    Batch[] batches = new Batch[64];
    int vertexCount, batchCount;
    Batch state;
    Vector2 pixels;

    internal Brush(IGraphics graphics, Atlas atlas) => (this.graphics, this.atlas) = (graphics, atlas);

    /// <summary>Multiplies the alpha of all that is drawn: for groups that fade as one.</summary>
    public float Fade { get; set; } = 1;

    /// <summary>Covers the colours of all that is drawn, as far as its alpha says: for what can't be used.</summary>
    public Colour Veil { get; set; }

    /// <summary>Leads from the world to the picture. A group that changes it moves what is seen, and nothing else.</summary>
    public Matrix4x4 View { get; set; }

    Colour Covering(in Ink ink) => ink.Flash.A >= Veil.A ? ink.Flash : Veil;

    /// <summary>Pixels on the screen for a unit of the present canvas or camera.</summary>
    public float PixelsPerUnit { get; internal set; }

    internal int Quads => vertexCount / 4;

    internal void Begin()
    {
        (vertexCount, batchCount, state) = (0, 0, default);
        (Fade, Veil) = (1, default);
        masks.Clear();
        masked.Clear();
        begunMasks = 0;
    }

    /// <summary>From now on, places lead through this view to a picture of so many pixels.</summary>
    internal void Look(in Matrix4x4 through, int width, int height, Target? target = null)
    {
        (View, pixels) = (through, new(width, height));
        // A camera that looks round a corner sees the world's own directions shortened.
        PixelsPerUnit = new Vector3(through.M11, through.M21, through.M31).Length() * width / 2;
        (state.Target, state.Clip) = (target, null);
    }

    internal void Clear(Colour colour)
    {
        state.Clear = colour;
        Open(atlas.White(null).Texture);
        state.Clear = null;
    }

    internal void End() => graphics.Draw(vertices.AsSpan(0, vertexCount), batches.AsSpan(0, batchCount));

    /// <summary>Draws a sprite over an area: stretched, or with its edges kept when it has any.</summary>
    /// <param name="edgeScale">How large kept edges are, against the drawing.</param>
    public void Draw(Sprite sprite, in Matrix4x4 place, Area area, Ink ink, float edgeScale = 1)
    {
        if (!Meet(place, area, out var corner)) return;
        if (sprite.Edges != default) Slice(sprite, corner, area, ink, edgeScale);
        else if (Find(sprite, corner, area.Size, out var patch)) Quad(corner, area, patch, ink);
    }

    /// <summary>Draws a piece of a texture: a letter, a picture from elsewhere, what a camera saw.</summary>
    public void Draw(Patch patch, in Matrix4x4 place, Area area, Ink ink)
    {
        if (Meet(place, area, out var corner)) Quad(corner, area, patch, ink);
    }

    /// <summary>Fills the whole picture with one whose first row is the lowest.</summary>
    internal void Draw(Texture picture)
    {
        Open(picture);
        var v = Reserve();
        for (int i = 0; i < 4; i++)
        {
            Vector2 corner = new(i is 1 or 2 ? 1 : 0, i >> 1);
            v[i] = new(new(corner * 2 - Vector2.One, 0, 1), corner, uint.MaxValue, 0);
        }
    }

    /// <summary>A sprite as it's painted for that size at that place, whatever size it is drawn at afterwards.</summary>
    public bool TryFind(Sprite sprite, in Matrix4x4 place, Vector2 size, out Patch patch)
    {
        var area = Area.Centred(size);
        Meet(place, area, out var corner);
        return Find(sprite, corner, size, out patch);
    }

    /// <summary>Fills an area with one colour.</summary>
    public void Fill(in Matrix4x4 place, Area area, Ink ink)
    {
        if (Meet(place, area, out var corner)) Quad(corner, area, atlas.White(state.Texture), ink);
    }

    /// <summary>Lays a sprite side by side, from the upper left, each of that size.</summary>
    public void Tile(Sprite sprite, in Matrix4x4 place, Area area, Vector2 size, Ink ink)
    {
        if (!Meet(place, area, out var corner) || !Find(sprite, corner, size, out var patch, repeats: true)) return;
        var times = area.Size / size;
        Quad(corner, area, patch with { Low = new(0, times.Y), High = new(times.X, 0) }, ink);
    }

    /// <summary>A place on the screen: where a thing's own 0, 0 lies and where a step to the right and up leads.</summary>
    readonly record struct Corner(Vector4 At, Vector4 Right, Vector4 Up)
    {
        public Vector4 this[float x, float y] => At + Right * x + Up * y;
    }

    bool Meet(in Matrix4x4 place, Area area, out Corner corner)
    {
        atlas.IsHidden = state.Clip is { Width: 0 } or { Height: 0 };
        var m = place * View;
        corner = new(
            new(m.M41, m.M42, m.M43, m.M44),
            new(m.M11, m.M12, m.M13, m.M14),
            new(m.M21, m.M22, m.M23, m.M24));
        var middle = corner[area.X + area.Width / 2, area.Y + area.Height / 2];
        float x = MathF.Abs(corner.Right.X * area.Width) + MathF.Abs(corner.Up.X * area.Height);
        float y = MathF.Abs(corner.Right.Y * area.Width) + MathF.Abs(corner.Up.Y * area.Height);
        // What has shrunk to nothing isn't seen: painted in one pixel, it would come back as a patch of one colour.
        bool hasExtent = corner.Right.X * corner.Up.Y != corner.Right.Y * corner.Up.X;
        return middle.W > 0 && Fade > 0 && hasExtent
            && MathF.Abs(middle.X) - x / 2 < middle.W * SeenFrom && MathF.Abs(middle.Y) - y / 2 < middle.W * SeenFrom;
    }

    Vector2 Seen(in Corner c, Vector2 size)
    {
        var half = pixels / (2 * c.At.W);
        return new((new Vector2(c.Right.X, c.Right.Y) * half).Length() * size.X, (new Vector2(c.Up.X, c.Up.Y) * half).Length() * size.Y);
    }

    /// <summary>Nothing has to be painted much larger than the window.</summary>
    bool Find(Sprite sprite, in Corner c, Vector2 size, out Patch patch, bool repeats = false)
    {
        Vector2 finest = new(sprite.Finest), seen = Vector2.Min(Seen(c, size), pixels * 2), rest = Vector2.Min(size * PixelsPerUnit, pixels);
        return atlas.TryFind(sprite, Vector2.Min(seen, finest), Vector2.Min(rest, finest), repeats, out patch);
    }

    void Quad(in Corner c, Area area, in Patch patch, in Ink ink)
    {
        uint tint = ink.Tint.Pack(Fade, ink.Light), flash = Covering(ink).Pack();
        if (tint == 0) return;
        Open(patch.Texture);
        var v = Reserve();
        v[0] = new(c[area.X, area.Y], patch.Low, tint, flash);
        v[1] = new(c[area.Right, area.Y], new(patch.High.X, patch.Low.Y), tint, flash);
        v[2] = new(c[area.Right, area.Top], patch.High, tint, flash);
        v[3] = new(c[area.X, area.Top], new(patch.Low.X, patch.High.Y), tint, flash);
    }

    Span<Vertex> Reserve()
    {
        if (vertexCount + 4 > vertices.Length) Array.Resize(ref vertices, vertices.Length * 2);
        batches[batchCount - 1].Count++;
        vertexCount += 4;
        return vertices.AsSpan(vertexCount - 4, 4);
    }

    /// <summary>Goes on with the last batch, or begins another when anything about it differs.</summary>
    void Open(Texture texture)
    {
        state.Texture = texture;
        if (batchCount > 0 && Same(batches[batchCount - 1], state)) return;
        if (batchCount == batches.Length) Array.Resize(ref batches, batchCount * 2);
        batches[batchCount++] = state with { First = vertexCount / 4, Count = 0 };
    }

    static bool Same(in Batch a, in Batch b) =>
        a.Texture == b.Texture && a.Target == b.Target && a.Mask == b.Mask && a.Outside == b.Outside && a.Clip == b.Clip && b.Clear is null;
}
