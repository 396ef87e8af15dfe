using System.Numerics;

namespace Engine;

/// <summary>A solid made ready to be drawn: its points and triangles, what of it casts shadows, and where light falls on it.</summary>
sealed class Mesh
{
    /// <summary>While a house turns, its walls go down and come up again, and soon all of that has been seen.</summary>
    const int MostLights = 8;

    public required Bounds Bounds { get; init; }

    /// <summary>Gone as soon as the graphics card has them.</summary>
    public required MeshPoint[] Points { get; set; }
    public required int[] Triangles { get; set; }

    /// <summary>All of it, and what is enough while it moves on a weak machine.</summary>
    public required MeshRun[] Fine { get; init; }
    public required MeshRun[] Coarse { get; init; }

    /// <summary>Corners of triangles, three by three: first those that stop the sun, then those that only darken the sky.</summary>
    public required Vector3[] Casters { get; set; }
    public required int SunCasters { get; init; }

    public required LitNet[] Lit { get; set; }
    public required int LightWidth { get; init; }
    public required int LightHeight { get; init; }

    /// <summary>Pictures of the light that has fallen on it, each with a number for all that gave it. The last is the newest.</summary>
    public List<(ulong Among, byte[] Light)> Lights { get; } = [];

    public byte[]? LightAmong(ulong among) => Lights.Find(l => l.Among == among).Light;

    public void Remember(ulong among, byte[] light)
    {
        if (Lights.Count == MostLights) Lights.RemoveAt(0);
        Lights.Add((among, light));
    }
}

/// <summary>A net's rectangle in the picture of light. Down and Right say at which texel each of its rows and columns lies.</summary>
sealed record LitNet(Net Net, int[] Down, int[] Right)
{
    public int X { get; set; }
    public int Y { get; set; }
    public int Width => Right[^1] + 1;
    public int Height => Down[^1] + 1;

    /// <summary>A place between the four points from a row and a column on, and where the surface looks there.</summary>
    public (Vector3 Place, Vector3 Normal) At(int row, int column, float down, float right)
    {
        ref readonly SolidPoint a = ref Net.At[row, column], b = ref Net.At[row, column + 1], c = ref Net.At[row + 1, column], d = ref Net.At[row + 1, column + 1];
        return (
            Vector3.Lerp(Vector3.Lerp(a.Place, b.Place, right), Vector3.Lerp(c.Place, d.Place, right), down),
            Vector3.Lerp(Vector3.Lerp(a.Normal, b.Normal, right), Vector3.Lerp(c.Normal, d.Normal, right), down));
    }
}
