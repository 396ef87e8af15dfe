using SkiaSharp;

namespace Desktop;

/// <summary>Follows a letter's strokes with a pen.</summary>
sealed class Drawer(Skeletons skeletons, Pen pen)
{
    const float Steps = 24;

    readonly List<Spot> spots = [];
    List<SKPoint[]> shapes = [];
    SKPoint at;
    float part, top;

    public List<SKPoint[]> Draw(string letter)
    {
        shapes = [];
        Follow(letter);
        return shapes;
    }

    void Follow(string letter)
    {
        float before = top;
        top = letter.Length > 1 ? 1e6f : char.IsLower(letter[0]) ? 510 : 700;
        part = 1;
        var words = skeletons.Strokes(letter);
        for (int i = 0; i < words.Length; i++)
        {
            string word = words[i];
            if (word[0] is '^' or '_' or '|') continue;
            if (word[0] == 'Z') End(closed: true);
            else if (word[0] == '=')
            {
                End();
                Follow(word[1..]);
            }
            else if (word[0] == 'C')
            {
                Handles(Numbers(word), Numbers(words[i + 1]), Numbers(words[i + 2]));
                i += 2;
            }
            else Step(word[0], Numbers(word), letter);
        }
        End();
        top = before;
    }

    static float[] Numbers(string word) => [.. word.TrimStart('C', 'M', 'L', 'H', 'V', 'O').Split(',', '*').Select(Pen.Number), 1];

    void Step(char kind, float[] n, string letter)
    {
        var to = Place(n, n[2]);
        float round = pen.Round;
        switch (kind)
        {
            case 'M':
                End();
                (at, part) = (to, n[2]);
                break;
            case 'L':
                spots.Add(new(at, to - at, part));
                spots.Add(new(to, to - at, n[2]));
                (at, part) = (to, n[2]);
                break;
            case 'H': Curve(new(at.X + (to.X - at.X) * round, at.Y), new(to.X, to.Y + (at.Y - to.Y) * round), to, n[2]); break;
            case 'V': Curve(new(at.X, at.Y + (to.Y - at.Y) * round), new(to.X + (at.X - to.X) * round, to.Y), to, n[2]); break;
            case 'O':
                End();
                Dot(to, n[2]);
                break;
            default: throw new InvalidDataException($"letter {letter}: there is no stroke {kind}");
        }
    }

    void Handles(float[] first, float[] second, float[] last) =>
        Curve(Place(first, part), Place(second, last[2]), Place(last, last[2]), last[2]);

    void Dot(SKPoint middle, float size)
    {
        float radius = size * (pen.Wide + pen.High) / 4 * pen.Dot;
        shapes.Add([.. Enumerable.Range(0, 48).Select(k => middle + new SKPoint(radius * MathF.Cos(k * MathF.Tau / 48), -radius * MathF.Sin(k * MathF.Tau / 48)))]);
    }

    /// <summary>Heights in the file are those of the outline, so they are the same in every weight: the pen stays inside them.</summary>
    SKPoint Place(float[] n, float size)
    {
        float half = pen.High * size / 2, y = n[1];
        if (y <= 0) y += half;
        else if (y >= top) y -= half;
        else y = half + y * (top - 2 * half) / top;
        return new(n[0] * pen.Stretch, y);
    }

    void Curve(SKPoint b, SKPoint c, SKPoint d, float to)
    {
        for (int i = 0; i <= Steps; i++)
        {
            float t = i / Steps, u = 1 - t;
            var place = new SKPoint(
                u * u * u * at.X + 3 * u * u * t * b.X + 3 * u * t * t * c.X + t * t * t * d.X,
                u * u * u * at.Y + 3 * u * u * t * b.Y + 3 * u * t * t * c.Y + t * t * t * d.Y);
            var way = new SKPoint(
                u * u * (b.X - at.X) + 2 * u * t * (c.X - b.X) + t * t * (d.X - c.X),
                u * u * (b.Y - at.Y) + 2 * u * t * (c.Y - b.Y) + t * t * (d.Y - c.Y));
            // Joins thin out late.
            spots.Add(new(place, way, to < part ? part + (to - part) * t * t : to + (part - to) * u * u));
        }
        (at, part) = (d, to);
    }

    void End(bool closed = false)
    {
        if (spots.Count > 0) Stroke.Outline(spots, closed, pen, shapes);
        spots.Clear();
    }
}
