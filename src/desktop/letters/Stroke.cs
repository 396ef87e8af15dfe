using SkiaSharp;

namespace Desktop;

/// <summary>A place on a skeleton: where it leads, and how wide the pen is there.</summary>
readonly record struct Spot(SKPoint At, SKPoint Way, float Pen)
{
    public SKPoint Off(SKPoint way, float side) => new(At.X - way.Y * Pen * side, At.Y + way.X * Pen * side);
}

/// <summary>Both edges of a pen's way, and its softly squared ends.</summary>
static class Stroke
{
    /// <summary>The pen is an ellipse, wide for stems and low for bars: heights are stretched until it is a circle, and shrunk again at the end.</summary>
    public static void Outline(List<Spot> spots, bool closed, Pen pen, List<SKPoint[]> shapes)
    {
        float tall = pen.Wide / pen.High, radius = pen.Wide / 2;
        for (int i = 0; i < spots.Count; i++) spots[i] = Rounded(spots, i, tall, radius, pen.Flare);
        var (left, right) = (Side(spots, 1, closed, radius), Side(spots, -1, closed, radius));
        right.Reverse();
        SKPoint[] Flat(IEnumerable<SKPoint> points) => [.. points.Select(p => new SKPoint(p.X, p.Y / tall))];
        if (closed) shapes.AddRange([Flat(left), Flat(right)]);
        else shapes.Add(Flat([.. left, .. Cap(spots[^1], 1, pen.Square), .. right, .. Cap(spots[0], -1, pen.Square)]));
    }

    static Spot Rounded(List<Spot> spots, int i, float tall, float radius, float flare)
    {
        var (at, way, part) = spots[i];
        way.Y *= tall;
        float length = way.Length;
        way = length < 1e-3f ? spots[i > 0 ? i - 1 : 1].Way : new(way.X / length, way.Y / length);
        return new(new(at.X, at.Y * tall), way, radius * part * (1 + flare * (at.Y / 700 - .5f)));
    }

    static List<SKPoint> Side(List<Spot> spots, float sign, bool closed, float radius)
    {
        var side = new List<SKPoint>();
        for (int i = 0; i < spots.Count; i++)
        {
            var (p, q) = (spots[i], spots[(i + 1) % spots.Count]);
            side.Add(p.Off(p.Way, sign));
            float turn = MathF.Atan2(p.Way.X * q.Way.Y - p.Way.Y * q.Way.X, p.Way.X * q.Way.X + p.Way.Y * q.Way.Y);
            if ((q.At - p.At).Length > .01f || MathF.Abs(turn) < .02f || !closed && i == spots.Count - 1) continue;
            if (turn * sign > 0) side.Add(p.At); // inside of a corner
            else Corner(side, p, turn, sign);
        }
        Untie(side, sign, radius * 5);
        return side;
    }

    static void Corner(List<SKPoint> side, Spot at, float turn, float sign)
    {
        float from = MathF.Atan2(at.Way.Y, at.Way.X);
        for (int k = 1; k < 12; k++) side.Add(at.Off(new(MathF.Cos(from + turn * k / 12), MathF.Sin(from + turn * k / 12)), sign));
    }

    /// <summary>Half a superellipse.</summary>
    static IEnumerable<SKPoint> Cap(Spot spot, float sign, float square)
    {
        for (int k = 1; k < 24; k++)
        {
            float turn = k * MathF.PI / 24, cos = MathF.Cos(turn), power = 2 / square;
            float across = MathF.Pow(MathF.Abs(cos), power) * MathF.Sign(cos) * spot.Pen * sign;
            float along = MathF.Pow(MathF.Sin(turn), power) * spot.Pen * sign;
            yield return new(spot.At.X - spot.Way.Y * across + spot.Way.X * along, spot.At.Y + spot.Way.X * across + spot.Way.Y * along);
        }
    }

    /// <summary>Where a curve is tighter than the pen, the inner edge ties a small loop that runs the wrong way: cut it off where it crosses itself.</summary>
    static void Untie(List<SKPoint> line, float sign, float longest)
    {
        for (int i = 0; i + 3 < line.Count; i++)
        {
            float length = 0;
            for (int j = i + 2; j + 1 < line.Count && (length += (line[j] - line[j - 1]).Length) < longest; j++)
            {
                if (!Cross(line[i], line[i + 1], line[j], line[j + 1], out var at)) continue;
                if (Outlines.Area([at, .. line[(i + 1)..(j + 1)]]) * sign > 0) continue;
                line.RemoveRange(i + 1, j - i);
                line.Insert(i + 1, at);
                break;
            }
        }
    }

    static bool Cross(SKPoint a, SKPoint b, SKPoint c, SKPoint d, out SKPoint at)
    {
        SKPoint first = b - a, second = d - c, between = c - a;
        float area = first.X * second.Y - first.Y * second.X;
        float u = (between.X * second.Y - between.Y * second.X) / area, v = (between.X * first.Y - between.Y * first.X) / area;
        at = new(a.X + first.X * u, a.Y + first.Y * u);
        return area != 0 && u is >= 0 and <= 1 && v is >= 0 and <= 1;
    }
}
