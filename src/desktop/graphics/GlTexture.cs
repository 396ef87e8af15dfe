using Silk.NET.OpenGL;
using Texture = Engine.Texture;

namespace Desktop;

sealed unsafe class GlTexture : Texture
{
    readonly GL gl;
    readonly bool repeats;

    /// <summary>How often any picture has been changed: what shows it must be drawn anew. What is written into one lies where nobody has looked yet.</summary>
    public static int Changes { get; set; }

    public GlTexture(GL gl, int width, int height, bool repeats) : base(width, height)
    {
        (this.gl, this.repeats, Id) = (gl, repeats, gl.GenTexture());
        gl.BindTexture(TextureTarget.Texture2D, Id);
        int wrap = (int)(repeats ? TextureWrapMode.Repeat : TextureWrapMode.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)(repeats ? TextureMinFilter.LinearMipmapLinear : TextureMinFilter.Linear));
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)TextureMagFilter.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, wrap);
        // Only now: until it knows better, the driver makes room for smaller copies, too.
        // Blue first, and in no exact format, so that the driver keeps it so: drawn by the processor, it's twice as fast.
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba, (uint)width, (uint)height, 0, PixelFormat.Bgra, PixelType.UnsignedInt8888Rev, null);
        // What a new texture holds is up to the driver, and the gaps between pictures must be clear.
        using var target = new GlTarget(gl, this, owns: false);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, target.Id);
        gl.Disable(EnableCap.ScissorTest);
        gl.ClearColor(0, 0, 0, 0);
        gl.Clear(ClearBufferMask.ColorBufferBit);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
    }

    public uint Id { get; }

    public override void Write(int x, int y, Pixels pixels)
    {
        gl.BindTexture(TextureTarget.Texture2D, Id);
        fixed (byte* data = pixels.Rgba)
            gl.TexSubImage2D(TextureTarget.Texture2D, 0, x, y, (uint)pixels.Width, (uint)pixels.Height, PixelFormat.Rgba, PixelType.UnsignedByte, data);
        // Laid over a room, a pattern is also seen from afar.
        if (repeats && y + pixels.Height == Height) gl.GenerateMipmap(TextureTarget.Texture2D);
    }

    public override void Dispose() => gl.DeleteTexture(Id);
}

sealed class GlTarget : Target
{
    readonly GL gl;
    readonly bool owns;

    public GlTarget(GL gl, GlTexture texture, bool owns = true) : base(texture)
    {
        (this.gl, this.owns, Id) = (gl, owns, gl.GenFramebuffer());
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, Id);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, texture.Id, 0);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
    }

    public uint Id { get; }

    public override void Dispose()
    {
        gl.DeleteFramebuffer(Id);
        if (owns) Texture.Dispose();
    }
}
