/*
 * Builds a bed from Classics.Bed with the Shell headboard and lays a mermaid's tail over the
 * covers.
 */
using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Living;

static class MermaidsBed
{
    [Template("Furniture/Bed/SeaShell")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s)
    {
        Classics.Bed(s, Classics.Headboard.Shell, Sun, Violet, Lilac);
        // whoever sleeps here has left her tail on the bed
        s.Gloss = .25f;
        s.Band(Teal, 1.5f, (-.1f, .76f, -.2f, .13f), (-.06f, .8f, .2f, .12f), (.1f, .78f, .56f, .07f), (.16f, .8f, .8f, .035f));
        // k flips both the offset and the outline, giving two mirrored fins that meet where the
        // tail band ends, near (.16, .8, .8).
        foreach (int k in (int[])[-1, 1])
            s.Turned(.17f, .81f, .82f, 80, 0, 0, () => s.Board(k * .13f, .12f, 0, .05f, .025f, 0x7FE0D4,
                Soft(2, (-k * .14f, -.14f), (k * .1f, -.04f), (k * .2f, .2f), (-k * .08f, .06f))));
    }
}
