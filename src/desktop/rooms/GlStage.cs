using System.Numerics;
using Silk.NET.OpenGL;
using Texture = Engine.Texture;

namespace Desktop;

sealed class GlStage(GL gl, StageShaders shaders, int width, int height) : Stage
{
    const int Samples = 4;

    readonly uint nothing = gl.GenVertexArray();
    DeepTarget? moving, smooth;
    MeanPicture? mean;
    Texture? shown;

    public override Texture Picture => shown ?? throw new InvalidOperationException("nothing has been drawn on this stage");

    public override void Draw(in StageView view, ReadOnlySpan<StagePart> parts, ReadOnlySpan<StageGlow> glows, StageLook look)
    {
        var target = look == StageLook.Smooth ? smooth ??= new(gl, width, height, Samples) : Plain;
        Draw(target, look == StageLook.Quick ? shaders.Quick : shaders.Full, view, parts, glows);
        shown = target.Picture;
    }

    DeepTarget Plain => moving ??= new(gl, width, height);

    public override void Refine(in StageView view, ReadOnlySpan<StagePart> parts, ReadOnlySpan<StageGlow> glows, float share)
    {
        Draw(Plain, shaders.Full, view, parts, glows);
        mean ??= new(gl, shaders.Copy, width, height);
        gl.BindVertexArray(nothing);
        mean.Add(Plain.Picture, share);
        shown = mean.Shown;
    }

    public override Texture Take()
    {
        var taken = mean?.Take() ?? throw new InvalidOperationException("only a refined picture can be taken");
        (mean, shown) = (null, null);
        return taken;
    }

    void Draw(DeepTarget target, (Shader Plain, Shader Patterned) with, in StageView view, ReadOnlySpan<StagePart> parts, ReadOnlySpan<StageGlow> glows)
    {
        GlTexture.Changes++;
        target.Begin();
        gl.Enable(EnableCap.DepthTest);
        gl.Disable(EnableCap.Blend);
        Begin(with.Plain, view);
        Begin(with.Patterned, view);
        bool changes = false;
        foreach (ref readonly var part in parts)
            if (part is { Former: not null, Pattern: not null }) changes = true;
            else Draw(part, part.Pattern is null ? with.Plain : with.Patterned);
        if (changes) DrawChanging(view, parts);
        gl.Disable(EnableCap.CullFace);
        gl.Disable(EnableCap.DepthTest);
        Draw(glows);
        target.End();
    }

    static void Begin(Shader shader, in StageView view)
    {
        shader.Use();
        shader.Set("view", view.View);
        shader.Set("toEye", view.ToEye);
        shader.Set("halfway", Vector3.Normalize(view.ToSun + view.ToEye));
        shader.Set("sharpness", view.Sharpness);
    }

    /// <summary>Rare, so it may cost more.</summary>
    void DrawChanging(in StageView view, ReadOnlySpan<StagePart> parts)
    {
        Begin(shaders.Changing, view);
        foreach (ref readonly var part in parts)
        {
            if (part is not { Former: GlTexture former, Pattern: not null }) continue;
            shaders.Changing.Set("edge", new Vector4(part.Edge.Normal, part.Edge.D));
            Bind(TextureUnit.Texture2, former);
            Draw(part, shaders.Changing);
        }
    }

    void Draw(in StagePart part, Shader shader)
    {
        if (part.Closed) gl.Enable(EnableCap.CullFace);
        else gl.Disable(EnableCap.CullFace);
        shader.Use();
        shader.Set("model", part.Place);
        shader.Set("tint", part.Tint);
        shader.Set("highlight", part.Highlight);
        if (part.Pattern is GlTexture pattern) Bind(TextureUnit.Texture0, pattern);
        Bind(TextureUnit.Texture1, (GlTexture)part.Light);
        ((GlShape)part.Shape).Draw(part.First, part.Count);
    }

    void Bind(TextureUnit unit, GlTexture texture)
    {
        gl.ActiveTexture(unit);
        gl.BindTexture(TextureTarget.Texture2D, texture.Id);
    }

    void Draw(ReadOnlySpan<StageGlow> glows)
    {
        if (glows.IsEmpty) return;
        gl.Enable(EnableCap.Blend);
        // Never brighter than white.
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcColor);
        gl.BindVertexArray(nothing);
        shaders.Glow.Use();
        foreach (var glow in glows)
        {
            shaders.Glow.Set("place", new Vector4(glow.Place, glow.Radii.X, glow.Radii.Y));
            shaders.Glow.Set("colour", glow.Colour);
            gl.DrawArrays(PrimitiveType.TriangleStrip, 0, 4);
        }
    }

    public override void Dispose()
    {
        moving?.Dispose();
        smooth?.Dispose();
        mean?.Dispose();
        gl.DeleteVertexArray(nothing);
    }
}
