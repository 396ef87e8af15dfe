using System.Numerics;

namespace Engine;

/// <summary>The light that falls on each texel of a thing.</summary>
sealed class Lit(Standing thing)
{
    public Standing Thing => thing;

    /// <summary>How much of the sun and of the sky each texel sees.</summary>
    public Vector2[] Sum { get; } = new Vector2[thing.Mesh.LightWidth * thing.Mesh.LightHeight];

    /// <summary>As a picture: sun red, sky green, with a little more contrast in the shade. Roots, because eight bits are enough for those.</summary>
    public byte[] ToBytes()
    {
        var bytes = new byte[Sum.Length * 4];
        for (int i = 0; i < Sum.Length; i++)
        {
            (bytes[4 * i], bytes[4 * i + 1]) = (Root(Sum[i].X), Root(MathF.Pow(Sum[i].Y * 1.5f, 1.25f)));
            bytes[4 * i + 3] = 255;
        }
        return bytes;
    }

    static byte Root(float light) => (byte)Math.Clamp(MathF.Sqrt(light) / 1.1f * 255 + .5f, 0, 255);
}
