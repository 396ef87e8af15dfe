using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A point as the graphics card gets it. Colours are roots of light: eight bits are enough for those.</summary>
/// <param name="Normal">Its direction in signed bytes, then its gloss.</param>
/// <param name="Colour">Red lowest, then green, blue and its own glow.</param>
/// <param name="Light">Its place in the picture of light, two times 16 bits.</param>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct MeshPoint(Vector3 Place, uint Normal, uint Colour, Vector2 Uv, uint Light)
{
    internal static MeshPoint Of(in SolidPoint p, float gloss, float glow, Vector2 light) => new(
        p.Place,
        Signed(p.Normal.X) | Signed(p.Normal.Y) << 8 | Signed(p.Normal.Z) << 16 | Signed(gloss) << 24,
        Byte(MathF.Sqrt(p.Colour.X)) | Byte(MathF.Sqrt(p.Colour.Y)) << 8 | Byte(MathF.Sqrt(p.Colour.Z)) << 16 | Byte(glow) << 24,
        p.Uv,
        (uint)(light.X * 65535 + .5f) | (uint)(light.Y * 65535 + .5f) << 16);

    static uint Signed(float value) => (byte)(sbyte)MathF.Round(Math.Clamp(value, -1, 1) * 127);
    static uint Byte(float value) => (uint)(Math.Clamp(value, 0, 1) * 255 + .5f);
}

/// <summary>Triangles that follow each other and show the same pattern.</summary>
public readonly record struct MeshRun(string? Pattern, int First, int Count);
