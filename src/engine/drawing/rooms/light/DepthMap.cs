using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>What light from one direction meets first, in a square of so many texels.</summary>
/// <remarks>Its memory goes back to the machine as soon as it isn't needed: maps are large and seldom drawn.</remarks>
sealed unsafe class DepthMap(int size) : IDisposable
{
    /// <summary>A surface asks from so many metres before it, or it would stand in its own light.</summary>
    public const float Clearance = .022f;

    const float Deepest = ushort.MaxValue;

    // A row may be filled a little beyond its end.
    readonly ushort* depths = (ushort*)NativeMemory.Alloc((nuint)(size * size + Vector128<ushort>.Count), sizeof(ushort));

    public int Size => size;
    public ushort* Depths => depths;

    /// <summary>Fine enough for the shadows of thin legs, and no finer: most of the work goes into filling maps.</summary>
    public static int SizeFor(Bounds bounds) => Math.Clamp((int)BitOperations.RoundUpToPowerOf2((uint)(bounds.Extents.Length() * 2 / .014f)), 256, 1024);

    /// <summary>From the world to texels, and to a depth that grows along the light.</summary>
    public Matrix4x4 View { get; private set; }

    /// <param name="towards">Where the light comes from.</param>
    /// <param name="within">What must fit in. What stands farther out is kept if it's before or behind that.</param>
    public void Aim(Vector3 towards, Bounds within)
    {
        var right = Vector3.Normalize(Vector3.Cross(MathF.Abs(towards.Y) > .95f ? Vector3.UnitX : Vector3.UnitY, towards));
        var up = Vector3.Cross(towards, right);
        var (x, y, z) = (Row(right, size), Row(up, size), Row(-towards, Deepest));
        View = new(x.X, y.X, z.X, 0, x.Y, y.Y, z.Y, 0, x.Z, y.Z, z.Z, 0, x.W, y.W, z.W, 1);
        new Span<ushort>(depths, size * size).Fill(ushort.MaxValue);

        Vector4 Row(Vector3 way, float length)
        {
            float reach = Vector3.Dot(Vector3.Abs(way), within.Extents) + .05f, scale = length / (2 * reach);
            return new(way * scale, length / 2 - Vector3.Dot(way, within.Centre) * scale);
        }
    }

    /// <param name="corners">Three for each triangle.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Add(ReadOnlySpan<Vector3> corners, in Matrix4x4 place)
    {
        var view = place * View;
        for (int i = 0; i + 2 < corners.Length; i += 3)
            Fill(Vector3.Transform(corners[i], view), Vector3.Transform(corners[i + 1], view), Vector3.Transform(corners[i + 2], view));
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Fill(Vector3 a, Vector3 b, Vector3 c)
    {
        Vector3 ab = b - a, ac = c - a;
        float area = ab.X * ac.Y - ab.Y * ac.X;
        if (MathF.Abs(area) < 1e-4f) return;
        float right = (ab.Z * ac.Y - ac.Z * ab.Y) / area, down = (ac.Z * ab.X - ab.Z * ac.X) / area, origin = a.Z - a.X * right - a.Y * down;
        if (b.Y < a.Y) (a, b) = (b, a);
        if (c.Y < a.Y) (a, c) = (c, a);
        if (c.Y < b.Y) (b, c) = (c, b);
        int first = Math.Max(0, (int)MathF.Ceiling(a.Y - .5f)), last = Math.Min(size - 1, (int)MathF.Floor(c.Y - .5f));
        // One side leads from the first corner to the last, the other by way of the middle one.
        float whole = (c.X - a.X) / (c.Y - a.Y), upper = (b.X - a.X) / (b.Y - a.Y), lower = (c.X - b.X) / (c.Y - b.Y);
        for (int row = first; row <= last; row++)
        {
            float y = row + .5f, x = a.X + (y - a.Y) * whole, other = y < b.Y ? a.X + (y - a.Y) * upper : b.X + (y - b.Y) * lower;
            int from = Math.Max(0, (int)MathF.Ceiling(MathF.Min(x, other) - .5f)), to = Math.Min(size - 1, (int)MathF.Floor(MathF.Max(x, other) - .5f));
            if (from <= to) Fill(depths + row * size + from, to - from + 1, origin + (from + .5f) * right + y * down, right);
        }
    }

    /// <summary>Fills a part of a row with a depth that changes evenly, where nothing nearer is.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void Fill(ushort* texels, int count, float depth, float step)
    {
        var steps = Vector256<float>.Indices * step;
        for (int i = 0; i < count; i += 8)
        {
            var deep = Vector256.Min(Vector256.Max(steps + Vector256.Create(depth + i * step), Vector256<float>.Zero), Vector256.Create(Deepest));
            var whole = Vector256.ConvertToInt32Native(deep).AsUInt32();
            var nearer = Vector128.Min(Vector128.Narrow(whole.GetLower(), whole.GetUpper()), Vector128.Load(texels + i));
            if (i + 8 <= count) nearer.Store(texels + i);
            else
                for (int k = 0; i + k < count; k++) texels[i + k] = nearer[k];
        }
    }

    /// <summary>Whether nothing stands between a place and the light. Beyond the map nothing does.</summary>
    public bool Reaches(Vector3 place)
    {
        var at = Vector3.Transform(place, View);
        int x = (int)MathF.Floor(at.X), y = (int)MathF.Floor(at.Y);
        return (uint)x >= size || (uint)y >= size || at.Z <= depths[y * size + x] + 1;
    }

    public void Dispose() => NativeMemory.Free(depths);
}
