/*
 * Models a mossy stump with fern, toadstools and a pair of eyes in a dark hollow. Build lays the
 * stump first and sets the rest against its measures, a radius near .3 and a top at .42. Glow is
 * raised only for the whites of the eyes.
 */
using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class FernStump
{
    [Template("Furniture/Plant/ForestNook")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>Fern and toadstools on a log; something with eyes lives in it.</summary>
    static void Build(Solid s)
    {
        s.Gloss = .08f;
        s.Turn(0, 0, 0, Trunk, (.36f, 0), (.3f, .08f), (.28f, .24f), (.32f, .4f), (.3f, .42f));
        s.Gloss = .02f;
        s.Bead(0, .39f, 0, .31f, .1f, .31f, Moss);
        for (int i = 0; i < 7; i++)
        {
            var (si, co) = MathF.SinCos(i * .9f);
            s.Bead(co * .27f, .36f - i % 3 * .03f, si * .27f, .1f, .08f, .1f, i % 2 == 0 ? Moss : 0x94C25Au);
        }
        s.Gloss = .15f;
        // Steps of 137.5 degrees, the golden angle, keep the leaves from lining up. The fifth
        // number climbs from 58 to 84.4 while the eighth falls from 150 to 90.
        for (int i = 0; i < 13; i++)
            s.Leaf(0, .42f, -.03f, i * 137.5f, 58 + i * 2.2f, .6f + i % 3 * .05f, .15f, 150 - i * 5, i % 2 == 0 ? 0x4A9A46u : 0x6EB84Eu, Light);
        for (int i = 0; i < 5; i++)
        {
            var (si, co) = MathF.SinCos(i * 1.3f + .6f);
            s.Rod(0x7CC25A, (co * .05f, .44f, si * .05f, .02f), (co * .14f, .86f, si * .12f, .018f), (co * .2f, 1.04f, si * .18f, .02f),
                (co * .28f, 1f, si * .25f, .022f), (co * .25f, .93f, si * .22f, .024f));
        }
        s.Mushroom(.2f, .4f, .24f, .13f, .14f);
        s.Mushroom(.02f, .4f, .3f, .09f, .08f, 0xE9A552);
        s.Mushroom(-.3f, .02f, .3f, .11f, .14f);
        s.Gloss = .1f;
        s.Plate(.06f, .19f, .28f, .05f, 0x3A2420, Oval(.11f, .1f));
        foreach (int k in (int[])[-1, 1])
        {
            s.Glow = .4f;
            s.Bead(.06f + k * .042f, .2f, .305f, .034f, .036f, .016f, 0xFFFFFF);
            // Without this the pupils and roots would glow too. Both pupils then shift .008 the
            // same way, so the eyes look sideways.
            s.Glow = 0;
            s.Bead(.068f + k * .042f, .2f, .32f, .016f, .019f, .008f, Plum);
        }
        for (int i = 0; i < 4; i++)
        {
            var (si, co) = MathF.SinCos(i * 1.571f + .4f);
            // The roots end at y .03 with radius .03, so they just meet the floor.
            s.Rod(Trunk, (co * .26f, .12f, si * .26f, .06f), (co * .4f, .03f, si * .4f, .03f));
        }
    }
}
