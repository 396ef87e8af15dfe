namespace Engine;

/// <summary>A few bars of a tune: the chords, and what each part plays over them.</summary>
sealed class TuneSection
{
    public List<Chord[]> Harmony = [];
    public Dictionary<string, TuneLine> Lines = [];

    public void CopyFrom(TuneSection other)
    {
        Harmony = other.Harmony;
        Lines = new(other.Lines);
    }

    /// <summary>When a part plays what. A short line is played again until the section ends.</summary>
    public List<TuneMoment> Moments(TuneLine line, int meter)
    {
        var moments = new List<TuneMoment>();
        for (int bar = 0; bar < Harmony.Count; bar++)
        {
            var steps = line.Bars[bar % line.Bars.Count];
            for (int i = 0; i < steps.Length; i++)
            {
                double beat = (bar + (double)i / steps.Length) * meter, length = (double)meter / steps.Length;
                int part = i * Harmony[bar].Length / steps.Length;
                var (step, chord, last) = (steps[i], Harmony[bar][part], moments.LastOrDefault());
                // Whoever holds a chord moves with it when it changes.
                if (step.Holds && last is { Held: true, Step.Follows: true } && last.Chord != chord) step = last.Step;
                if (step.Sounds) moments.Add(new(step, chord, beat, ChordEnds(bar, part) * meter) { Length = length, Level = line.Level * step.Level });
                else if (last is not null && step.Holds && last.Held) last.Length += length;
                else if (last is not null) last.Held = false;
            }
        }
        return moments;
    }

    /// <summary>The bar in which, with its fraction, another chord comes.</summary>
    double ChordEnds(int bar, int part)
    {
        var chord = Harmony[bar][part];
        while (bar < Harmony.Count && Harmony[bar][part] == chord)
            if (++part == Harmony[bar].Length) { bar++; part = 0; }
        return bar < Harmony.Count ? bar + (double)part / Harmony[bar].Length : bar;
    }
}

/// <summary>What one part plays in a section, bar by bar.</summary>
sealed record TuneLine(List<TuneStep[]> Bars, double Level);

/// <summary>A step at its place in the section, counted in beats.</summary>
sealed record TuneMoment(TuneStep Step, Chord Chord, double Beat, double ChordEnds)
{
    public required double Length { get; set; }
    public required double Level { get; init; }

    /// <summary>Whether it still sounds at the step that is read next.</summary>
    public bool Held { get; set; } = true;
}
