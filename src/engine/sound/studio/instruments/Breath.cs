using static Engine.Partials;

namespace Engine;

/// <summary>Instruments that sound as long as someone blows or bows.</summary>
static class Breath
{
    const int Rate = Samples.Rate;
    static readonly float[] flute = Turn(1, .28, .1, .03), clarinet = Turn(1, .04, .38, .04, .16, .03, .06);

    public static void Flute(float[] to, Tone t, Chance chance) => Blow(to, t, chance, flute, .1, .09);
    public static void Clarinet(float[] to, Tone t, Chance chance) => Blow(to, t, chance, clarinet, .035, .04);

    /// <summary>The player slides up to the note, breathes through it, and lets it swing after a while.</summary>
    static void Blow(float[] to, Tone t, Chance chance, float[] turn, double breath, double swell)
    {
        var air = new BandFilter(t.Hz * 2, .7);
        uint place = 0;
        for (int i = 0; i < to.Length; i++)
        {
            double s = (double)i / Rate, swing = Math.Sin(Math.Tau * 4.7 * s) * Math.Clamp((s - .25) * 2, 0, 1);
            place += Step(t.Hz * (1 + .0035 * swing - .012 * Math.Exp(-s * 45)));
            to[i] = (float)(At(turn, place) * (1 + swell * swing) + air.Pass(chance.Next()) * breath * (1 + 4 * Math.Exp(-s * 30)) * 2 * t.Bright);
        }
    }

    /// <summary>A handful of players, none quite in tune.</summary>
    public static void Strings(float[] to, Tone t, Chance chance) => Many(to, t, chance, Bowed(t, .3 - .2 * t.Bright, 14), 5, 7);

    /// <summary>The same from far away: only the warm part of the sound.</summary>
    public static void Pad(float[] to, Tone t, Chance chance) => Many(to, t, chance, Bowed(t, 1 - .5 * t.Bright, 6), 3, 5);

    static float[] Bowed(Tone t, double dull, int most)
    {
        var overtones = new double[Math.Clamp((int)(7000 / t.Hz), 1, most)];
        for (int k = 0; k < overtones.Length; k++) overtones[k] = Math.Exp(-dull * k) / (k + 1) * Body((k + 1) * t.Hz);
        return Turn(overtones);
    }

    /// <summary>The wooden body answers some pitches more than others, so each note has a colour of its own.</summary>
    static double Body(double hz)
    {
        double Near(double peak) => Math.Exp(-8 * Math.Pow(Math.Log2(hz / peak), 2));
        return .7 + .5 * Near(280) + .5 * Near(500) + .4 * Near(1150);
    }

    static void Many(float[] to, Tone t, Chance chance, float[] turn, int players, double cents)
    {
        for (int p = 0; p < players; p++)
        {
            double off = cents * (2.0 * p / (players - 1) - 1), speed = .2 + .3 * Math.Abs(chance.Next()), phase = chance.Next();
            uint place = Step(Rate * Math.Abs(chance.Next())), step = 0;
            for (int i = 0; i < to.Length; i++, place += step)
            {
                if (i % 64 == 0) step = Step(t.Hz * Math.Pow(2, (off + 3 * Math.Sin(Math.Tau * (speed * i / Rate + phase))) / 1200));
                to[i] += At(turn, place);
            }
        }
    }
}
