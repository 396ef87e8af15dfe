using System.Numerics;

namespace Lunvik.House;

/// <summary>Where a decoration stands in its slot. A slot may show several of the same, such as chairs round a table.</summary>
public readonly record struct CloneTransform(Vector3 position, Vector3 rotation)
{
    public static CloneTransform DefaultTransform() => default;
}
