/*
 * Adds thin bent sheets to a solid, a leaf or a draped cloth, each as a single net. Leaf walks
 * along its middle and bends a little at each step, so every row builds on those before it. Drape
 * finds each point by itself through On, from an angle around the middle and a way from the top to
 * the hem.
 */
using System.Numerics;

namespace Engine;

public sealed partial class Solid
{
    /// <summary>A leaf that rises from a point, then droops. Angles are degrees.</summary>
    public void Leaf(float x, float y, float z, float turn, float rise, float length, float width, float droop, uint colour, uint vein)
    {
        const int Steps = 12;
        var (sin, cos) = MathF.SinCos(turn * Degrees);
        Vector3 outward = new(cos, 0, sin), side = new(-sin, 0, cos), place = new(x, y, z);
        var points = new SolidPoint[Steps + 1, 5];
        float slope = rise * Degrees;
        for (int i = 0; i <= Steps; i++)
        {
            float part = (float)i / Steps, wide = .012f;
            // Rows 0 to 2 stay a thin stalk. After that the blade is widest at about .4 of its
            // length and ends at .004; wide counts from the middle to one edge.
            if (part >= .18f) wide = width * MathF.Pow(MathF.Max(0, MathF.Sin(MathF.PI * MathF.Pow(part, .75f))), .8f) * .5f + .004f;
            var (up, ahead) = MathF.SinCos(slope);
            Vector3 along = outward * ahead + Vector3.UnitY * up, above = -outward * up + Vector3.UnitY * ahead;
            for (int j = 0; j < 5; j++)
            {
                float across = (j - 2) / 2f;
                points[i, j] = new(
                    place + side * wide * across + above * (MathF.Abs(across) * wide * .35f),
                    Vector3.Normalize(above - side * across * .5f), Rgb(j == 2 ? vein : colour));
            }
            // Moved only after the row is written, so row 0 stands at the given point. A rise of
            // 60 with a droop of 90 loses 7.5 degrees a row and ends at -30.
            place += along * length / Steps;
            slope -= droop * Degrees / Steps;
        }
        Add(points);
    }

    /// <summary>A sheet of cloth thrown over something: soft on top, with a hem that waves on the floor.</summary>
    public void Drape(float x, float y, float z, float width, float height, float depth, uint colour)
    {
        const int Around = 72, Down = 14;
        const float Step = .02f;
        var points = new SolidPoint[Around + 1, Down + 1];
        for (int i = 0; i <= Around; i++)
        {
            float a = i * MathF.Tau / Around;
            // All angles share this point, so differences around it can't give a normal.
            points[i, 0] = new(new(x, y + height, z), Vector3.UnitY, Rgb(colour));
            for (int j = 1; j <= Down; j++)
            {
                float down = MathF.Max(Step, (float)j / Down);
                var normal = Vector3.Cross(On(a, MathF.Min(1, down + Step)) - On(a, down - Step), On(a + Step, down) - On(a - Step, down));
                // The cross product may point into the cloth; the top must face up and the sides
                // outward.
                if (normal.Y < -.01f || Vector3.Dot(normal, new(MathF.Cos(a), .3f, MathF.Sin(a))) < 0) normal = -normal;
                points[i, j] = new(On(a, down), Vector3.Normalize(normal), Rgb(colour));
            }
        }
        Add(points);

        Vector3 On(float a, float way)
        {
            float over = MathF.Min(1, way / .45f), fall = MathF.Max(0, (way - .45f) / .55f);
            var (sin, cos) = MathF.SinCos(a);
            // This makes a rounded rectangle of the circle: 1 along the axes, about 1.23 at 45
            // degrees.
            float corner = 1 / MathF.Pow(MathF.Pow(MathF.Abs(cos), 5) + MathF.Pow(MathF.Abs(sin), 5), .2f);
            // The 13 waves are a whole number, so the last row closes onto the first.
            float wide = corner * MathF.Sin(over * MathF.PI / 2) * (1 + fall * fall * .07f + fall * .035f * MathF.Sin(a * 13 + 1));
            float top = height - .07f * MathF.Pow(over, 4);
            return new(x + cos * wide * width / 2, y + top * (1 - fall), z + sin * wide * depth / 2);
        }
    }
}
