/*
 * Builds a four-poster bed: shared Bedding, a headboard, posts, a canopy with a scalloped edge,
 * and tied curtains, finished with a bow and a bunny.
 */
using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Living;

static class CanopyBed
{
    [Template("Furniture/Bed/RoseDream")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s)
    {
        Bedding(s, Cream, 0xFF8FA8, Cream);
        s.Gloss = .14f;
        s.Box(0, .85f, -1.02f, 1.6f, .5f, .08f, .04f, Cream);
        foreach (float x in (float[])[-.8f, .8f])
            foreach (float z in (float[])[-1f, 1f])
            {
                s.Rod(Cream, (x, .3f, z, .05f), (x, 2.05f, z, .04f));
                s.Bead(x, 2.11f, z, .08f, .08f, .08f, Sun);
            }
        s.Gloss = .03f;
        s.Box(0, 2.02f, -.62f, 1.72f, .09f, .86f, .04f, 0xFF8FA8);
        // Nine beads .19 apart run from -.76 to .76, and the odd count gives both ends the same
        // colour.
        for (int i = 0; i < 9; i++)
            s.Bead(-.76f + i * .19f, 1.98f, -.19f, .1f, .12f, .04f, i % 2 == 0 ? 0xFF8FA8 : Cream);
        // The four folds stand .1 apart at top and bottom but .045 at height 1.2, which draws the
        // curtain in at the waist.
        foreach (int k in (int[])[-1, 1])
            for (int i = 0; i < 4; i++)
                s.Rod(0xFF8FA8, (k * .82f, 1.96f, -.95f + i * .1f, .05f), (k * .82f, 1.2f, -.98f + i * .045f, .042f), (k * .82f, .42f, -.97f + i * .1f, .055f));
        // The tie sits at z = -.91, the middle of the four gathered folds.
        foreach (int k in (int[])[-1, 1])
            s.Bead(k * .82f, 1.2f, -.91f, .06f, .045f, .13f, Rose);
        s.Bow(0, 2.04f, -.1f, .5f, Rose);
        s.Bunny(-.36f, .71f, .16f, 1.2f);
    }
}
