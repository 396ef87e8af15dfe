using System.Numerics;

namespace Engine;

/// <summary>A box along the axes of the world: its middle, and half its size.</summary>
public readonly record struct Bounds(Vector3 Centre, Vector3 Extents)
{
    public Vector3 Low => Centre - Extents;
    public Vector3 High => Centre + Extents;
    public Vector3 Size => Extents * 2;

    public static Bounds Between(Vector3 low, Vector3 high) => new((low + high) / 2, (high - low) / 2);

    /// <summary>Round a flat area, wherever its place turns it.</summary>
    public static Bounds Of(Area area, in Matrix4x4 place) => new Bounds(new(area.Centre, 0), new(area.Size / 2, 0)).Placed(place);

    /// <summary>Round all of it, wherever a place turns it.</summary>
    public Bounds Placed(in Matrix4x4 place) => new(
        Vector3.Transform(Centre, place),
        Vector3.Abs(new Vector3(place.M11, place.M12, place.M13)) * Extents.X
            + Vector3.Abs(new Vector3(place.M21, place.M22, place.M23)) * Extents.Y
            + Vector3.Abs(new Vector3(place.M31, place.M32, place.M33)) * Extents.Z);

    public Bounds Grown(float by) => this with { Extents = Extents + new Vector3(by) };
    public bool Meets(Bounds other) => Vector3.Abs(Centre - other.Centre) is var apart && Extents + other.Extents is var both && apart.X <= both.X && apart.Y <= both.Y && apart.Z <= both.Z;
    public Bounds With(Bounds other) => Between(Vector3.Min(Low, other.Low), Vector3.Max(High, other.High));
    public bool Contains(Vector3 point) => Vector3.Abs(point - Centre) is var off && off.X <= Extents.X && off.Y <= Extents.Y && off.Z <= Extents.Z;
}
