namespace Engine;

/// <summary>Names of notes and chords. C4 is middle C; A4 has 440 Hz.</summary>
static class Pitch
{
    static readonly int[] steps = [9, 11, 0, 2, 4, 5, 7];   // A to G

    static readonly Dictionary<string, int[]> kinds = new()
    {
        [""] = [0, 4, 7], ["m"] = [0, 3, 7], ["5"] = [0, 7], ["6"] = [0, 4, 7, 9], ["m6"] = [0, 3, 7, 9],
        ["7"] = [0, 4, 7, 10], ["maj7"] = [0, 4, 7, 11], ["m7"] = [0, 3, 7, 10], ["m7b5"] = [0, 3, 6, 10], ["dim"] = [0, 3, 6],
        ["sus2"] = [0, 2, 7], ["sus4"] = [0, 5, 7], ["7sus4"] = [0, 5, 7, 10], ["add9"] = [0, 2, 4, 7],
        ["9"] = [0, 2, 4, 7, 10], ["maj9"] = [0, 2, 4, 7, 11], ["m9"] = [0, 2, 3, 7, 10],
    };

    public static double Hz(double note) => 440 * Math.Pow(2, (note - 69) / 12);

    /// <summary>The number of a note such as C4, F#3 or Bb5: 60 is middle C.</summary>
    public static bool TryNote(string text, out int note)
    {
        note = 0;
        if (!TryStep(text, out int step, out int used) || !int.TryParse(text.AsSpan(used), out int octave) || octave is < 0 or > 8) return false;
        note = 12 * (octave + 1) + step;
        return true;
    }

    public static bool TryChord(string text, out Chord chord)
    {
        chord = new(0, 0, []);
        int slash = text.IndexOf('/');
        string upper = slash < 0 ? text : text[..slash];
        if (!TryStep(upper, out int root, out int used) || !kinds.TryGetValue(upper[used..], out int[]? kind)) return false;
        int bass = root;
        if (slash >= 0 && !(TryStep(text[(slash + 1)..], out bass, out int all) && slash + 1 + all == text.Length)) return false;
        chord = new(root, (bass + 12) % 12, [.. kind.Select(k => (root + k + 12) % 12)]);
        return true;
    }

    static bool TryStep(string text, out int step, out int used)
    {
        step = used = 0;
        if (text.Length == 0 || text[0] is < 'A' or > 'G') return false;
        step = steps[text[0] - 'A'];
        used = 1;
        if (text.Length > 1 && text[1] is '#' or 'b') { step += text[1] == '#' ? 1 : -1; used = 2; }
        return true;
    }
}

/// <summary>A chord without octaves: parts place it where they play.</summary>
readonly record struct Chord(int Root, int Bass, int[] Tones)
{
    /// <summary>The n-th tone of the chord, counted upward from a part's lowest note.</summary>
    public int Tone(int number, int low)
    {
        for (int note = low; ; note++)
            if (Tones.Contains(note % 12) && --number == 0) return note;
    }

    /// <summary>The lowest place for one of the twelve steps.</summary>
    public static int Above(int low, int step) => low + (step - low % 12 + 24) % 12;
}
