/*
 * Adds boxes and pillows to a solid as nets of points with normals. Box makes six faces: Face lays
 * points on the flat side of a box, pulls them onto the rounded form and lets Swell bulge them if
 * puff is above 0. Steps spaces the rows and columns alike for every face, so that the points on
 * shared edges match. Pillow does without these and adds a front and a back net that meet in a
 * seam.
 */
using System.Numerics;

namespace Engine;

public sealed partial class Solid
{
    /// <summary>A box with rounded edges; puff swells its faces like a cushion.</summary>
    public void Box(float x, float y, float z, float width, float height, float depth, float round, uint colour, float puff = 0)
    {
        var half = new Vector3(width, height, depth) / 2;
        // With round equal to the half, the two innermost steps would fall together; .999 keeps
        // them apart.
        round = MathF.Min(round, MathF.Min(half.X, MathF.Min(half.Y, half.Z)) * .999f);
        for (int axis = 0; axis < 3; axis++)
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                Add(Face(new(x, y, z), half, round, Rgb(colour), puff, axis, side));
    }

    static SolidPoint[,] Face(Vector3 middle, Vector3 half, float round, Vector3 colour, float puff, int axis, int side)
    {
        int across = (axis + 1) % 3, along = (axis + 2) % 3;
        float[] rows = Steps(half[across], round, puff > 0), columns = Steps(half[along], round, puff > 0);
        var core = half - new Vector3(round);
        var points = new SolidPoint[rows.Length, columns.Length];
        for (int i = 0; i < rows.Length; i++)
            for (int j = 0; j < columns.Length; j++)
            {
                var p = new Vector3();
                (p[axis], p[across], p[along]) = (side * half[axis], rows[i], columns[j]);
                // The nearest point of the core, which is the box shrunk by round. Going round far
                // from there towards p gives flat faces, curved edges and ball corners by one
                // rule.
                var inner = Vector3.Clamp(p, -core, core);
                var normal = Vector3.Normalize(p - inner);
                var place = inner + normal * round;
                if (puff > 0) Swell(ref place, ref normal, half, puff);
                points[i, j] = new(middle + place, normal, colour);
            }
        return points;
    }

    /// <summary>Close together where the edge bends.</summary>
    static float[] Steps(float half, float round, bool puffed)
    {
        var steps = new List<float>();
        // The tangent turns the normal by equal angles, 11.25 degrees a step up to 45, where the
        // next face takes over. A half of 1 and a round of .2 give .8, .84, .883, .934 and 1, here
        // mirrored.
        for (int i = 4; i >= 0; i--) steps.Add(-(half - round + round * MathF.Tan(i * MathF.PI / 16)));
        int inner = puffed ? 7 : 1;
        for (int i = 1; i < inner; i++) steps.Add((half - round) * (2f * i / inner - 1));
        for (int i = 0; i <= 4; i++) steps.Add(half - round + round * MathF.Tan(i * MathF.PI / 16));
        return [.. steps];
    }

    /// <summary>The same sum for every face, so that neighbouring faces meet.</summary>
    static void Swell(ref Vector3 place, ref Vector3 normal, Vector3 half, float puff)
    {
        // Taken before the loop changes place and normal, so that each axis starts from the same
        // values.
        var (flat, at) = (normal, place / half);
        for (int k = 0; k < 3; k++)
        {
            int e = (k + 1) % 3, f = (k + 2) % 3;
            // The squares of a unit normal add up to 1, so axes share the puff where an edge
            // bends. In the middle of a face a and b are 1 and it rises by all of puff.
            float share = puff * flat[k] * flat[k], a = 1 - at[e] * at[e], b = 1 - at[f] * at[f];
            place[k] += MathF.Sign(flat[k]) * share * a * b;
            normal[e] += share * 2 * at[e] / half[e] * b;
            normal[f] += share * 2 * at[f] / half[f] * a;
        }
        normal = Vector3.Normalize(normal);
    }

    /// <summary>A stuffed pillow standing upright, its face to the front.</summary>
    public void Pillow(float x, float y, float z, float width, float height, float thick, uint colour)
    {
        const int Steps = 16;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            var points = new SolidPoint[Steps + 1, Steps + 1];
            for (int i = 0; i <= Steps; i++)
                for (int j = 0; j <= Steps; j++)
                {
                    float a = MathF.Sin(((float)i / Steps - .5f) * MathF.PI), b = MathF.Sin(((float)j / Steps - .5f) * MathF.PI);
                    points[i, j] = new(On(a, b, side), Out(a, b, side), Rgb(colour));
                }
            Add(points);
        }

        Vector3 On(float a, float b, int side)
        {
            // The height is 0 along the rim, so both nets meet at z there. Max keeps Pow from a
            // negative base, which would give NaN.
            float high = MathF.Pow(MathF.Max(0, (1 - a * a) * (1 - b * b)), .42f);
            return new(x + a * width / 2 * (1 - .1f * (1 - b * b)), y + b * height / 2 * (1 - .1f * (1 - a * a)), z + side * thick / 2 * high);
        }

        Vector3 Out(float a, float b, int side)
        {
            const float Step = .02f;
            (a, b) = (Math.Clamp(a, -.97f, .97f), Math.Clamp(b, -.97f, .97f));
            // The clamp above keeps these differences within -.99 and .99, short of the steep rim.
            // Multiplying by side turns the back's normals outward.
            return Vector3.Normalize(Vector3.Cross(On(a + Step, b, side) - On(a - Step, b, side), On(a, b + Step, side) - On(a, b - Step, side)) * side);
        }
    }
}
