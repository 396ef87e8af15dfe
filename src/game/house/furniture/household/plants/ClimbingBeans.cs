/*
 * Models a tub of beans on a cone of four poles, with a pumpkin and a rabbit beside it. Build
 * fills the vine array, draws it as one rod, then reads the same points back to hang leaves, pods
 * and stars, so these follow when the spiral changes. Poles and hoops agree with the vine only
 * through their numbers.
 */
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class ClimbingBeans
{
    [Template("Furniture/Plant/MoonKitchenGarden")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>Beans climb to the stars; a pumpkin and a rabbit wait below.</summary>
    static void Build(Solid s)
    {
        s.Gloss = .4f;
        s.Turn(0, 0, 0, Blue, (.25f, 0), (.28f, .04f), (.31f, .3f), (.34f, .32f), (.34f, .37f), (.3f, .37f), (.29f, .32f));
        s.Turn(0, .33f, 0, 0x6A4232, (.29f, 0), (0, .01f));
        for (int i = 0; i < 5; i++)
        {
            // Radians for SinCos; the turn below takes degrees, hence 57.3. The stars run from
            // about -.99 to 1.49, around the side where z is positive.
            float a = (i - 1.6f) * .62f;
            var (si, co) = MathF.SinCos(a);
            s.In(si * .3f, .19f, co * .3f, () => s.Star(0, 0, 0, .055f, Silver), turn: a * 57.3f, tilt: 6);
        }
        s.Gloss = .5f;
        for (int i = 0; i < 4; i++)
        {
            var (si, co) = MathF.SinCos(i * 1.571f + .5f);
            s.Rod(Silver, (co * .24f, .32f, si * .24f, .02f), (co * .02f, 1.32f, si * .02f, .018f));
        }
        // The poles lean in from .24 to .02, so at this height they stand about .152 from the axis
        // and the hoop at .165 goes round them.
        s.Hoop(.72f, .165f, .165f, .014f, Silver);
        s.Hoop(1.02f, .09f, .09f, .014f, Silver);
        s.Star(0, 1.43f, 0, .14f, Sun);
        var vine = new (float, float, float, float)[13];
        for (int i = 0; i < 13; i++)
        {
            // Twelve steps of 1.05 make about two turns, while q shrinks from .27 to .042 and y
            // climbs to 1.276.
            var (si, co) = MathF.SinCos(i * 1.05f);
            float q = .27f - i * .019f;
            vine[i] = (co * q, .34f + i * .078f, si * q, .018f);
        }
        s.Gloss = .1f;
        s.Rod(0x5E9A3A, vine);
        // Both ends of the vine stay bare. i * 60.2 is the 1.05 radian step in degrees.
        for (int i = 1; i < 12; i++)
        {
            var (x, y, z, _) = vine[i];
            s.Leaf(x, y, z, i * 60.2f, 20, .22f, .17f, 80, i % 2 == 0 ? 0x55B850u : 0x74C855u, Light);
            if (i % 3 == 1)
                s.Rod(0x9AD84A, (x * 1.15f, y - .02f, z * 1.15f, .016f), (x * 1.3f, y - .1f, z * 1.3f, .024f), (x * 1.25f, y - .19f, z * 1.25f, .01f));
            if (i % 3 == 2)
                s.In(x * 1.25f, y + .03f, z * 1.25f, () => s.Star(0, 0, 0, .06f, Mist), turn: 20);
        }
        s.Gloss = .2f;
        for (int i = 0; i < 7; i++)
        {
            var (si, co) = MathF.SinCos(i * .898f);
            s.Bead(.36f + co * .06f, .09f, .3f + si * .06f, .075f, .085f, .075f, i % 2 == 0 ? 0xFF9A2Au : 0xF58418u);
        }
        s.Rod(0x5E9A3A, (.36f, .15f, .3f, .024f), (.38f, .22f, .3f, .016f));
        // The rabbit is drawn around an origin of its own, then placed and turned as one.
        s.In(-.3f, 0, .34f, () =>
        {
            s.Gloss = .03f;
            s.Bead(0, .09f, 0, .1f, .09f, .12f, 0xFFFFFF);
            s.Bead(.01f, .2f, .08f, .075f, .07f, .07f, 0xFFFFFF);
            foreach (int k in (int[])[-1, 1])
            {
                s.Rod(0xFFFFFF, (k * .03f, .25f, .06f, .025f), (k * .05f, .36f, .03f, .022f));
                s.Bead(.01f + k * .032f, .215f, .143f, .011f, .014f, .008f, Plum);
            }
            s.Bead(.01f, .19f, .15f, .011f, .008f, .008f, Rose);
            s.Bead(0, .09f, -.12f, .04f, .04f, .04f, 0xFFFFFF);
        }, turn: 30);
    }
}
