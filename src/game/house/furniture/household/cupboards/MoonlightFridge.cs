/*
 * Models a lit refrigerator with food on its shelves, seen through the door. Template passes Build
 * to Piece.Of. Build makes an open box from a back panel and four edges, adds the light and the
 * shelves, stocks them from the bottom up, and puts the door frame on last. Glow falls step by
 * step from the back light to the food and is cleared before the door.
 */
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class MoonlightFridge
{
    [Template("Furniture/Cupboard/MoonKitchenGarden")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>A glass door: the light never goes out for the vegetables.</summary>
    static void Build(Solid s)
    {
        s.Gloss = .4f;
        foreach (int k in (int[])[-1, 1])
            s.Turn(k * .34f, 0, .12f, Silver, (.04f, 0), (.06f, .1f));
        s.Box(0, .94f, -.27f, .94f, 1.72f, .06f, .03f, Blue);
        foreach (int k in (int[])[-1, 1])
        {
            s.Box(k * .44f, .94f, 0, .11f, 1.72f, .56f, .05f, Blue);
            // The same k that places the side walls also places the floor and the top, at .13 and
            // 1.75.
            s.Box(0, .94f + k * .81f, 0, .96f, .14f, .56f, .05f, Blue);
        }
        s.Gloss = .1f;
        s.Glow = .5f;
        s.Box(0, .94f, -.2f, .8f, 1.5f, .06f, .01f, 0xFFF4D0);
        s.Glow = .15f;
        // Shelf tops lie .015 above these heights, at .215, .615 and 1.035; the food's positions
        // depend on them.
        foreach (float y in (float[])[.2f, .6f, 1.02f])
            s.Box(0, y, .02f, .8f, .03f, .42f, .01f, Mist);
        s.Glow = .06f;
        for (int i = 0; i < 4; i++)
        {
            // Carrots stand tip down, .018 at the bottom and .046 at the top, in steps of .17.
            s.Rod(0xFF8A2A, (-.26f + i * .17f, .24f, .1f, .018f), (-.26f + i * .17f, .4f, .1f, .046f));
            foreach (int k in new[] { 0, 1 })
                s.Leaf(-.26f + i * .17f, .43f, .1f, k * 180 + 20, 62, .14f, .08f, 60, 0x55B850, Light);
        }
        s.Gloss = .3f;
        s.Bead(-.22f, .73f, .08f, .13f, .115f, .12f, 0x8FD05A);
        for (int i = 0; i < 5; i++)
        {
            // A step of 1.257 radians is a fifth of a turn, which spaces the light leaves evenly
            // on the front of the head.
            var (si, co) = MathF.SinCos(i * 1.257f);
            s.Bead(-.22f + co * .075f, .73f + si * .06f, .14f, .06f, .055f, .06f, Light);
        }
        s.Bead(.02f, .7f, .12f, .08f, .08f, .08f, Ruby);
        s.Bead(.17f, .68f, .13f, .065f, .065f, .065f, 0xFFD83A);
        s.Bead(.29f, .7f, .08f, .08f, .08f, .08f, 0x8A5AC8);
        s.Turn(-.26f, 1.035f, .08f, 0xFFFFFF, (.075f, 0), (.075f, .19f), (.035f, .26f), (.035f, .3f));
        // The cap is wider than the bottle's neck, .046 against .035, and starts just below its
        // top at 1.335, so it covers the end.
        s.Turn(-.26f, 1.33f, .08f, Blue, (.046f, 0), (.046f, .03f), (0, .03f));
        s.Turn(.08f, 1.035f, .06f, Mist, (.19f, 0), (.2f, .02f), (0, .02f));
        // The cake starts at the plate's top, 1.055, and ends at 1.195, just under the star.
        s.Turn(.08f, 1.055f, .06f, Sky, (.15f, 0), (.15f, .12f), (.13f, .14f), (0, .14f));
        s.Star(.08f, 1.29f, .06f, .085f, Sun);
        s.Glow = 0;
        s.Gloss = .5f;
        foreach (int k in (int[])[-1, 1])
        {
            s.Rod(Silver, (k * .385f, .2f, .28f, .024f), (k * .385f, 1.68f, .28f, .024f));
            // Rails at .94 plus and minus .74 meet the uprights' ends at .2 and 1.68.
            s.Rod(Silver, (-.385f, .94f + k * .74f, .28f, .024f), (.385f, .94f + k * .74f, .28f, .024f));
        }
        s.Moon(-.36f, .98f, .33f, .11f, Sun, .34f);
        s.Glow = .5f;
        // The door has no pane of its own; these two slanted, glowing strokes suggest the glass.
        s.Rod(0xFFFFFF, (.13f, 1.46f, .28f, .006f), (.24f, 1.61f, .28f, .006f));
        s.Rod(0xFFFFFF, (.22f, 1.47f, .28f, .006f), (.31f, 1.59f, .28f, .006f));
        s.Glow = 0;
        s.Gloss = .5f;
        s.Moon(.02f, 1.98f, 0, .22f, Sun, .3f);
        s.Star(.09f, 1.99f, 0, .08f, Mist);
    }
}
