/*
 * Models a raised-ended tub on silver rockers, decorated with stars and a duck. Template passes
 * Build to Piece.Of; Build makes the tub first, and the stars on its front are then fitted to the
 * same dimensions.
 */
using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class CradleMoonBath
{
    [Template("Furniture/Bathtub/MoonKitchenGarden")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>Bathing in the moon's lap, a star at its tip.</summary>
    static void Build(Solid s)
    {
        s.Gloss = .45f;
        s.Tub(.06f, 1.62f, .8f, .42f, .56f, .56f, Sky, Mist);
        s.Gloss = .5f;
        s.Rod(Silver, (-.5f, .05f, .26f, .05f), (0, .1f, .24f, .05f), (.5f, .05f, .26f, .05f));
        s.Rod(Silver, (-.5f, .05f, -.26f, .05f), (0, .1f, -.24f, .05f), (.5f, .05f, -.26f, .05f));
        s.Water(.42f, 1.3f, .62f, 0x9CC8FF);
        s.Foam(.43f, .8f, .46f, 12);
        s.Rod(Silver, (.8f, 1f, 0, .025f), (.92f, 1.2f, 0, .02f), (.8f, 1.36f, 0, .014f));
        s.Gloss = .4f;
        s.Star(.72f, 1.3f, 0, .14f, Sun);
        foreach (var (x, y, r) in new[] { (-.36f, .3f, .07f), (.05f, .24f, .09f), (.42f, .32f, .06f) })
            s.Star(x, y, Side(1.62f, .8f, .42f, x, y - .06f) + .02f, r, Sun, .3f);
        s.In(-.3f, .44f, -.4f, () => s.Tap(0, 0, 0, 1.3f, Silver));
        s.Duck(.18f, .42f, .1f, 1.1f, 0x8FBCF6);
        s.Gloss = .03f;
        // The nightcap and its bobble are placed by absolute position, so they must move with the
        // duck.
        s.Rod(Night, (.24f, .66f, .1f, .05f), (.22f, .72f, .1f, .03f), (.15f, .76f, .1f, .012f));
        s.Bead(.14f, .77f, .1f, .022f, .022f, .022f, 0xFFFFFF);
    }
}
