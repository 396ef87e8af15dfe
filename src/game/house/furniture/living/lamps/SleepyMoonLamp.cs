/*
 * Builds a floor lamp as a sleeping crescent moon on a silver stand, with a star on a thread and a
 * nightcap. Moon and star are drawn while Glow is on; thread, face and cap come after it is
 * cleared.
 */
using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Living;

static class SleepyMoonLamp
{
    [Template("Furniture/FloorLamp/MoonKitchenGarden")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s)
    {
        s.Gloss = .4f;
        s.Lathe(0, 0, 0, Silver, (0, 0), (.22f, 0), (.22f, .03f), (.05f, .07f), (.026f, .12f), (.026f, 1.1f));
        s.Ball(0, 1.1f, 0, .05f, .05f, .05f, Silver);
        s.Gloss = .1f;
        s.Glow = .55f;
        s.Band(Moonlight, 1.1f, (.24f, 1.86f, 0, .015f), (-.06f, 1.84f, 0, .07f), (-.24f, 1.62f, 0, .12f), (-.2f, 1.32f, 0, .13f), (.04f, 1.17f, 0, .09f), (.28f, 1.26f, 0, .015f));
        s.Glow = .2f;
        s.Board(.18f, 1.5f, 0, .06f, .03f, Moonlight, Star(5, .12f, .06f), .02f);
        s.Glow = 0;
        // Ends at 1.6, just inside the star, whose upper point is at 1.5 + .12 = 1.62.
        s.Rod(Silver, (.18f, 1.85f, 0, .006f), (.18f, 1.6f, 0, .006f));
        s.Rod(0x9A6A3A, (-.17f, 1.57f, .125f, .008f), (-.13f, 1.55f, .125f, .008f), (-.09f, 1.57f, .11f, .008f));
        s.Bead(-.17f, 1.48f, .13f, .028f, .024f, .012f, 0xFFA08A);
        s.Rod(0x9A6A3A, (-.1f, 1.44f, .125f, .007f), (-.07f, 1.42f, .12f, .007f), (-.04f, 1.43f, .11f, .007f));
        // it is cold up there
        s.Turned(-.16f, 1.76f, 0, 0, 0, 34, () =>
        {
            // The cap has its own tilted frame, and its pieces overlap: the cone starts at .05
            // inside a brim .07 high, and the tip starts at .28 below the cone's top at .31.
            s.Gloss = .02f;
            s.Lathe(0, 0, 0, Pearl, (.13f, 0), (.145f, .03f), (.12f, .07f));
            s.Lathe(0, .05f, 0, Blue, (.12f, 0), (.09f, .14f), (.04f, .26f));
            s.Rod(Blue, (0, .28f, 0, .045f), (.05f, .38f, 0, .035f), (.16f, .4f, 0, .02f));
            s.Ball(.2f, .38f, 0, .045f, .045f, .045f, Pearl);
        });
    }
}
