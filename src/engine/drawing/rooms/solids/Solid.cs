using System.Numerics;

namespace Engine;

/// <summary>
/// Something to be built from a few rounded forms. Units are metres; x goes to the right, y up, and z comes towards the builder.
/// </summary>
public sealed partial class Solid
{
    const float Degrees = MathF.PI / 180;
    static readonly Vector3 Away = new(1, 1, -1);

    readonly List<Net> nets = [];

    public IReadOnlyList<Net> Nets => nets;

    /// <summary>Where what follows is put.</summary>
    public Matrix4x4 At { get; set; } = Matrix4x4.Identity;

    public float Gloss { get; set; } = .12f;
    public float Glow { get; set; }
    public Casts Casts { get; set; } = Casts.Shadow;

    /// <summary>The amount of light that a colour such as 0xFFC84A throws back.</summary>
    public static Vector3 Rgb(uint colour)
    {
        return new(Light(colour >> 16), Light(colour >> 8), Light(colour));
        static float Light(uint part) => MathF.Pow((part & 255) / 255f, 2.2f);
    }

    public void Place(float x, float y, float z, float turn = 0, float scale = 1) =>
        At = Matrix4x4.CreateScale(scale) * Matrix4x4.CreateRotationY(turn * Degrees) * Matrix4x4.CreateTranslation(x, y, z);

    /// <summary>Builds a part that is tilted, rolled and turned by so many degrees, then moved. A tilt of 90 brings to the front what looked up.</summary>
    public void Turned(float x, float y, float z, float tilt, float turn, float roll, Action build, float scale = 1)
    {
        var outer = At;
        At = Matrix4x4.CreateScale(scale) * Matrix4x4.CreateRotationX(tilt * Degrees) * Matrix4x4.CreateRotationZ(roll * Degrees)
            * Matrix4x4.CreateRotationY(turn * Degrees) * Matrix4x4.CreateTranslation(x, y, z) * outer;
        build();
        At = outer;
    }

    /// <summary>Adds a surface given in the present place. In the world z leads away from who looks, so it's turned round here.</summary>
    public void Add(SolidPoint[,] points, string? pattern = null)
    {
        // Directions follow a stretched surface by the inverse.
        Matrix4x4.Invert(At, out var back);
        back = Matrix4x4.Transpose(back);
        for (int i = 0; i < points.GetLength(0); i++)
            for (int j = 0; j < points.GetLength(1); j++)
            {
                ref var p = ref points[i, j];
                p = p with { Place = Vector3.Transform(p.Place, At) * Away, Normal = Vector3.Normalize(Vector3.TransformNormal(p.Normal, back)) * Away };
            }
        nets.Add(new(points, pattern, Gloss, Glow, Casts));
    }
}
