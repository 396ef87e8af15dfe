using System.Numerics;

namespace Engine;

/// <summary>A thing where it stands in the light.</summary>
/// <param name="IsSetting">It lies round the rooms, and is lit once.</param>
readonly record struct Standing(Mesh Mesh, Matrix4x4 Place, bool IsSetting)
{
    /// <summary>A thing changes little beyond so many metres.</summary>
    const float Reach = 2;

    public Bounds Bounds { get; } = Mesh.Bounds.Placed(Place);

    /// <summary>A number for all that gives a thing its light: its own place, and what stands near it. Nobody's is 0.</summary>
    public ulong Among(List<Standing> all)
    {
        ulong sum = Print * 3 | 1;
        if (IsSetting) return sum;
        var near = Bounds.Grown(Reach);
        foreach (var other in all)
            if (!other.IsSetting && other.Mesh.Casters.Length > 0 && near.Meets(other.Bounds)) sum += other.Print << 1;
        return sum;
    }

    /// <summary>What stands where, to the millimetre.</summary>
    ulong Print { get; } = PrintOf(Mesh, Place);

    static ulong PrintOf(Mesh mesh, in Matrix4x4 place)
    {
        ulong sum = (uint)mesh.GetHashCode();
        for (int i = 0; i < 4; i++)
            for (int k = 0; k < 3; k++) sum.Add((uint)(int)MathF.Round(place[i, k] * 1000));
        return sum;
    }
}
