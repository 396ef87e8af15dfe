using Silk.NET.OpenGL;

namespace Desktop;

/// <summary>The mean of many pictures, kept finer than any screen shows it.</summary>
sealed unsafe class MeanPicture : IDisposable
{
    readonly GL gl;
    readonly Shader copy;
    readonly uint mean, meanTarget;
    readonly GlTarget shown;

    public MeanPicture(GL gl, Shader copy, int width, int height)
    {
        (this.gl, this.copy) = (gl, copy);
        shown = new(gl, new(gl, width, height, false), owns: false);
        (mean, meanTarget) = (gl.GenTexture(), gl.GenFramebuffer());
        gl.BindTexture(TextureTarget.Texture2D, mean);
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba16f, (uint)width, (uint)height, 0, PixelFormat.Rgba, PixelType.HalfFloat, null);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)TextureMinFilter.Nearest);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)TextureMagFilter.Nearest);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, meanTarget);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, mean, 0);
    }

    public GlTexture Shown => (GlTexture)shown.Texture;

    /// <param name="share">How much of the mean the new one makes up.</param>
    public void Add(GlTexture picture, float share)
    {
        gl.Viewport(0, 0, (uint)picture.Width, (uint)picture.Height);
        gl.ActiveTexture(TextureUnit.Texture0);
        copy.Use();
        copy.Set("picture", 0);
        gl.Enable(EnableCap.Blend);
        gl.BlendFunc(BlendingFactor.ConstantAlpha, BlendingFactor.OneMinusConstantAlpha);
        gl.BlendColor(0, 0, 0, share);
        Draw(picture.Id, meanTarget);
        gl.Disable(EnableCap.Blend);
        Draw(mean, shown.Id);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
    }

    void Draw(uint texture, uint target)
    {
        gl.BindTexture(TextureTarget.Texture2D, texture);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, target);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
    }

    /// <summary>Ends it, all but the picture.</summary>
    public GlTexture Take()
    {
        shown.Dispose();
        gl.DeleteTexture(mean);
        gl.DeleteFramebuffer(meanTarget);
        return Shown;
    }

    public void Dispose() => Take().Dispose();
}
