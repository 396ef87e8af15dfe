using static Engine.Partials;

namespace Engine;

/// <summary>Instruments that are hit or plucked and ring by themselves.</summary>
static class Strike
{
    /// <summary>A wooden bar, tuned so that its overtone lies two octaves up, under a felt head.</summary>
    public static void Mallet(float[] to, Tone t, Chance chance)
    {
        Ring(to, t.Hz, 1, t.Fade);
        Ring(to, t.Hz * 1.0015, .25, t.Fade * .8);
        Ring(to, t.Hz * 3.98, .36 * t.Bright, t.Fade * .22);
        Ring(to, t.Hz * 9.6, .08 * t.Bright, t.Fade * .07);
        Puff(to, 260 + t.Hz * .4, 1.2, .5, .035, chance);
        Tick(to, .5 * t.Bright, chance);
    }

    /// <summary>A thumb lets go of a steel tongue on a small wooden box.</summary>
    public static void Kalimba(float[] to, Tone t, Chance chance)
    {
        Ring(to, t.Hz, 1, t.Fade);
        Ring(to, t.Hz * 2.003, .07, t.Fade * .6);
        Ring(to, t.Hz * 5.4, .16 * t.Bright, t.Fade * .12);
        Ring(to, t.Hz * 8.3, .05 * t.Bright, t.Fade * .05);
        Ring(to, 196, .16, .09);
        Puff(to, 1300, .8, .35 * t.Bright, .012, chance);
        Tick(to, .6 * t.Bright, chance);
    }

    /// <summary>A steel bar under a soft head: a clear tone and a little glitter above.</summary>
    public static void Glock(float[] to, Tone t, Chance chance)
    {
        Ring(to, t.Hz, 1, t.Fade);
        Ring(to, t.Hz * 1.001, .3, t.Fade * .9);
        Ring(to, t.Hz * 2.756, .2 * t.Bright, t.Fade * .22);
        Ring(to, t.Hz * 5.404, .1 * t.Bright, t.Fade * .1);
        Puff(to, 900, 1, .15, .015, chance);
        Tick(to, .7 * t.Bright, chance);
    }

    /// <summary>A small round bell, as in a music box.</summary>
    public static void Bell(float[] to, Tone t, Chance chance)
    {
        Ring(to, t.Hz, 1, t.Fade);
        Ring(to, t.Hz * 2.001, .24 * t.Bright, t.Fade * .6);
        Ring(to, t.Hz * 3.01, .16 * t.Bright, t.Fade * .32);
        Ring(to, t.Hz * 4.17, .12 * t.Bright, t.Fade * .16);
        Tick(to, .5 * t.Bright, chance);
    }

    /// <summary>A piano with a strip of felt between hammers and strings; each tone has two strings.</summary>
    public static void Piano(float[] to, Tone t, Chance chance)
    {
        double dull = .95 - .6 * t.Bright;
        for (int k = 1; k <= 12 && k * t.Hz < 6000; k++)
        {
            double hz = k * t.Hz * Math.Sqrt(1 + .0004 * k * k), level = Math.Exp(-dull * (k - 1)), fade = t.Fade / (1 + .4 * (k - 1));
            Ring(to, hz * .9998, level, fade * .55);
            Ring(to, hz * 1.0003, level * .5, fade);
        }
        Puff(to, 240, 1.2, .3, .05, chance);
        Tick(to, .2 * t.Bright, chance);
    }

    /// <summary>An upright bass, plucked with the side of a finger.</summary>
    public static void Bass(float[] to, Tone t, Chance chance)
    {
        for (int k = 1; k <= 9; k++)
            Ring(to, k * t.Hz, Math.Sin(k * Math.PI * .22) / Math.Pow(k, 1.5 - .6 * t.Bright), t.Fade / (1 + .45 * (k - 1)));
        Puff(to, 130, 1, .35, .05, chance);
        Puff(to, 700, 1, .08, .02, chance);
    }

    /// <summary>A nylon string: a burst of noise goes round and round and mellows.</summary>
    public static void Pluck(float[] to, Tone t, Chance chance)
    {
        double smooth = .5 - .36 * t.Bright, delay = Samples.Rate / t.Hz - smooth, keep = Math.Pow(10, -3 / (t.Hz * t.Fade));
        int size = (int)(delay - .3);
        double rest = delay - size, bend = (1 - rest) / (1 + rest);
        // The finger is soft, so the kink it leaves is round; plucked at a fifth of its length, the string lacks every fifth overtone.
        var ring = new double[size];
        int finger = (int)(size * Math.Min(.7, (.4 - .3 * t.Bright) * Math.Pow(t.Hz / 262, .6)));
        for (int i = 0; i < finger; i++)
        {
            double push = 1 - Math.Cos(Math.Tau * i / finger) + .1 * chance.Next();
            ring[i] += push;
            ring[(i + size / 5) % size] -= push;
        }
        double last = 0, mellow = 0, turned = 0;
        for (int i = 0, k = 0; i < to.Length; i++)
        {
            double now = ring[k], before = mellow;
            mellow = keep * ((1 - smooth) * now + smooth * last);
            ring[k] = turned = bend * (mellow - turned) + before;
            last = now;
            to[i] += (float)now;
            if (++k == size) k = 0;
        }
        Ring(to, 196, .05, .1);
        Tick(to, .8 * t.Bright, chance);
    }
}
