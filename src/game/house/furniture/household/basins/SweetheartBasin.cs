/*
 * Models a draped washstand with a heart-shaped mirror. Template passes Build to Piece.Of, and
 * Build lays the skirt, the top, the bowl and then the mirror on its post.
 */
using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class SweetheartBasin
{
    [Template("Furniture/Basin/RoseDream")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>A skirt with a bow, a heart to look into.</summary>
    static void Build(Solid s)
    {
        s.Gloss = .03f;
        s.Drape(0, 0, 0, .94f, .76f, .52f, Petal);
        s.Gloss = .3f;
        s.Box(0, .78f, 0, 1f, .07f, .58f, .035f, Cream);
        s.Bow(0, .66f, .33f, .34f, Rose, Sun);
        // Nine beads from -.44 to .44 in steps of .11; the odd count makes both ends Cream.
        for (int i = 0; i < 9; i++)
            s.Bead(-.44f + i * .11f, .74f, .285f, .06f, .05f, .03f, i % 2 == 0 ? Cream : Blush);
        s.Gloss = .4f;
        s.Turn(0, .81f, .03f, Cream, (.14f, 0), (.22f, .05f), (.25f, .11f), (.23f, .11f), (.17f, .06f));
        // Slightly wider than the bowl's inside at this height, about .18, so its edge is buried
        // in the wall.
        s.Turn(0, .88f, .03f, 0xBDEFF6, (.2f, 0), (0, .004f));
        s.Tap(0, .81f, -.2f, 1.2f, Sun);
        s.Gloss = .2f;
        s.Rod(Cream, (0, .8f, -.24f, .045f), (0, 1.2f, -.24f, .04f));
        s.Plate(0, 1.5f, -.2f, .09f, Rose, Heart(.42f));
        // The smaller heart sits .05 forward, so the Rose one behind it shows as a frame.
        s.Glass(0, 1.5f, -.15f, Heart(.33f));
        foreach (var (x, z, c) in new[] { (.34f, .04f, Rose), (.42f, .13f, Blush), (-.36f, .08f, Cream) })
        {
            s.Gloss = .4f;
            s.Turn(x, .81f, z, c, (.035f, 0), (.05f, .05f), (.02f, .1f));
            // The stopper is centred .03 above the bottle's top at .91.
            s.Bead(x, .94f, z, .03f, .034f, .03f, Sun);
        }
    }
}
