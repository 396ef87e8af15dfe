namespace Engine;

/// <summary>
/// One step in a bar: E5 or C4+E4 notes, 1 to 9 tones of the chord (135 together), r its root, f its fifth, o the
/// root an octave up, x a beat, - holds on, . is silent. ! after it is strong, ~ is soft.
/// </summary>
readonly record struct TuneStep(string Text, double Level, int[] Notes)
{
    public bool Holds => Text == "-";
    public bool Sounds => Text is not ("-" or ".");

    /// <summary>Whether its pitch comes from the chord.</summary>
    public bool Follows => Sounds && Notes.Length == 0 && Text != "x";

    public static TuneStep Read(string word)
    {
        double level = word[^1] == '!' ? 1.35 : word[^1] == '~' ? .55 : 1;
        string text = word.TrimEnd('!', '~');
        if (text is "." or "-" or "x" or "r" or "f" or "o" || text.Length > 0 && text.All(c => c is >= '1' and <= '9')) return new(text, level, []);
        return new(text, level, [.. text.Split('+').Select(Note)]);

        int Note(string name) => Pitch.TryNote(name, out int note)
            ? note
            : throw new FormatException($"'{word}' should be a note such as E5, tones of the chord such as 135, or r f o x - .");
    }

    public IEnumerable<double> Pitches(Chord chord, SoundPart part)
    {
        if (Notes.Length > 0) return Notes.Select(n => Pitch.Hz(n));
        int low = part.Low, root = Chord.Above(low, chord.Bass);
        return Text switch
        {
            "x" => [part.UsualHz],
            "r" => [Pitch.Hz(root)],
            "f" => [Pitch.Hz(Chord.Above(low, chord.Root + 7))],
            "o" => [Pitch.Hz(root + 12)],
            _ => Text.Select(c => Pitch.Hz(chord.Tone(c - '0', low))),
        };
    }
}
