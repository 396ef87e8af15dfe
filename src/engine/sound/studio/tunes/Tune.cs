/*
 * Builds a piece of music from recipe lines and turns it into notes. Take reads one line at a
 * time: settings apply to the whole tune, while harmony and bars go into the section opened last.
 * After the last line, Finish checks that there is something to play and gives the length, and
 * Notes walks through the sections in playing order. Sections keep their bars under the name of a
 * part, which is looked up only when notes are made.
 */
namespace Engine;

/// <summary>Music: parts that play, sections of some bars, and the order of the sections.</summary>
sealed class Tune
{
    readonly Dictionary<string, SoundPart> parts = [];
    readonly Dictionary<string, TuneSection> sections = [];
    readonly Dictionary<string, Chord> chords = [];
    readonly List<TuneSection> order = [];
    TuneSection? open;
    /// <summary>
    /// Swing is the share of a beat that its first half takes: .5 is even.
    /// </summary>
    double tempo = 100, swing = .5;
    int meter = 4;

    /// <summary>
    /// In seconds: a tempo of 120 gives .5.
    /// </summary>
    double Beat => 60 / tempo;

    /// <summary>Takes the next line of the recipe.</summary>
    public void Take(string first, RecipeWords words, string line)
    {
        switch (first)
        {
            case "tempo": tempo = words.Number(30, 300); break;
            case "meter": meter = (int)words.Number(2, 12); break;
            case "swing": swing = words.Number(.5f, .75f); break;
            case "part":
                string name = words.Next(), instrument = words.Next();
                if (!Instruments.Has(instrument)) throw new FormatException($"no instrument '{instrument}': take {string.Join(", ", Instruments.Names)}");
                // A second part of the same name replaces the first in all sections, earlier ones
                // too, because they know only the name.
                parts[name] = new SoundPart(instrument, words);
                break;
            case "section":
                string title = words.Next();
                open = new TuneSection();
                // Copies what that section holds so far. Since the title is stored afterwards, a
                // section can be like an older one of its own name.
                if (words.Peek == "like") { words.Next(); open.CopyFrom(Find(words.Next())); }
                sections[title] = open;
                break;
            case "play":
                while (words.More) order.Add(Find(words.Next()));
                break;
            // Bars are read from the whole line and not from the words, so this case and the next
            // return before words.End().
            case "harmony": Open.Harmony = [.. Bars(line).Select(bar => bar.Select(Chord).ToArray())]; return;
            case var part when parts.ContainsKey(part):
                double loud = 1;
                if (words.Peek == "level") { words.Next(); loud = words.Number(0, 4); }
                if (!words.Peek.StartsWith('|')) throw new FormatException($"after '{part}' the bars should begin with |");
                Open.Lines[part] = new([.. Bars(line).Select(bar => bar.Select(TuneStep.Read).ToArray())], loud);
                return;
            default: throw new FormatException($"'{first}' is neither a part nor a setting");
        }
        words.End();
    }

    TuneSection Open => open ?? throw new FormatException("a 'section' should come first");
    TuneSection Find(string name) => sections.TryGetValue(name, out var found) ? found : throw new FormatException($"no section '{name}' above this line");

    static IEnumerable<string[]> Bars(string line)
    {
        // What stands before the first | is skipped: "lead level 2 | C4 . | E4 |" gives the bars
        // [C4, .] and [E4].
        int first = line.IndexOf('|');
        if (first < 0) throw new FormatException("the bars should stand between | and |");
        var bars = line[first..].Trim('|', ' ', '\t').Split('|').Select(b => b.Split((char[])[' ', '\t'], StringSplitOptions.RemoveEmptyEntries)).ToList();
        return bars.Any(b => b.Length == 0) ? throw new FormatException("an empty bar: write | . | for silence") : bars;
    }

    /// <summary>The same name gives the same chord, so that a change can be noticed.</summary>
    Chord Chord(string name)
    {
        // Chords compare their Tones by reference, so two readings of "Am" would count as a change
        // of chord. Keeping the first reading prevents that.
        if (!chords.TryGetValue(name, out var chord) && !Pitch.TryChord(name, out chord)) throw new FormatException($"'{name}' should be a chord such as C, Am7 or F/A");
        return chords[name] = chord;
    }

    /// <summary>Checks that everything is there; gives the length in seconds.</summary>
    public double Finish()
    {
        if (order.Count == 0) throw new FormatException("a 'play' line should say which sections follow each other");
        foreach (var (name, section) in sections)
            if (section.Harmony.Count == 0) throw new FormatException($"section '{name}' needs a 'harmony' line");
        // A section counts as often as it is played: 8 bars of 4 beats at tempo 120 last 16
        // seconds.
        return order.Sum(s => s.Harmony.Count) * meter * Beat;
    }

    /// <summary>
    /// Notes come section by section and, within one, part by part, so their starts jump back and
    /// are not sorted by time.
    /// </summary>
    public IEnumerable<Note> Notes(Chance chance)
    {
        double start = 0;
        foreach (var section in order)
        {
            foreach (var (name, line) in section.Lines)
                foreach (var note in Notes(parts[name], section.Moments(line, meter), start, chance)) yield return note;
            start += section.Harmony.Count * meter * Beat;
        }
    }

    IEnumerable<Note> Notes(SoundPart part, List<TuneMoment> moments, double sectionStart, Chance chance)
    {
        // Counts pitches, not steps, and begins at 0 again in each section.
        int turn = 0;
        foreach (var moment in moments)
        {
            // The length is the difference of two swung times: at tempo 100 with swing .6, half a
            // beat lasts .36 s on the beat and .24 s after it.
            double start = Time(moment.Beat), held = Time(moment.Beat + moment.Length) - start, late = 0;
            double chord = Time(moment.ChordEnds) - start, loud = moment.Level * Weight(moment.Beat);
            foreach (double hz in moment.Step.Pitches(moment.Chord, part))
            {
                foreach (var note in part.Play(hz, sectionStart + start + late, held, chord, moment.Step.Follows, loud, turn++, chance)) yield return note;
                late += part.Strum;
            }
        }
    }

    /// <summary>With swing, the second half of each beat comes late.</summary>
    double Time(double beat)
    {
        // The small addition lets a beat such as 2.9999999999 count as 3, and Max then keeps the
        // rest from going below 0. With swing .6, beat 2.5 moves to 2.6 and 2.75 to 2.8.
        double whole = Math.Floor(beat + 1e-9), rest = Math.Max(0, beat - whole);
        return Beat * (whole + (rest < .5 ? rest * 2 * swing : swing + (rest - .5) * 2 * (1 - swing)));
    }

    /// <summary>Players lean on the first beat and go easy between the beats.</summary>
    double Weight(double beat) => beat % meter < .01 ? 1 : beat % 1 < .01 ? .92 : .82;
}
