/*
 * Builds a round bookcase: a silver ring with a dark back, feet, three shelves and books, a
 * glowing moon and stars, and a pumpkin. Glow is switched on for the lights and off again before
 * ordinary parts.
 */
using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Living;

static class RoundTheMoon
{
    [Template("Furniture/Bookcase/MoonKitchenGarden")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s)
    {
        s.Gloss = .3f;
        const float r = .84f;
        // Lathe shapes turn about the upright axis, so a quarter turn stands the ring on its edge.
        s.Turned(0, .96f, 0, 90, 0, 0, () =>
        {
            // The profile returns to its first point, which closes the ring and leaves an opening
            // of radius r.
            s.Lathe(0, 0, 0, Silver, (r, -.17f), (r + .08f, -.17f), (r + .08f, .17f), (r, .17f), (r, -.17f));
            s.Gloss = .05f;
            s.Lathe(0, -.15f, 0, Night, (r, 0), (0, .001f));
        });
        s.Gloss = .3f;
        foreach (int k in (int[])[-1, 1])
            s.Rod(Silver, (k * .3f, .14f, 0, .05f), (k * .5f, .05f, .16f, .045f));
        foreach (int k in (int[])[-1, 1])
            s.Rod(Silver, (k * .3f, .14f, 0, .05f), (k * .5f, .05f, -.14f, .045f));
        // Widths follow the round opening: the shelf at .5 lies .46 below the centre, where the
        // circle is about 1.41 wide, hence 1.38.
        foreach (var (y, w) in new[] { (.5f, 1.38f), (.92f, 1.66f), (1.34f, 1.46f) })
            s.Box(0, y, 0, w, .06f, .3f, .02f, Silver);
        s.Books(-.52f, .1f, .53f, 0, .32f, 5);
        s.Books(-.1f, .66f, .95f, 0, .33f, 6);
        s.Books(-.56f, -.1f, 1.37f, 0, .24f, 2);
        s.Glow = .5f;
        s.Rod(Moonlight, (-.34f, 1.26f, 0, .01f), (-.52f, 1.22f, 0, .035f), (-.56f, 1.08f, 0, .05f), (-.44f, .99f, 0, .035f), (-.28f, 1.02f, 0, .01f));
        foreach (var (x, y) in new[] { (.3f, 1.56f), (.14f, 1.68f), (.44f, 1.44f) })
            s.Board(x, y, -.12f, .03f, .01f, Moonlight, Star(5, .06f, .03f));
        s.Glow = 0;
        s.Pumpkin(.34f, .53f, .02f, 1.1f);
        s.Glow = .25f;
        s.Board(0, 2.04f, 0, .12f, .06f, Moonlight, Star(5, .18f, .09f), .03f);
        s.Glow = 0;
    }
}
