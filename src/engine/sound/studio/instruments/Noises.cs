using static Engine.Partials;

namespace Engine;

/// <summary>Rhythm, and the things that fruit, crates and gardens do.</summary>
static class Noises
{
    const int Rate = Samples.Rate;
    static readonly int[] grains = [112, 115, 117, 120, 122, 124];   // E8 to E9 without F and B

    public static void Drum(float[] to, Tone t, Chance chance)
    {
        Slide(to, t, 1.1, 45);
        Puff(to, 220, 1, .12, .03, chance);
    }

    public static void Shaker(float[] to, Tone t, Chance chance)
    {
        Puff(to, t.Hz, 1.1, 1, t.Fade, chance);
        Puff(to, t.Hz * .8, 1.1, .35, t.Fade * .6, chance, t.Fade * .3);
    }

    public static void Brush(float[] to, Tone t, Chance chance)
    {
        Puff(to, t.Hz, 1.6, 1, t.Fade, chance);
        Puff(to, 230, 1, .5, t.Fade * .4, chance);
    }

    public static void Snap(float[] to, Tone t, Chance chance)
    {
        Puff(to, t.Hz * .8, .5, .6, .02, chance);
        Puff(to, t.Hz, .3, 1, t.Fade, chance, .007);
    }

    public static void Pop(float[] to, Tone t, Chance chance)
    {
        Ring(to, t.Hz, 1, t.Fade);
        Tick(to, .6 * t.Bright, chance);
    }

    /// <summary>A bubble closes under the surface: its tone climbs while it dies.</summary>
    public static void Drop(float[] to, Tone t, Chance chance)
    {
        Slide(to, t, -.42, 22);
        Puff(to, t.Hz * 2.2, .8, .12, .02, chance);
    }

    /// <summary>Dust of light: grains far above the tune, but in its key.</summary>
    public static void Glitter(float[] to, Tone t, Chance chance)
    {
        double seconds = (double)to.Length / Rate;
        for (double at = 0; at < seconds - .05; at += chance.Between(.012f, .05f))
        {
            int note = grains[(int)(chance.Between(0, grains.Length - .01f))];
            Ring(to, Pitch.Hz(note) * t.Hz / 6272, chance.Between(.2f, 1) * Math.Sin(Math.PI * Math.Min(1, (at + .05) / seconds)), chance.Between(.05f, .16f), at);
        }
    }

    static void Slide(float[] to, Tone t, double away, double speed)
    {
        double place = 0, level = 1, shrink = Math.Pow(10, -3 / (t.Fade * Rate)), near = Math.Exp(-speed / Rate);
        for (int i = 0; i < to.Length; i++, level *= shrink, away *= near)
        {
            to[i] += (float)(level * Math.Sin(Math.Tau * place));
            place += t.Hz * (1 + away) / Rate;
        }
    }

    public static void Wood(float[] to, Tone t, Chance chance)
    {
        Modes(to, t.Hz, t.Fade, 1, [1, 1.62, 2.41, 3.32, 4.7], t.Bright, 0);
        Puff(to, t.Hz * 2.5, 1, .5 * t.Bright, .012, chance);
    }

    public static void Stone(float[] to, Tone t, Chance chance)
    {
        Modes(to, t.Hz, t.Fade * .7, 1, [1, 1.38, 2.07, 2.9, 3.87], t.Bright * .8, 0);
        Puff(to, t.Hz * 2.2, 1.4, .6, t.Fade * .6, chance);
        for (int k = 0; k < 4; k++) Puff(to, t.Hz * chance.Between(2, 4), .8, .25, .02, chance, t.Fade * chance.Between(.2f, .75f));
    }

    /// <summary>A crack, then splinters that ring for a moment each.</summary>
    public static void Ice(float[] to, Tone t, Chance chance)
    {
        Puff(to, t.Hz * 1.1, 1, .8, .03, chance);
        double[] splinters = [1, 1.335, 1.5, 1.78, 2, 1.19, 1.12, 1.5, .89];
        for (int k = 0; k < splinters.Length; k++)
        {
            double at = k == 0 ? 0 : t.Fade * .45 * k / splinters.Length * chance.Between(.6f, 1.2f), loud = Math.Exp(-k * .22);
            Modes(to, t.Hz * splinters[k], t.Fade * .4, loud, [1, 2.32, 4.25], t.Bright * .5, at);
        }
    }

    /// <summary>Links that fall on each other.</summary>
    public static void Chain(float[] to, Tone t, Chance chance)
    {
        for (int k = 0; k < 7; k++)
        {
            double at = k == 0 ? 0 : t.Fade * .55 * k / 7 * chance.Between(.7f, 1.2f);
            Modes(to, t.Hz * chance.Between(.85f, 1.25f), t.Fade * .3, Math.Exp(-k * .25), [1, 1.71, 2.63, 3.9], t.Bright * .8, at);
        }
        Puff(to, t.Hz * 1.4, 1.2, .3, .04, chance);
    }

    static void Modes(float[] to, double hz, double fade, double level, ReadOnlySpan<double> modes, double bright, double at)
    {
        for (int k = 0; k < modes.Length; k++) Ring(to, hz * modes[k], level * Math.Pow(bright * 1.2, k * .8), fade / (1 + .5 * k), at);
    }

    public static void Air(float[] to, Tone t, Chance chance)
    {
        BandFilter first = new(t.Hz, .7), second = new(t.Hz, 1.2);
        for (int i = 0; i < to.Length; i++) to[i] = (float)second.Pass(first.Pass(chance.Next()));
    }

    /// <summary>Noise that crackles: many small folds, each with its own strength.</summary>
    public static void Paper(float[] to, Tone t, Chance chance)
    {
        var band = new BandFilter(t.Hz, 1);
        double fold = .3, shrink = Math.Pow(10, -3 / (0.035 * Rate));
        for (int i = 0; i < to.Length; i++, fold *= shrink)
        {
            if (chance.Next() > 1 - 2 * 320.0 / Rate) { double s = chance.Next(); fold += s * s; }
            to[i] = (float)(band.Pass(chance.Next()) * (.15 + fold));
        }
    }
}
