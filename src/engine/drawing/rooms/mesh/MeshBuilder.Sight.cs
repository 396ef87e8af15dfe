using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine;

sealed partial class MeshBuilder
{
    /// <summary>All round from three heights, and from above: as cameras look at a house.</summary>
    static IEnumerable<Vector3> Eyes
    {
        get
        {
            foreach (float height in (float[])[.25f, .6f, .9f])
                for (int i = 0; i < 8; i++)
                {
                    var (sin, cos) = MathF.SinCos((i + height) * MathF.Tau / 8);
                    yield return new Vector3(cos * MathF.Sqrt(1 - height * height), height, sin * MathF.Sqrt(1 - height * height));
                }
            yield return Vector3.UnitY;
        }
    }

    /// <summary>Marks what can be seen from anywhere: backs, undersides and what is buried need neither triangles nor light.</summary>
    void Look(Bounds bounds, Vector3[] casters)
    {
        foreach (var piece in pieces) piece.Seen = new bool[piece.Net.Rows - 1, piece.Net.Columns - 1];
        using var map = new DepthMap(DepthMap.SizeFor(bounds));
        foreach (var eye in casters.Length == 0 ? [Vector3.UnitY] : Eyes)
        {
            map.Aim(eye, bounds);
            map.Add(casters, Matrix4x4.Identity);
            foreach (var piece in pieces)
                for (int r = 0; r < piece.Net.Rows - 1; r++)
                    for (int c = 0; c < piece.Net.Columns - 1; c++)
                        if (!piece.Seen[r, c]) piece.Seen[r, c] = casters.Length == 0 || IsSeen(piece.Lit, r, c, eye, map);
        }
    }

    /// <summary>Asks for places as far apart as texels of light, those at its edge included.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static bool IsSeen(LitNet lit, int r, int c, Vector3 eye, DepthMap map)
    {
        int down = lit.Down[r + 1] - lit.Down[r], right = lit.Right[c + 1] - lit.Right[c];
        for (int i = 0; i <= down; i++)
            for (int j = 0; j <= right; j++)
            {
                var (place, normal) = lit.At(r, c, (float)i / down, (float)j / right);
                // Thin things such as leaves are seen from both sides.
                float towardsEye = Vector3.Dot(normal, eye) < 0 ? -DepthMap.Clearance : DepthMap.Clearance;
                if (map.Reaches(place + normal * towardsEye)) return true;
            }
        return false;
    }
}
