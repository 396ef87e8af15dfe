using Silk.NET.OpenGL;

namespace Desktop;

/// <summary>What all stages draw with.</summary>
sealed class StageShaders : IDisposable
{
    public StageShaders(GL gl)
    {
        Full = Pair("");
        Quick = Pair(RoomShaders.Quick);
        Copy = new(gl, RoomShaders.Everywhere, RoomShaders.Copy);
        Glow = new(gl, RoomShaders.GlowVertex, RoomShaders.Glow);

        (Shader Plain, Shader Patterned) Pair(string look)
        {
            Shader plain = new(gl, look + RoomShaders.Vertex, look + RoomShaders.Plain), patterned = new(gl, look + RoomShaders.Vertex, look + RoomShaders.Patterned);
            foreach (var shader in (ReadOnlySpan<Shader>)[plain, patterned])
            {
                shader.Use();
                shader.Set("pattern", 0);
                shader.Set("lights", 1);
            }
            return (plain, patterned);
        }
    }

    /// <summary>For plain surfaces and for patterned ones.</summary>
    public (Shader Plain, Shader Patterned) Full { get; }
    public (Shader Plain, Shader Patterned) Quick { get; }
    public Shader Copy { get; }
    public Shader Glow { get; }

    public void Dispose()
    {
        foreach (var shader in (ReadOnlySpan<Shader>)[Full.Plain, Full.Patterned, Quick.Plain, Quick.Patterned, Copy, Glow]) shader.Dispose();
    }
}
