using SkiaSharp;

namespace Desktop;

/// <summary>A letter's outline, 1000 units high with y going up, and the white on either side of it, row by row: that decides how near the next one may come.</summary>
sealed record Glyph(SKPath Path, SKRect Ink, float[] Left, float[] Right)
{
    public const int Rows = 48, Step = 20, Lowest = -220;

    // No notch counts for more.
    const float Deepest = 190;

    // A small point so near to a bar seems to touch it.
    const float MarkAir = 24;

    public static Glyph Of(List<SKPoint[]> shapes, float air)
    {
        using var all = new SKPathBuilder { FillType = SKPathFillType.Winding };
        foreach (var shape in shapes) all.AddPoly(shape, true);
        using var raw = all.Detach();
        var path = Outlines.Unite(raw, .1f, SKPathFillType.EvenOdd);
        var ink = path.Bounds;
        float[] left = new float[Rows], right = new float[Rows];
        Array.Fill(left, 1e6f);
        Array.Fill(right, 1e6f);
        foreach (var shape in shapes)
            for (int i = 0; i < shape.Length; i++) Measure(shape[i], shape[(i + 1) % shape.Length], ink, left, right);
        return new(path, ink, Soften(left, air), Soften(right, air));
    }

    static void Measure(SKPoint p, SKPoint q, SKRect ink, float[] left, float[] right)
    {
        if (p.Y > q.Y) (p, q) = (q, p);
        for (int row = Math.Max(0, (int)MathF.Ceiling((p.Y - Lowest) / Step)); row < Rows && Lowest + row * Step <= q.Y; row++)
        {
            float x = q.Y == p.Y ? p.X : p.X + (q.X - p.X) * (Lowest + row * Step - p.Y) / (q.Y - p.Y);
            left[row] = MathF.Min(left[row], x - ink.Left);
            right[row] = MathF.Min(right[row], ink.Right - x);
        }
    }

    /// <summary>What sticks out takes room a little above and below, too.</summary>
    static float[] Soften(float[] side, float air)
    {
        var soft = new float[Rows];
        for (int i = 0; i < Rows; i++)
        {
            soft[i] = Deepest;
            for (int j = 0; j < Rows; j++) soft[i] = MathF.Min(soft[i], side[j] + Math.Abs(i - j) * Step * .8f);
            soft[i] -= air;
        }
        return soft;
    }

    /// <summary>The letter with a mark moved there. It stays as wide, but its neighbours keep clear of the mark.</summary>
    public Glyph Marked(Glyph mark, float x, float y, SKPath both)
    {
        int up = (int)MathF.Round(y / Step);
        return this with { Path = both, Left = Nearer(Left, mark.Left, up, x + mark.Ink.Left - Ink.Left), Right = Nearer(Right, mark.Right, up, Ink.Right - mark.Ink.Right - x) };
    }

    static float[] Nearer(float[] side, float[] mark, int up, float inwards)
    {
        var nearer = (float[])side.Clone();
        for (int i = 0; i < Rows; i++)
            if (i - up is >= 0 and < Rows and var row && mark[row] < Deepest) nearer[i] = MathF.Min(side[i], mark[row] + inwards - MarkAir);
        return nearer;
    }

    /// <summary>Room between two letters, so that the white between them looks the same for every pair: near places count most.</summary>
    public static float Gap(Glyph a, Glyph b, float wanted)
    {
        // Nothing may vanish under its neighbour, least of all a point.
        float low = -Math.Clamp(.4f * (MathF.Min(a.Ink.Width, b.Ink.Width) - 150), 0, 150), high = 150, gap = 0;
        while (high - low > .5f)
        {
            gap = (low + high) / 2;
            float sum = 0, nearest = 1e9f;
            for (int i = 0; i < Rows; i++)
            {
                float white = gap + a.Right[i] + b.Left[i];
                nearest = MathF.Min(nearest, white);
                sum += (Lowest + i * Step is >= 0 and < 520 ? 1 : .35f) / MathF.Pow(MathF.Max(white, 4), 2) / 26;
            }
            if (sum < 1 / (wanted * wanted) && nearest > wanted * .42f) high = gap;
            else low = gap;
        }
        return gap;
    }
}
