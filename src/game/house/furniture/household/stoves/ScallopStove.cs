/*
 * Models a stove with a shell fan behind it, a kettle and a bowl. Build sets the fan back at z
 * -.26, behind the worktop items. The kettle's body, knob and handle are centred on x .68, and its
 * spout is placed to suit, so they must move together.
 */
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class ScallopStove
{
    [Template("Furniture/Stove/SeaShell")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>A scallop as high as the cook stands behind it.</summary>
    static void Build(Solid s)
    {
        s.Gloss = .2f;
        s.Fan(0, .8f, -.26f, 1.06f, 11, 172, Lilac, Violet);
        s.Cupboards(-.47f, .96f, 2, Pearl, Mauve, Lilac);
        s.Oven(.47f, .88f, Pearl, Mauve, 0xF0B070);
        s.Gloss = .35f;
        s.Box(0, .87f, .01f, 1.96f, .07f, .7f, .035f, Pearl);
        // Beads .085 in radius at a spacing of .16 overlap by .01, which gives an unbroken
        // scalloped edge.
        for (int i = 0; i < 12; i++)
            s.Bead(-.88f + i * .16f, .82f, .33f, .085f, .07f, .035f, i % 2 == 0 ? Pearl : Lilac);
        s.Hob(.47f, .9f, .86f, Violet);
        s.Gloss = .4f;
        s.Turn(.68f, .92f, .02f, Lilac, (.12f, 0), (.15f, .05f), (.12f, .17f), (.05f, .21f), (0, .215f));
        s.Bead(.68f, 1.15f, .02f, .03f, .03f, .03f, Sun);
        s.Rod(Lilac, (.56f, .98f, .04f, .04f), (.48f, 1.04f, .07f, .025f), (.44f, 1.12f, .09f, .02f));
        s.Rod(Sun, (.57f, 1.08f, .02f, .014f), (.6f, 1.25f, .02f, .014f), (.76f, 1.25f, .02f, .014f), (.79f, 1.08f, .02f, .014f));
        s.Gloss = .35f;
        s.Turn(-.5f, .9f, .05f, Mauve, (.08f, 0), (.2f, .08f), (.21f, .1f), (.19f, .1f), (0, .06f));
        for (int i = 0; i < 5; i++)
        {
            var (si, co) = MathF.SinCos(i * 1.4f);
            // Odd beads sit .03 higher, so the five look heaped.
            s.Bead(-.5f + co * .09f, 1.01f + i % 2 * .03f, .05f + si * .08f, .065f, .06f, .065f, i % 2 == 0 ? Blush : 0xFFD98Au);
        }
    }
}
