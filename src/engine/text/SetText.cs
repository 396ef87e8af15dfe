namespace Engine;

/// <summary>A letter on an endless line, in parts of the letters' size.</summary>
readonly record struct SetLetter(string Letter, int Index, float At, float Width, Weight Weight, Colour? Colour)
{
    public float End => At + Width;
    public bool IsSpace => Letter is " " or "\u00a0";
    public bool IsBreak => Letter == "\n";
}

/// <summary>A line of broken text: its letters from first to before end.</summary>
readonly record struct SetLine(int First, int End, float Left, float Width);

/// <summary>Knows where each letter of a text stands. Sizes and breaks can be tried without asking the typeface again.</summary>
sealed class SetText
{
    // Between two weights, where the typeface knows no distance.
    const float Seam = .08f;

    readonly Markup markup = new();

    public List<SetLetter> Letters { get; } = [];
    public List<SetLine> Lines { get; } = [];
    public string Plain { get; private set; } = "";

    /// <summary>Of the longest line.</summary>
    public float Width { get; private set; }

    public void Set(string text, bool marked, Weight weight, bool evenDigits)
    {
        Letters.Clear();
        markup.Spans.Clear();
        text = text.ReplaceLineEndings("\n");
        Plain = marked ? markup.Read(text) : text;
        for (int start = 0; start <= Plain.Length;)
        {
            int end = Plain.IndexOf('\n', start);
            if (end < 0) end = Plain.Length;
            SetParagraph(start, end, weight, evenDigits);
            if (end < Plain.Length) Letters.Add(new("\n", end, 0, 0, weight, null));
            start = end + 1;
        }
    }

    void SetParagraph(int start, int end, Weight weight, bool evenDigits)
    {
        float at = 0;
        foreach (var span in markup.Spans)
        {
            if (span.End <= start || span.Start >= end) continue;
            Run(ref start, Math.Max(span.Start, start), ref at, weight, null, evenDigits);
            Run(ref start, Math.Min(span.End, end), ref at, span.Bold ? Weight.Display : weight, span.Colour, evenDigits);
        }
        Run(ref start, end, ref at, weight, null, evenDigits);
    }

    void Run(ref int start, int end, ref float at, Weight weight, Colour? colour, bool evenDigits)
    {
        if (end <= start) return;
        int index = start;
        float from = at > 0 ? at + Seam : 0;
        foreach (var letter in World.Current.Painter.Set(Plain[start..end], weight, evenDigits))
        {
            Letters.Add(new(letter.Letter, index, from + letter.At, letter.Width, weight, colour));
            index += letter.Letter.Length;
            at = from + letter.At + letter.Width;
        }
        start = end;
    }

    /// <summary>Breaks between words so that no line is longer than that; a longer word has a line of its own.</summary>
    public void Break(float room)
    {
        Fill(room);
        if (Lines.Count < 2 || float.IsInfinity(room)) return;
        // As many lines, but about equally long: no word is left alone.
        int count = Lines.Count;
        float low = Width / 2, high = room;
        for (int i = 0; i < 7; i++)
        {
            float middle = (low + high) / 2;
            Fill(middle);
            if (Lines.Count > count || Width > middle) low = middle;
            else high = middle;
        }
        Fill(high);
        for (int below = 1; below < count; below++) BreakAtPause(below, room);
        Width = Lines.Max(static l => l.Width);
    }

    /// <summary>Two lines read best when the first ends with a sentence, or at least with a comma, and neither is much longer.</summary>
    void BreakAtPause(int below, float room)
    {
        int first = Lines[below - 1].First, end = Lines[below].End;
        if (Letters[Lines[below].First - 1].IsBreak) return;
        float least = float.PositiveInfinity;
        for (int i = end - 1; i > first; i--)
        {
            if (Letters[i].Letter != " ") continue;
            var (upper, lower) = (Line(first, i), Line(i + 1, end));
            float longer = MathF.Max(upper.Width, lower.Width), strain = longer * StrainAfter(Letters[i - 1].Letter);
            if (longer <= room && strain < least) (least, Lines[below - 1], Lines[below]) = (strain, upper, lower);
        }
    }

    static float StrainAfter(string letter) => letter switch { "." or "!" or "?" or "…" => 1, "," or ";" or ":" => 1.2f, _ => 1.5f };

    void Fill(float room)
    {
        Lines.Clear();
        Width = 0;
        int first = 0, space = -1;
        for (int i = 0; i < Letters.Count; i++)
        {
            var letter = Letters[i];
            if (letter.IsBreak)
            {
                End(first, i);
                (first, space) = (i + 1, -1);
            }
            else if (letter.Letter == " ") space = i;
            else if (space >= first && letter.End - Letters[first].At > room)
            {
                End(first, space);
                (first, space) = (space + 1, -1);
            }
        }
        End(first, Letters.Count);
    }

    void End(int first, int end)
    {
        Lines.Add(Line(first, end));
        Width = MathF.Max(Width, Lines[^1].Width);
    }

    SetLine Line(int first, int end)
    {
        // Spaces where a line breaks take no room.
        while (end > first && Letters[end - 1].IsSpace) end--;
        float left = end > first ? Letters[first].At : 0;
        return new(first, end, left, end > first ? Letters[end - 1].End - left : 0);
    }
}
