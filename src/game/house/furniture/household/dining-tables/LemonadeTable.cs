using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class LemonadeTable
{
    [Template("Furniture/DiningTable/SunnyWood")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>A long table with a bench, lemonade for everyone.</summary>
    static void Build(Solid s)
    {
        s.Gloss = .15f;
        s.Box(0, .73f, 0, 1.7f, .08f, .84f, .04f, Wood);
        s.Box(0, .36f, 0, 1.2f, .07f, .07f, .03f, Wood);
        foreach (int k in (int[])[-1, 1])
        {
            s.Rod(Wood, (k * .62f, .03f, -.3f, .04f), (k * .62f, .68f, .16f, .04f));
            s.Rod(Wood, (k * .62f, .03f, .3f, .04f), (k * .62f, .68f, -.16f, .04f));
        }
        foreach (float x in (float[])[-.42f, .42f])
            s.Chair(x, -.68f, 0, Honey, Sun, () =>
            {
                foreach (int k in (int[])[-1, 1])
                    s.Rod(Honey, (k * .2f, .44f, -.2f, .028f), (k * .2f, 1f, -.25f, .028f));
                for (int i = 0; i < 3; i++)
                    s.Box(0, .62f + i * .15f, -.225f - i * .012f, .38f, .08f, .035f, .015f, i == 2 ? Teal : Honey);
            });
        s.Box(0, .42f, .68f, 1.4f, .07f, .34f, .03f, Honey);
        foreach (int k in (int[])[-1, 1])
            s.Box(k * .56f, .2f, .68f, .08f, .4f, .28f, .03f, Honey);
        s.Gloss = .03f;
        s.Box(-.3f, .48f, .68f, .56f, .07f, .32f, .03f, Teal, .01f);
        s.Gloss = .02f;
        s.Box(0, .775f, 0, .44f, .015f, .87f, .006f, Teal);
        s.Gloss = .45f;
        s.Turn(.05f, .78f, -.04f, 0xFFF09A, (.08f, 0), (.11f, .08f), (.08f, .2f), (.09f, .26f), (.07f, .25f), (0, .2f));
        s.Rod(Cream, (.13f, .82f, -.04f, .015f), (.23f, .9f, -.04f, .015f), (.13f, 1f, -.04f, .015f));
        foreach (var (x, z) in new[] { (-.45f, -.22f), (.5f, -.22f), (-.45f, .22f), (.5f, .2f) })
        {
            s.Gloss = .35f;
            s.Turn(x, .77f, z, Cream, (.08f, 0), (.13f, .02f), (.1f, .02f), (0, .01f));
        }
        s.Gloss = .3f;
        s.Turn(-.1f, .78f, .16f, Teal, (.05f, 0), (.13f, .07f), (.11f, .07f), (0, .04f));
        foreach (var (x, z) in new[] { (-.05f, .02f), (.05f, .03f), (0f, -.05f) })
            s.Bead(-.1f + x, .87f, .16f + z, .055f, .045f, .045f, Sun);
    }
}
