/*
 * Models a footed slipper bath under a curtain ring held by a tall pole. Template passes Build to
 * Piece.Of. Build makes the tub and petals, then the pole, ring, curtain and rosettes, with At
 * shifted throughout and restored last. The ring's centre at x -.3, z 0 is repeated in the curtain
 * and rosette sums, so they must change together.
 */
using System.Numerics;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class RosePetalBath
{
    [Template("Furniture/Bathtub/RoseDream")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>A slipper under a ring of curtains, petals on the water.</summary>
    static void Build(Solid s)
    {
        var at = s.At;
        s.At = Matrix4x4.CreateTranslation(.1f, 0, 0) * at;
        s.Gloss = .35f;
        s.Tub(.14f, 1.62f, .84f, .46f, .24f, .02f, Petal, Cream);
        s.Gloss = .5f;
        foreach (int i in (int[])[-1, 1])
            foreach (int k in (int[])[-1, 1])
                s.Rod(Sun, (i * .44f, .22f, k * .2f, .06f), (i * .54f, .13f, k * .27f, .045f), (i * .56f, .04f, k * .3f, .045f));
        s.Water(.53f, 1.36f, .66f, 0xFFDCE8);
        s.Foam(.54f, .5f, .44f, 9);
        for (int i = 0; i < 9; i++)
        {
            // Steps of 2.4 radians, about 137.5 degrees, with radii cycling through .3, .42 and
            // .54, scatter the petals without visible rows. The .7 on z fits them to the narrower
            // tub.
            float a = i * 2.4f, q = .3f + i % 3 * .12f;
            s.Bead(.24f + MathF.Cos(a) * q, .545f, MathF.Sin(a) * q * .7f, .04f, .012f, .028f, i % 2 == 0 ? Rose : Ruby);
        }
        s.Gloss = .5f;
        s.Turn(-.86f, 0, -.36f, Sun, (.09f, 0), (.08f, .03f), (.022f, .05f), (.022f, 1.86f));
        s.Rod(Sun, (-.86f, 1.84f, -.36f, .02f), (-.5f, 1.96f, -.3f, .02f), (-.3f, 1.86f, 0, .02f));
        s.In(-.3f, 1.8f, 0, () => s.Hoop(0, .46f, .46f, .024f, Sun));
        s.Gloss = .03f;
        for (int i = 0; i < 13; i++)
        {
            // Thirteen strands run from 150 to 306 degrees, past the back at 270, leaving the
            // front and right side open.
            float a = (150 + i * 13) * MathF.PI / 180;
            var (si, co) = MathF.SinCos(a);
            // The strands spread as they fall, from .45 to .58 in x, so the curtain flares at the
            // floor.
            s.Rod(i % 2 == 0 ? Petal : Blush, (-.3f + co * .45f, 1.76f, si * .45f, .066f), (-.32f + co * .52f, 1.1f, si * .46f, .07f), (-.34f + co * .58f, .3f, si * .49f, .08f));
        }
        // Unlike the curtain, the rosettes go all the way round; sixteen is even, so the two
        // colours still alternate where the ring closes.
        for (int i = 0; i < 16; i++)
        {
            var (si, co) = MathF.SinCos(i * MathF.Tau / 16);
            s.Bead(-.3f + co * .47f, 1.75f, si * .47f, .092f, .085f, .092f, i % 2 == 0 ? Rose : Cream);
        }
        s.Bow(.06f, 1.76f, .42f, .4f, Rose, Sun);
        s.At = at;
    }
}
