/*
 * Models a watering can with three sunflowers and a bee. Build moves the whole piece through s.At
 * and puts the old matrix back at the end, so new shapes belong between those two assignments.
 * Flower heads and bee are drawn around origins of their own in s.In callbacks.
 */
using System.Numerics;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class SunflowerCan
{
    [Template("Furniture/Plant/SunnyWood")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>Sunflowers in a watering can, with a bee.</summary>
    static void Build(Solid s)
    {
        var at = s.At;
        // With row vectors the left matrix acts first: points move by -.07 in x, then go through
        // the caller's transform.
        s.At = Matrix4x4.CreateTranslation(-.07f, 0, 0) * at;
        s.Gloss = .4f;
        s.Turn(0, 0, 0, Teal, (.23f, 0), (.24f, .02f), (.2f, .4f), (.21f, .42f), (.18f, .42f), (.17f, .36f));
        s.Turn(0, .37f, 0, 0x6A4232, (.17f, 0), (0, .01f));
        s.Turn(0, .1f, 0, Sun, (.236f, 0), (.232f, .05f));
        s.Rod(Teal, (.19f, .12f, .02f, .05f), (.36f, .28f, .04f, .035f), (.46f, .44f, .05f, .03f));
        s.In(.48f, .47f, .052f, () => s.Turn(0, 0, 0, Sun, (.035f, -.03f), (.075f, .03f), (0, .04f)), roll: -40);
        s.Rod(Teal, (-.17f, .38f, 0, .022f), (-.36f, .42f, 0, .022f), (-.38f, .22f, 0, .022f), (-.21f, .12f, 0, .022f));
        foreach (var (x, z, h, r, t) in new[] { (-.22f, .04f, .98f, .18f, 0f), (.16f, -.06f, 1.24f, .21f, 16), (.13f, .15f, .72f, .15f, 34) })
        {
            // Set on each pass, because the callback below writes .03 to the same Solid.
            s.Gloss = .1f;
            s.Rod(0x5E9A3A, (x * .3f, .36f, z * .3f, .022f), (x * .8f, h * .7f, z * .6f, .02f), (x, h, z, .018f));
            foreach (int k in new[] { 0, 1 })
                s.Leaf(x * .6f, h * (.5f + k * .18f), z * .5f, k * 170 + x * 300, 30, .28f, .15f, 70, 0x5CBF52, Light);
            s.In(x, h, z, () =>
            {
                for (int i = 0; i < 12; i++)
                {
                    var (si, co) = MathF.SinCos(i * MathF.Tau / 12);
                    s.Rod(i % 2 == 0 ? Sun : 0xFFDD66u, (co * r * .5f, si * r * .5f, .02f, r * .12f), (co * r * .95f, si * r * .95f, .035f, r * .2f));
                }
                s.Gloss = .03f;
                s.Bead(0, 0, .05f, r * .5f, r * .5f, r * .22f, 0x8A5230);
                // Smaller than the disc behind it, yet further forward: for r = .18 it reaches z
                // .104 against .090.
                s.Bead(0, 0, .075f, r * .28f, r * .28f, r * .16f, 0x6E3E26);
            }, turn: t, tilt: -14);
        }
        s.In(.34f, 1.38f, .1f, () =>
        {
            s.Gloss = .2f;
            s.Bead(0, 0, 0, .06f, .045f, .045f, 0xFFD036);
            // At .049 the stripe is thicker than the body's .045, so it shows as a band.
            s.Bead(-.012f, 0, 0, .016f, .049f, .049f, Plum);
            s.Bead(.05f, .005f, 0, .028f, .028f, .028f, Plum);
            foreach (int k in (int[])[-1, 1])
                s.Bead(-.01f, .06f, k * .03f, .03f, .042f, .018f, Mist);
        }, turn: -30);
        s.At = at;
    }
}
