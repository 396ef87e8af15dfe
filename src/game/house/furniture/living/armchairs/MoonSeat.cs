/*
 * Builds a seat from a crescent band resting on cloud balls, with cushions and a glowing star on a
 * thread; Template passes Build to Piece.Of.
 */
using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Living;

static class MoonSeat
{
    [Template("Furniture/Armchair/MoonKitchenGarden")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s)
    {
        s.Gloss = .02f;
        // Centre height and vertical radius both follow r, so balls of different size sink equally
        // little into the floor: r = .25 gives .15 - .155 = -.005.
        foreach (var (x, z, r) in new[] { (-.3f, .02f, .25f), (.06f, .16f, .24f), (.3f, -.04f, .2f), (0, -.16f, .22f) })
            s.Ball(x, r * .6f, z, r, r * .62f, r, Pearl);
        s.Gloss = .25f;
        s.Band(Silver, 1.7f, (.32f, 1.5f, 0, .02f), (-.1f, 1.44f, 0, .1f), (-.4f, 1.1f, 0, .18f), (-.4f, .66f, 0, .22f), (-.04f, .36f, 0, .2f),
            (.38f, .4f, 0, .11f), (.62f, .66f, 0, .02f));
        s.Gloss = .03f;
        s.Cushion(.08f, .55f, 0, .56f, .18f, .6f, Blue);
        s.Turned(-.12f, .86f, .02f, 0, 50, 0, () => s.Pad(.44f, .42f, .2f, Sky));
        s.Gloss = .3f;
        // The thread ends at 1.22, inside the star, whose upper point reaches 1.12 + .12 = 1.24.
        s.Rod(Silver, (.3f, 1.5f, 0, .008f), (.3f, 1.22f, 0, .008f));
        s.Glow = .3f;
        s.Board(.3f, 1.12f, 0, .05f, .025f, Moonlight, Star(5, .12f, .06f), .02f);
        s.Glow = 0;
    }
}
