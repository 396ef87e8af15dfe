using Silk.NET.OpenGL;

namespace Desktop;

/// <summary>What all stages draw with.</summary>
sealed class StageShaders : IDisposable
{
    public StageShaders(GL gl)
    {
        Plain = new(gl, RoomShaders.Vertex, RoomShaders.Plain);
        Patterned = new(gl, RoomShaders.Vertex, RoomShaders.Patterned);
        Copy = new(gl, RoomShaders.Everywhere, RoomShaders.Copy);
        Glow = new(gl, RoomShaders.GlowVertex, RoomShaders.Glow);
        Patterned.Use();
        Patterned.Set("pattern", 0);
        foreach (var shader in (ReadOnlySpan<Shader>)[Plain, Patterned])
        {
            shader.Use();
            shader.Set("lights", 1);
        }
    }

    public Shader Plain { get; }
    public Shader Patterned { get; }
    public Shader Copy { get; }
    public Shader Glow { get; }

    public void Dispose()
    {
        foreach (var shader in (ReadOnlySpan<Shader>)[Plain, Patterned, Copy, Glow]) shader.Dispose();
    }
}
