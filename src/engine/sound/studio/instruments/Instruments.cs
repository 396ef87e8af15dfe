namespace Engine;

/// <summary>Plays one instrument into a buffer. Fade says how long its lowest tone rings.</summary>
delegate void PlayTone(float[] to, Tone tone, Chance chance);

/// <summary>Everything that a recipe can name. Struck things ring by themselves; held ones sound for their length.</summary>
static class Instruments
{
    const int Rate = Samples.Rate;
    const double Damp = .09;   // seconds in which a hand stops a string

    /// <summary>Hz is the pitch it has when the recipe names none.</summary>
    sealed record Kind(PlayTone Play, double Hz, double Attack, Func<double, double> Fade, bool Held = false);

    static readonly Dictionary<string, Kind> kinds = new()
    {
        // bars, tines, strings
        ["mallet"] = Struck(Strike.Mallet, 523, .0025, 1.5),
        ["kalimba"] = Struck(Strike.Kalimba, 523, .001, 1.7),
        ["glock"] = Struck(Strike.Glock, 1047, .001, 1.9),
        ["bell"] = Struck(Strike.Bell, 1047, .002, 2),
        ["piano"] = Struck(Strike.Piano, 262, .002, 3),
        ["bass"] = Struck(Strike.Bass, 65, .003, 1.2),
        ["pluck"] = Struck(Strike.Pluck, 262, .001, 1.9),
        // held notes
        ["flute"] = Held(Breath.Flute, 523, .05, .12),
        ["clarinet"] = Held(Breath.Clarinet, 262, .045, .1),
        ["strings"] = Held(Breath.Strings, 262, .22, .5),
        ["pad"] = Held(Breath.Pad, 262, .5, .9),
        // rhythm
        ["drum"] = Fixed(Noises.Drum, 55, .002, .3),
        ["shaker"] = Fixed(Noises.Shaker, 5600, .014, .09),
        ["brush"] = Fixed(Noises.Brush, 1900, .008, .2),
        ["snap"] = Fixed(Noises.Snap, 1500, .001, .07),
        // the world
        ["pop"] = Fixed(Noises.Pop, 523, .0015, .12),
        ["drop"] = Fixed(Noises.Drop, 659, .0015, .16),
        ["wood"] = Fixed(Noises.Wood, 440, .001, .14),
        ["stone"] = Fixed(Noises.Stone, 294, .0015, .2),
        ["ice"] = Fixed(Noises.Ice, 1319, .0006, .45),
        ["chain"] = Fixed(Noises.Chain, 880, .0006, .35),
        ["air"] = Held(Noises.Air, 900, .06, .12),
        ["glitter"] = Held(Noises.Glitter, 6272, .01, .25),
        ["paper"] = Held(Noises.Paper, 1100, .02, .06),
    };

    static Kind Struck(PlayTone play, double hz, double attack, double fade) => new(play, hz, attack, f => fade * Math.Sqrt(hz / f));
    static Kind Fixed(PlayTone play, double hz, double attack, double fade) => new(play, hz, attack, _ => fade);
    static Kind Held(PlayTone play, double hz, double attack, double fade) => new(play, hz, attack, _ => fade, true);

    public static IEnumerable<string> Names => kinds.Keys;
    public static bool Has(string name) => kinds.ContainsKey(name);
    public static bool IsHeld(string name) => kinds[name].Held;
    public static double UsualHz(string name) => kinds[name].Hz;

    /// <summary>A bass player stops each string before plucking the next.</summary>
    public static bool IsStopped(string name) => name == "bass" || IsHeld(name);

    /// <summary>Piano and guitar let their strings ring until the chord changes.</summary>
    public static bool EndsWithChord(string name) => name is "piano" or "pluck";

    /// <summary>The samples of one tone. All instruments come out about equally loud.</summary>
    public static float[] Play(Tone tone)
    {
        var kind = kinds[tone.Instrument];
        double attack = tone.Attack > 0 ? tone.Attack : kind.Attack, fade = Fade(kind, tone);
        int length = (int)(Seconds(tone) * Rate);
        var samples = new float[tone.To > 0 ? (int)(length * Math.Max(1, tone.To / tone.Hz)) + 4 : length];
        kind.Play(samples, tone with { Fade = fade }, new Chance(tone.Seed * 7919 + 5));
        if (tone.To > 0) samples = Bend(samples, length, tone);
        Shape(samples, attack, kind.Held ? fade : IsCut(kind, tone) ? Damp : .15 * fade);
        Level(samples);
        return samples;
    }

    /// <summary>How long a tone can be heard.</summary>
    public static double Seconds(Tone tone)
    {
        var kind = kinds[tone.Instrument];
        return kind.Held ? tone.Length + Fade(kind, tone) : IsCut(kind, tone) ? tone.Length + Damp : Fade(kind, tone) * .85;
    }

    static double Fade(Kind kind, Tone tone) => tone.Fade > 0 ? tone.Fade : kind.Fade(tone.Hz);
    static bool IsCut(Kind kind, Tone tone) => !kind.Held && tone.Length > 0 && tone.Length + Damp < Fade(kind, tone);

    /// <summary>Plays faster or slower while the pitch glides.</summary>
    static float[] Bend(float[] from, int length, Tone tone)
    {
        var to = new float[length];
        double place = 0, glide = Math.Max(.001, tone.Glide) * Rate, ratio = tone.To / tone.Hz;
        for (int i = 0; i < length; i++)
        {
            int k = Math.Min((int)place, from.Length - 2);
            to[i] = from[k] + (from[k + 1] - from[k]) * (float)(place - k);
            double way = i / glide;
            place += way < 1 ? Math.Pow(ratio, way * way * (3 - 2 * way)) : ratio;
        }
        return to;
    }

    /// <summary>Rises softly and ends softly: no clicks.</summary>
    static void Shape(float[] x, double attack, double release)
    {
        int rise = Math.Min(x.Length, (int)(attack * Rate) + 1), fall = Math.Min(x.Length, (int)(release * Rate) + 1);
        for (int i = 0; i < rise; i++) x[i] *= (float)(.5 - .5 * Math.Cos(Math.PI * i / rise));
        for (int i = 0; i < fall; i++) { double k = (double)i / fall; x[^(i + 1)] *= (float)(k * k * (3 - 2 * k)); }
    }

    /// <summary>Makes its loudest twentieth of a second as loud as that of every other tone.</summary>
    static void Level(float[] x)
    {
        const int Window = Rate / 20;
        double loudest = 1e-12;
        for (int from = 0; from < x.Length; from += Window / 2)
        {
            double sum = 0;
            for (int i = from; i < Math.Min(x.Length, from + Window); i++) sum += x[i] * x[i];
            if (sum <= loudest && from > Rate / 2) break;
            loudest = Math.Max(loudest, sum);
        }
        float gain = (float)(.1 / Math.Sqrt(loudest / Window));
        for (int i = 0; i < x.Length; i++) x[i] *= gain;
    }
}
