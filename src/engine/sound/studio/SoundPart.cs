namespace Engine;

/// <summary>One line of a recipe: an instrument, what it plays, and how.</summary>
sealed class SoundPart
{
    readonly string instrument;
    readonly List<(double Hz, bool Tuned)> pitches = [];
    double to, glide, at, length, attack, fade, bright = .5, vary, wide, strum;
    bool turns;
    // Two numbers: for the first note and for the last.
    (double First, double Last) every, level = (1, 1), pan;

    /// <summary>The lowest note of a part that plays chords.</summary>
    public int Low { get; private set; } = 60;
    public double Strum => strum;

    public SoundPart(string instrument, RecipeWords words)
    {
        this.instrument = instrument;
        while (words.More)
        {
            string key = words.Next();
            switch (key)
            {
                case "pitch": do pitches.Add((Hz(words.Peek), Pitch.TryNote(words.Next(), out _))); while (IsPitch(words.Peek)); break;
                case "turns": turns = true; break;
                case "to": to = Hz(words.Next()); break;
                case "glide": glide = words.Number(0, 20); break;
                case "at": at = words.Number(0, 60); break;
                case "every": every = Two(words, 0, 10); break;
                case "length": length = words.Number(0, 60); break;
                case "attack": attack = words.Number(0, 20); break;
                case "fade": fade = words.Number(.005f, 20); break;
                case "level": level = Two(words, 0, 8); break;
                case "pan": pan = Two(words, -1, 1); break;
                case "wide": wide = words.Number(0, 1); break;
                case "bright": bright = words.Number(0, 1); break;
                case "vary": vary = words.Number(0, 50); break;
                case "strum": strum = words.Number(0, 1); break;
                case "low": Low = Pitch.TryNote(words.Next(), out int note) ? note : throw new FormatException("'low' needs a note such as C3"); break;
                default: throw new FormatException($"'{key}' is unknown: take pitch, turns, to, glide, at, every, length, attack, fade, level, pan, wide, bright, vary; in tunes also low, strum");
            }
        }
        if (pitches.Count == 0) pitches.Add((Instruments.UsualHz(instrument), false));
        if (length == 0 && Instruments.IsHeld(instrument)) length = .3;
        if (to > 0 && glide == 0) glide = length > 0 ? length : .1;
    }

    static bool IsPitch(string word) => Pitch.TryNote(word, out _) || RecipeWords.TryNumber(word, out _);

    static double Hz(string word)
    {
        if (Pitch.TryNote(word, out int note)) return Pitch.Hz(note);
        return RecipeWords.TryNumber(word, out float hz) && hz is >= 20 and <= 15000 ? hz : throw new FormatException($"'{word}' should be a note such as C5, or 20 to 15000 Hz");
    }

    static (double, double) Two(RecipeWords words, float least, float most)
    {
        double first = words.Number(least, most);
        return (first, RecipeWords.TryNumber(words.Peek, out _) ? words.Number(least, most) : first);
    }

    /// <summary>The notes of an effect. Where they take turns, each version has only one of them.</summary>
    public IEnumerable<Note> Notes(Chance chance, int take)
    {
        double time = at;
        var pitches = turns ? [this.pitches[take % this.pitches.Count]] : this.pitches;
        for (int i = 0; i < pitches.Count; i++)
        {
            double way = pitches.Count > 1 ? i / (pitches.Count - 1.0) : 0;
            // What has a note's name stays in tune.
            double hz = pitches[i].Hz * (pitches[i].Tuned ? 1 : 1 + vary * .01 * chance.Next());
            var tone = Tone(hz, length, 1 + (int)((chance.Next() + 1) * 5000));
            double loud = Between(level, way), when = i == 0 ? time : Math.Max(0, time + vary * .001 * chance.Next());
            foreach (var note in Place(tone, when, loud * Math.Pow(10, vary * .02 * chance.Next()), Between(pan, way))) yield return note;
            time += Between(every, way);
        }
    }

    /// <summary>One note of a tune. The pitch stays true; only time and strength differ a little.</summary>
    /// <param name="held">Its written length in seconds.</param>
    /// <param name="chord">Seconds until the chord changes.</param>
    /// <param name="follows">Whether the note was taken from that chord.</param>
    public IEnumerable<Note> Play(double hz, double when, double held, double chord, bool follows, double loud, int turn, Chance chance)
    {
        // A melody on bars or bells rings as long as it likes.
        double rings = follows || Instruments.EndsWithChord(instrument) ? Math.Max(held, chord) : 0;
        // Soft playing is dull, strong playing bright.
        double touch = loud < .6 ? .7 : loud > 1.2 ? 1.3 : 1;
        var tone = Tone(hz, Instruments.IsStopped(instrument) ? held : rings, turn % 2 + 1) with { Bright = Math.Min(1, bright * touch) };
        return Place(tone, when + vary * .002 * chance.Next(), loud * level.First * Math.Pow(10, vary * .02 * chance.Next()), pan.First);
    }

    public double UsualHz => pitches[0].Hz;

    Tone Tone(double hz, double held, int seed) => new(instrument, hz)
    {
        To = to > 0 ? to * hz / pitches[0].Hz : 0, Glide = glide, Length = held, Attack = attack, Fade = fade, Bright = bright, Seed = seed,
    };

    IEnumerable<Note> Place(Tone tone, double when, double loud, double pan)
    {
        if (wide == 0) return [new(tone, when, loud, pan)];
        return [new(tone, when, loud * .7, Math.Max(-1, pan - wide)), new(tone with { Seed = tone.Seed + 77 }, when, loud * .7, Math.Min(1, pan + wide))];
    }

    static double Between((double First, double Last) range, double way) => range.First + (range.Last - range.First) * way;
}
