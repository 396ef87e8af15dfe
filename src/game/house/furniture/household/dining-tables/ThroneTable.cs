using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class ThroneTable
{
    [Template("Furniture/DiningTable/RoyalRest")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>Two thrones, and candles between them.</summary>
    static void Build(Solid s)
    {
        s.Gloss = .5f;
        foreach (int i in (int[])[-1, 1])
            foreach (int k in (int[])[-1, 1])
                s.Rod(Gold, (i * .46f, .05f, k * .3f, .045f), (i * .4f, .25f, k * .24f, .03f), (i * .5f, .55f, k * .32f, .05f), (i * .46f, .7f, k * .28f, .05f));
        s.Gloss = .25f;
        s.In(0, .74f, 0, () => s.Plate(0, 0, 0, .08f, Cream, Oval(.72f, .5f)), tilt: -90);
        s.Gloss = .5f;
        s.In(0, .71f, 0, () => s.Plate(0, 0, 0, .05f, Gold, Oval(.74f, .52f)), tilt: -90);
        s.Gloss = .03f;
        s.Box(0, .785f, 0, .36f, .014f, 1f, .006f, Coral);
        s.Box(0, .7f, .515f, .36f, .18f, .015f, .006f, Coral);
        for (int i = 0; i < 4; i++)
            s.Knobs(Gold, .025f, (-.14f + i * .093f, .6f, .52f));
        foreach (int side in (int[])[-1, 1])
            s.Chair(side * .96f, 0, -side * 90, Gold, Coral, () =>
            {
                s.Gloss = .5f;
                s.Plate(0, .86f, -.235f, .07f, Gold, Arch(.5f, .86f));
                s.Gloss = .03f;
                s.Plate(0, .84f, -.19f, .06f, Coral, Arch(.36f, .66f), .03f);
                foreach (int k in (int[])[-1, 1])
                    s.Rod(Gold, (k * .23f, .46f, .14f, .024f), (k * .25f, .64f, .16f, .03f), (k * .24f, .66f, -.2f, .026f));
                for (int i = -2; i <= 2; i++)
                {
                    float h = 1.42f - .045f * i * i;
                    s.Rod(Gold, (i * .085f, h - .26f, -.235f, .05f), (i * .11f, h, -.235f, .012f));
                    s.Bead(i * .112f, h + .02f, -.235f, .028f, .028f, .028f, Ruby);
                }
            });
        s.Gloss = .5f;
        s.Turn(0, .79f, 0, Gold, (.11f, 0), (.1f, .02f), (.025f, .05f), (.02f, .3f));
        foreach (int k in new[] { -1, 0, 1 })
        {
            if (k != 0)
                s.Rod(Gold, (0, .95f, 0, .016f), (k * .13f, .95f, 0, .016f), (k * .17f, 1.06f, 0, .016f));
            float y = k == 0 ? 1.12f : 1.07f;
            s.Turn(k * .17f, y, 0, Gold, (.02f, 0), (.05f, .03f), (0, .03f));
            s.Turn(k * .17f, y + .03f, 0, Cream, (.026f, 0), (.026f, .14f), (0, .14f));
            s.Glow = .8f;
            s.Bead(k * .17f, y + .21f, 0, .02f, .042f, .02f, 0xFFC04A);
            s.Glow = 0;
        }
    }
}
