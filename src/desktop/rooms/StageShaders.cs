using Silk.NET.OpenGL;

namespace Desktop;

/// <summary>What all stages draw with, each made when it's first wanted.</summary>
sealed class StageShaders(GL gl) : IDisposable
{
    readonly List<Shader> made = [];
    (Shader, Shader)? full, quick;

    /// <summary>For plain surfaces and for patterned ones.</summary>
    public (Shader Plain, Shader Patterned) Full => full ??= Pair("");
    public (Shader Plain, Shader Patterned) Quick => quick ??= Pair(RoomShaders.Quick);

    /// <summary>For surfaces on which one pattern takes the place of another.</summary>
    public Shader Changing => field ??= Named(Make(RoomShaders.Changes + RoomShaders.Vertex, RoomShaders.Changing));

    public Shader Copy => field ??= Make(RoomShaders.Everywhere, RoomShaders.Copy);
    public Shader Glow => field ??= Make(RoomShaders.GlowVertex, RoomShaders.Glow);

    (Shader, Shader) Pair(string look)
    {
        Shader plain = Make(look + RoomShaders.Vertex, look + RoomShaders.Plain), patterned = Make(look + RoomShaders.Vertex, look + RoomShaders.Patterned);
        return (Named(plain), Named(patterned));
    }

    static Shader Named(Shader shader)
    {
        shader.Use();
        shader.Set("pattern", 0);
        shader.Set("lights", 1);
        shader.Set("former", 2);
        return shader;
    }

    Shader Make(string vertex, string fragment)
    {
        made.Add(new(gl, vertex, fragment));
        return made[^1];
    }

    public void Dispose() => made.ForEach(static s => s.Dispose());
}
