/*
 * Models a shell-themed basin: Template passes Build to Piece.Of, and Build stacks a turned
 * pedestal, a tub and an upright fan that backs the mirror.
 */
using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class ScallopBasin
{
    [Template("Furniture/Basin/SeaShell")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>The basin is one half of the shell, the mirror's frame the other.</summary>
    static void Build(Solid s)
    {
        s.Gloss = .35f;
        s.Turn(0, 0, 0, Pearl, (.24f, 0), (.25f, .04f), (.14f, .1f), (.1f, .34f), (.14f, .54f), (.24f, .62f));
        s.Tub(.56f, .98f, .58f, .28f, 0, 0, Lilac, Pearl, .1f, 16);
        // Kept smaller than the tub, .8 by .46 against .98 by .58, so the water stays within its
        // walls; resize the two together.
        s.Water(.75f, .8f, .46f);
        s.In(0, .8f, -.2f, () => s.Tap(0, 0, 0, 1.3f, Sun));
        s.Gloss = .2f;
        s.Fan(0, 1.1f, -.24f, .76f, 9, 118, Lilac, Mauve);
        s.Gloss = .3f;
        s.Plate(0, 1.46f, -.14f, .06f, Pearl, Oval(.29f, .34f));
        // Lies .04 ahead of the pearl plate and .05 smaller both ways, leaving a pearl frame.
        s.Glass(0, 1.46f, -.1f, Oval(.24f, .29f));
        s.Gloss = .7f;
        s.Bead(0, 1.09f, -.12f, .07f, .07f, .07f, 0xFFE9F2);
        s.Gloss = .3f;
        s.Bead(.32f, .86f, .1f, .075f, .035f, .055f, Blush);
        s.In(-.34f, .86f, .1f, () => s.Star(0, 0, 0, .08f, Coral), tilt: -70);
    }
}
