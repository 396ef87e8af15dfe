using SkiaSharp;

namespace Desktop;

static class Outlines
{
    /// <summary>
    /// One outline out of many, as polygons, without points that a line as fine as that doesn't need. All its rings run the same way round:
    /// filled by even-odd it has its holes, by winding it has none.
    /// </summary>
    public static SKPath Unite(SKPath raw, float fine, SKPathFillType fill)
    {
        using var one = raw.Simplify() ?? new SKPath(raw);
        using var all = new SKPathBuilder { FillType = fill };
        using var walk = one.CreateRawIterator();
        var to = new SKPoint[4];
        var ring = new List<SKPoint>();
        while (true)
        {
            var verb = walk.Next(to);
            if (verb == SKPathVerb.Line) ring.Add(to[1]);
            else if (verb is SKPathVerb.Quad or SKPathVerb.Conic) Curve(ring, to, verb == SKPathVerb.Conic ? walk.ConicWeight() : 1);
            else if (verb is SKPathVerb.Move or SKPathVerb.Done)
            {
                Close(all, ring, fine);
                if (verb == SKPathVerb.Done) return all.Detach();
                ring.Clear();
                ring.Add(to[0]);
            }
        }
    }

    static void Curve(List<SKPoint> ring, SKPoint[] to, float weight)
    {
        for (int k = 1; k <= 4; k++)
        {
            float t = k / 4f, a = (1 - t) * (1 - t), b = 2 * weight * t * (1 - t), c = t * t, sum = a + b + c;
            ring.Add(new((to[0].X * a + to[1].X * b + to[2].X * c) / sum, (to[0].Y * a + to[1].Y * b + to[2].Y * c) / sum));
        }
    }

    static void Close(SKPathBuilder all, List<SKPoint> ring, float fine)
    {
        float area = Area(ring);
        if (area < 0) ring.Reverse();
        for (int i = ring.Count - 2; i > 0 && ring.Count > 4; i--)
        {
            SKPoint before = ring[i - 1], line = ring[(i + 1) % ring.Count] - before, off = ring[i] - before;
            if (MathF.Abs(line.X * off.Y - line.Y * off.X) < fine * line.Length) ring.RemoveAt(i--);
        }
        if (MathF.Abs(area) > 30) all.AddPoly(ring.ToArray(), true);
    }

    /// <summary>Below 0 when it runs clockwise.</summary>
    public static float Area(List<SKPoint> ring)
    {
        float area = 0;
        for (int i = 0; i < ring.Count; i++)
        {
            SKPoint p = ring[i] - ring[0], q = ring[(i + 1) % ring.Count] - ring[0];
            area += p.X * q.Y - p.Y * q.X;
        }
        return area / 2;
    }
}
