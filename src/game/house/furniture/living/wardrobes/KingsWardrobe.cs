using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Living;

static class KingsWardrobe
{
    [Template("Furniture/Wardrobe/RoyalRest")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s)
    {
        s.Gloss = .4f;
        foreach (float x in (float[])[-.5f, .5f])
            foreach (float z in (float[])[-.18f, .18f])
                s.Bead(x, .08f, z, .09f, .09f, .09f, Sun);
        s.Gloss = .12f;
        s.Box(0, 1, 0, 1.2f, 1.7f, .52f, .05f, Coral);
        s.Gloss = .4f;
        s.Box(0, .2f, .02f, 1.28f, .1f, .6f, .04f, Sun);
        s.Box(0, 1.86f, .02f, 1.32f, .1f, .62f, .045f, Sun);
        s.Crest(0, 2.06f, .2f, 1.1f, .42f);
        foreach (int k in (int[])[-1, 1])
        {
            s.Gloss = .4f;
            s.Lathe(k * .57f, .26f, .27f, Sun, (.05f, 0), (.04f, .06f), (.036f, .75f), (.04f, 1.5f), (.055f, 1.56f));
            s.Gloss = .12f;
            s.Box(k * .27f, 1.02f, .27f, .5f, 1.5f, .05f, .02f, 0xFF9A90);
            s.Board(k * .27f, 1.02f, .3f, .03f, .012f, Cream, Soft(2, (-.17f, -.6f), (.17f, -.6f), (.2f, .4f), (0, .72f), (-.2f, .4f)));
            s.Gloss = .45f;
            s.Bead(k * .05f, 1, .33f, .036f, .036f, .036f, Sun);
            s.Crest(k * .27f, 1.2f, .32f, .2f, .15f);
        }
        // the end of a royal cloak
        s.Gloss = .02f;
        s.Band(0xD8404E, 7, (0, .84f, .3f, .008f), (0, .6f, .345f, .018f), (0, .36f, .37f, .027f), (0, .12f, .41f, .034f));
        s.Box(0, .1f, .415f, .54f, .12f, .1f, .045f, Pearl);
        for (int i = 0; i < 5; i++)
            s.Bead(-.2f + i * .1f, .1f + i % 2 * .02f, .465f, .014f, .024f, .01f, 0x6A4A6A);
    }
}
