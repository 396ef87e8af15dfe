using System.Numerics;
using Silk.NET.OpenGL;
using Texture = Engine.Texture;

namespace Desktop;

/// <summary>Draws with OpenGL 3.3. Colours are premultiplied everywhere, so what covers and what only adds light shares a draw call.</summary>
public sealed unsafe class GlGraphics : IGraphics, IDisposable
{
    const int MostQuads = 16384;

    static readonly string[] softwareRenderers = ["llvmpipe", "softpipe", "SwiftShader", "GDI Generic", "Basic Render"];

    readonly GL gl;
    readonly IPlatform window;
    readonly uint layout, vertexBuffer, indexBuffer;
    readonly Shader plain, tinted, masked;
    readonly LastPicture last = new();

    /// <summary>Mesa's own renderers draw into one picture and copy that to the window: what doesn't change needn't be drawn again.</summary>
    readonly bool keepsPicture;

    /// <summary>Nothing of the window beyond this part is drawn.</summary>
    PixelArea part;

    int roomForVertices;
    StageShaders? stageShaders;

    public GlGraphics(GL gl, IPlatform window)
    {
        (this.gl, this.window) = (gl, window);
        (plain, tinted, masked) = (new(gl, Shaders.Quad, Shaders.Plain), new(gl, Shaders.Quad, Shaders.Tinted), new(gl, Shaders.Quad, Shaders.Masked));
        foreach (var shader in (ReadOnlySpan<Shader>)[plain, tinted, masked])
        {
            shader.Use();
            shader.Set("image", 0);
            shader.Set("mask", 1);
        }
        string renderer = gl.GetStringS(StringName.Renderer);
        HasCard = !softwareRenderers.Any(renderer.Contains);
        keepsPicture = renderer.StartsWith("llvmpipe") || renderer.StartsWith("softpipe");
        (layout, vertexBuffer, indexBuffer) = (gl.GenVertexArray(), gl.GenBuffer(), gl.GenBuffer());
        gl.BindVertexArray(layout);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        Attribute(0, 4, VertexAttribPointerType.Float, false, 0);
        Attribute(1, 2, VertexAttribPointerType.Float, false, 16);
        Attribute(2, 4, VertexAttribPointerType.UnsignedByte, true, 24);
        Attribute(3, 4, VertexAttribPointerType.UnsignedByte, true, 28);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indexBuffer);
        gl.BufferData<ushort>(BufferTargetARB.ElementArrayBuffer, Corners(), BufferUsageARB.StaticDraw);
    }

    public bool HasCard { get; }

    void Attribute(uint place, int count, VertexAttribPointerType type, bool normalised, int offset)
    {
        gl.EnableVertexAttribArray(place);
        gl.VertexAttribPointer(place, count, type, normalised, (uint)sizeof(Vertex), (void*)offset);
    }

    static ushort[] Corners()
    {
        var corners = new ushort[MostQuads * 6];
        for (int quad = 0, i = 0; quad < MostQuads; quad++)
            foreach (int corner in (ReadOnlySpan<int>)[0, 1, 2, 0, 2, 3]) corners[i++] = (ushort)(quad * 4 + corner);
        return corners;
    }

    public Texture Texture(int width, int height, bool repeats = false) => new GlTexture(gl, width, height, repeats);
    public Shape Shape(ReadOnlySpan<MeshPoint> points, ReadOnlySpan<int> triangles) => new GlShape(gl, points, triangles);
    public Stage Stage(int width, int height) => new GlStage(gl, stageShaders ??= new(gl), width, height);
    public Target Target(int width, int height) => new GlTarget(gl, new(gl, width, height, false));

    /// <summary>Nobody looks at the window. What is drawn for later use still is.</summary>
    public bool IsUnwatched { get; set; }

    /// <summary>The last picture differs from the one before it. Otherwise it wasn't drawn again.</summary>
    public bool HasNews { get; private set; }

    /// <summary>Draws the next picture even if it's the same: the window has lost it.</summary>
    public void Forget() => last.Forget();

    PixelArea Window => new(0, 0, window.Width, window.Height);

    public void Draw(ReadOnlySpan<Vertex> vertices, ReadOnlySpan<Batch> batches)
    {
        var changed = last.Change(vertices, batches, Window);
        // What nobody sees doesn't reach the window.
        if (IsUnwatched) Forget();
        HasNews = changed.Width > 0;
        if (HasNews) Show(vertices, batches, keepsPicture ? changed : Window);
    }

    void Show(ReadOnlySpan<Vertex> vertices, ReadOnlySpan<Batch> batches, PixelArea changed)
    {
        part = changed;
        Upload(vertices);
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
        gl.Enable(EnableCap.Blend);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        var before = new Batch();
        bool first = true;
        foreach (ref readonly var batch in batches)
        {
            if (batch.Target is { } target ? part != Window && !last.IsRedrawn(target) : IsUnwatched) continue;
            if (first || batch.Target != before.Target) Aim(batch.Target);
            if (batch.Clear is { } colour) Clear(colour, batch.Target is null ? part : null);
            if (batch.Count > 0) Draw(batch, vertices.Slice(batch.First * 4, batch.Count * 4));
            (before, first) = (batch, false);
        }
        Aim(null);
        gl.Disable(EnableCap.ScissorTest);
    }

    /// <summary>Somebody wants to see a frame that was meant for nobody.</summary>
    void ShowAfterAll()
    {
        IsUnwatched = false;
        Show(last.Vertices, last.Batches, Window);
        IsUnwatched = true;
    }

    void Upload(ReadOnlySpan<Vertex> vertices)
    {
        gl.BindVertexArray(layout);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        if (vertices.Length > roomForVertices) roomForVertices = (int)BitOperations.RoundUpToPowerOf2((uint)vertices.Length);
        // A fresh buffer each time: nobody waits for the card to finish with the last.
        gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)(roomForVertices * sizeof(Vertex)), null, BufferUsageARB.StreamDraw);
        gl.BufferSubData(BufferTargetARB.ArrayBuffer, 0, vertices);
    }

    void Aim(Target? target)
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, (target as GlTarget)?.Id ?? 0);
        gl.Viewport(0, 0, (uint)(target?.Texture.Width ?? window.Width), (uint)(target?.Texture.Height ?? window.Height));
    }

    void Clear(Colour c, PixelArea? within)
    {
        Cut(within);
        gl.ClearColor(c.R * c.A, c.G * c.A, c.B * c.A, c.A);
        gl.Clear(ClearBufferMask.ColorBufferBit);
    }

    /// <summary>Nothing beyond this part changes.</summary>
    void Cut(PixelArea? within)
    {
        if (within is not { } area) gl.Disable(EnableCap.ScissorTest);
        else
        {
            gl.Enable(EnableCap.ScissorTest);
            gl.Scissor(area.X, area.Y, (uint)area.Width, (uint)area.Height);
        }
    }

    void Draw(in Batch batch, ReadOnlySpan<Vertex> corners)
    {
        var within = batch.Target is not null ? batch.Clip : batch.Clip?.And(part) ?? part;
        if (within is { Width: <= 0 } or { Height: <= 0 }) return;
        Cut(within);
        UseShader(batch, corners);
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindTexture(TextureTarget.Texture2D, ((GlTexture)batch.Texture).Id);
        for (int done = 0; done < batch.Count; done += MostQuads)
            gl.DrawElementsBaseVertex(PrimitiveType.Triangles, (uint)Math.Min(MostQuads, batch.Count - done) * 6, DrawElementsType.UnsignedShort, null, (batch.First + done) * 4);
    }

    void UseShader(in Batch batch, ReadOnlySpan<Vertex> corners)
    {
        if (batch.Mask is not { } mask)
        {
            (IsTinted(corners) ? tinted : plain).Use();
            return;
        }
        masked.Use();
        masked.Set("outside", batch.Outside ? 1f : 0);
        gl.ActiveTexture(TextureUnit.Texture1);
        gl.BindTexture(TextureTarget.Texture2D, ((GlTexture)mask.Texture).Id);
    }

    static bool IsTinted(ReadOnlySpan<Vertex> corners)
    {
        foreach (ref readonly var corner in corners)
            if (corner.Tint != uint.MaxValue || corner.Flash != 0) return true;
        return false;
    }

    public Pixels Read(Target? target = null)
    {
        if (IsUnwatched && target is null) ShowAfterAll();
        int width = target?.Texture.Width ?? window.Width, height = target?.Texture.Height ?? window.Height;
        var (rows, length) = (new byte[width * height * 4], width * 4);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, (target as GlTarget)?.Id ?? 0);
        gl.ReadPixels(0, 0, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, rows.AsSpan());
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        // Its first row is the lowest.
        var row = new byte[length];
        for (int low = 0, high = height - 1; low < high; low++, high--)
        {
            Span<byte> from = rows.AsSpan(low * length, length), to = rows.AsSpan(high * length, length);
            from.CopyTo(row);
            to.CopyTo(from);
            row.CopyTo(to);
        }
        return new(rows, width, height);
    }

    public void Dispose()
    {
        gl.DeleteVertexArray(layout);
        gl.DeleteBuffer(vertexBuffer);
        gl.DeleteBuffer(indexBuffer);
        plain.Dispose();
        tinted.Dispose();
        masked.Dispose();
        stageShaders?.Dispose();
    }
}
