using System.Numerics;

namespace Engine;

public sealed partial class Solid
{
    /// <summary>A flat parallelogram from one corner, with a pattern that repeats along both sides: floors, walls.</summary>
    public void Sheet(Vector3 corner, Vector3 right, Vector3 up, string? pattern, float timesRight, float timesUp, uint tint = 0xFFFFFF)
    {
        var normal = Vector3.Normalize(Vector3.Cross(right, up));
        var points = new SolidPoint[2, 2];
        for (int i = 0; i < 2; i++)
            for (int j = 0; j < 2; j++)
                points[i, j] = new(corner + right * i + up * j, normal, Rgb(tint), new(i * timesRight, (1 - j) * timesUp));
        Add(points, pattern);
    }

    /// <summary>The triangle of wall under a pitched roof, its face to the front.</summary>
    public void Gable(float x, float y, float z, float width, float height, uint colour)
    {
        SolidPoint At(float right, float up) => new(new(x + right, y + up, z), Vector3.UnitZ, Rgb(colour));
        var top = At(0, height);
        Add(new[,] { { At(-width / 2, 0), At(width / 2, 0) }, { top, top } });
    }
}
