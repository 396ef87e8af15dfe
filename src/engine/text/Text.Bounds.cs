using System.Numerics;

namespace Engine;

public sealed partial class Text
{
    /// <summary>The size that the letters have now.</summary>
    public float ShownSize { get { Lay(); return shown; } }

    /// <summary>What the text covers, in its rectangle's own space.</summary>
    public Area Bounds
    {
        get
        {
            Lay();
            float height = Height(set.Lines.Count, shown), width = set.Width * shown;
            var area = Rect.Area;
            return new(area.X + (area.Width - width) * align.X, area.Y + (area.Height - height) * align.Y, width, height);
        }
    }

    /// <summary>What one letter of <see cref="Plain"/> covers; behind the last one, where the next would begin.</summary>
    public Area BoundsOf(int index)
    {
        Lay();
        for (int line = 0; line < set.Lines.Count; line++)
        {
            var at = set.Lines[line];
            var start = Start(line);
            for (int i = at.First; i < at.End; i++)
                if (set.Letters[i].Index >= index) return Box(start, set.Letters[i].At - at.Left, set.Letters[i].Width);
            bool last = line == set.Lines.Count - 1;
            if (last || set.Letters[at.End].Index >= index) return Box(start, at.Width, 0);
        }
        return default;
    }

    Area Box(Vector2 start, float at, float width) =>
        new(start.X + at * shown, start.Y - (lineHeight - Capitals) / 2 * shown, width * shown, lineHeight * shown);

    /// <summary>How many letters of <see cref="Plain"/> find room in the rectangle.</summary>
    public int LettersThatFit
    {
        get
        {
            Lay();
            var area = Rect.Area;
            int fit = 0;
            for (int i = 0; i < set.Lines.Count && Height(i + 1, shown) <= area.Height + .5f; i++)
            {
                var line = set.Lines[i];
                for (int k = line.First; k < line.End; k++)
                    if ((set.Letters[k].End - line.Left) * shown > area.Width + .5f) return fit;
                    else fit = set.Letters[k].Index + set.Letters[k].Letter.Length;
            }
            return fit;
        }
    }
}
