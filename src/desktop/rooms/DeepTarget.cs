using Silk.NET.OpenGL;

namespace Desktop;

/// <summary>Something to draw solid things into: with depth, and with several samples a pixel if wanted.</summary>
sealed class DeepTarget : IDisposable
{
    readonly GL gl;
    readonly uint target, depth, colour, samples;
    readonly GlTarget? resolved;

    public DeepTarget(GL gl, int width, int height, int samples = 0)
    {
        (this.gl, this.samples, Picture) = (gl, (uint)samples, new(gl, width, height, false));
        target = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, target);
        if (samples > 0) Attach(colour = gl.GenRenderbuffer(), InternalFormat.Rgba8, FramebufferAttachment.ColorAttachment0);
        else gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, Picture.Id, 0);
        Attach(depth = gl.GenRenderbuffer(), InternalFormat.DepthComponent24, FramebufferAttachment.DepthAttachment);
        resolved = samples > 0 ? new(gl, Picture, owns: false) : null;
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
    }

    public GlTexture Picture { get; }

    void Attach(uint buffer, InternalFormat format, FramebufferAttachment to)
    {
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, buffer);
        gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, samples, format, (uint)Picture.Width, (uint)Picture.Height);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, to, RenderbufferTarget.Renderbuffer, buffer);
    }

    public void Begin()
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, target);
        gl.Viewport(0, 0, (uint)Picture.Width, (uint)Picture.Height);
        gl.Disable(EnableCap.ScissorTest);
        gl.ClearColor(0, 0, 0, 0);
        gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
    }

    public void End()
    {
        if (resolved is not null)
        {
            gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, target);
            gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, resolved.Id);
            gl.BlitFramebuffer(0, 0, Picture.Width, Picture.Height, 0, 0, Picture.Width, Picture.Height, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
        }
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
    }

    public void Dispose()
    {
        resolved?.Dispose();
        Picture.Dispose();
        gl.DeleteFramebuffer(target);
        gl.DeleteRenderbuffer(depth);
        if (colour != 0) gl.DeleteRenderbuffer(colour);
    }
}
