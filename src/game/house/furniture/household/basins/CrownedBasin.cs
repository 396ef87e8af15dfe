/*
 * Models a gilded washbasin with an oval mirror and two candle arms. Template hands Build to
 * Piece.Of, and Build adds shapes to the one Solid it is given. Gloss and Glow are state on that
 * Solid, set ahead of the shapes they are meant for, so moving a shape past such a line changes
 * its finish.
 */
using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class CrownedBasin
{
    [Template("Furniture/Basin/RoyalRest")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>Lion's feet, a gold rim, and one is always crowned in this mirror.</summary>
    static void Build(Solid s)
    {
        s.Gloss = .5f;
        // k is the sign of x, so one body makes both sides: feet at -.36 and .36.
        foreach (int k in (int[])[-1, 1])
        {
            s.Rod(Gold, (k * .36f, .05f, .2f, .06f), (k * .28f, .24f, .14f, .035f), (k * .4f, .54f, .2f, .05f), (k * .36f, .74f, .18f, .06f));
            s.Rod(Gold, (k * .36f, .05f, -.2f, .05f), (k * .34f, .74f, -.18f, .05f));
        }
        s.Rod(Gold, (-.32f, .24f, .1f, .022f), (0, .32f, 0, .03f), (.32f, .24f, .1f, .022f));
        s.Gloss = .35f;
        s.Box(0, .78f, 0, 1f, .1f, .56f, .045f, Coral);
        s.In(0, .85f, .02f, () => s.Plate(0, 0, 0, .05f, Cream, Oval(.33f, .22f)), tilt: -90);
        // Ovals stand upright like the mirror's, so the tilt of -90 lays this one flat. It is .06
        // and .05 smaller than the cream oval, which leaves a rim.
        s.In(0, .878f, .02f, () => s.Plate(0, 0, 0, .01f, 0xBDEFF6, Oval(.27f, .17f)), tilt: -90);
        s.Tap(0, .84f, -.21f, 1.3f, Gold);
        s.Gloss = .5f;
        s.Plate(0, 1.44f, -.2f, .09f, Gold, Oval(.34f, .44f));
        // Sits .05 in front of the gold plate and is .07 smaller both ways, so the gold shows as a
        // frame.
        s.Glass(0, 1.44f, -.15f, Oval(.27f, .37f));
        foreach (int k in (int[])[-1, 1])
        {
            s.Gloss = .5f;
            s.Rod(Gold, (k * .3f, .84f, -.22f, .03f), (k * .42f, 1.04f, -.22f, .03f), (k * .37f, 1.28f, -.22f, .03f), (k * .46f, 1.44f, -.18f, .03f),
                (k * .42f, 1.56f, -.16f, .022f));
            s.Turn(k * .42f, 1.58f, -.16f, Gold, (.02f, 0), (.05f, .025f), (0, .025f));
            s.Turn(k * .42f, 1.6f, -.16f, Cream, (.025f, 0), (.025f, .1f), (0, .1f));
            s.Glow = .8f;
            s.Bead(k * .42f, 1.74f, -.16f, .02f, .036f, .02f, 0xFFC04A);
            // Back to zero so that the second arm and the crown do not glow like the flame.
            s.Glow = 0;
        }
        s.Crown(0, 1.84f, -.2f, .15f, .165f, 7, Gold, Ruby);
        s.Gloss = .03f;
        s.Box(.42f, .66f, .285f, .16f, .32f, .03f, .012f, Cream);
        s.Box(.42f, .56f, .29f, .165f, .04f, .03f, .012f, Ruby);
    }
}
