/*
 * Models a hollow-log bathtub with a branch for a spout, lily pads and a frog. Template passes
 * Build to Piece.Of. Build shifts At for the whole piece, lays bark along the tub's wall, then
 * dresses the water and the ground around it, and finally restores At.
 */
using System.Numerics;
using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class FrogsBath
{
    [Template("Furniture/Bathtub/ForestNook")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>A fallen trunk full of warm water; the frog was here first.</summary>
    static void Build(Solid s)
    {
        var at = s.At;
        s.At = Matrix4x4.CreateTranslation(.14f, 0, -.07f) * at;
        s.Gloss = .08f;
        s.Tub(.02f, 1.72f, .9f, .58f, .03f, .03f, Trunk, 0xEBB87C);
        for (int i = 0; i < 9; i++)
        {
            // x runs from -.5 to .5, while y cycles through .16, .29 and .42, which staggers the
            // strips over three rows.
            float x = -.5f + i * .125f, y = .16f + i % 3 * .13f;
            // Each end asks Side for its own depth, so the strip follows the curved wall. The
            // three sizes must match the Tub call.
            s.Rod(Bark, (x - .09f, y, Side(1.72f, .9f, .58f, x - .09f, y), .018f), (x + .09f, y + .02f, Side(1.72f, .9f, .58f, x + .09f, y), .018f));
        }
        s.Rod(Trunk, (-.76f, .3f, .1f, .11f), (-.98f, .42f, .12f, .08f), (-1.02f, .66f, .12f, .05f));
        s.Gloss = .03f;
        foreach (var (x, y, r) in new[] { (-1.03f, .74f, .12f), (-.95f, .82f, .1f), (-1.08f, .84f, .085f) })
            s.Bead(x, y, .12f, r, r * .85f, r, r < .11f ? 0x94C25Au : Moss);
        s.Gloss = .08f;
        s.Rod(Trunk, (.6f, .3f, -.36f, .09f), (.64f, .86f, -.42f, .065f), (.52f, 1.04f, -.3f, .055f), (.36f, 1f, -.14f, .05f));
        s.Gloss = .6f;
        // A faint glow for the falling water alone, cleared straight after it.
        s.Glow = .2f;
        s.Rod(0xC8F2FA, (.34f, .95f, -.12f, .032f), (.31f, .52f, -.1f, .038f));
        s.Glow = 0;
        s.Water(.5f, 1.5f, .72f, 0x8FE0D2);
        s.Foam(.5f, .4f, .3f, 5);
        // Pads lie flat at .52, just over the water at .5. The first one, at (-.3, .12), carries
        // the frog, so move them together.
        foreach (var (x, z, r) in new[] { (-.3f, .12f, .16f), (.1f, .2f, .11f), (-.52f, -.12f, .1f) })
            s.In(x, .52f, z, () => s.Plate(0, 0, 0, .016f, Moss, Oval(r, r)), tilt: -90);
        s.Gloss = .25f;
        s.Bead(-.3f, .59f, .12f, .09f, .065f, .08f, 0x9ED04A);
        foreach (int k in (int[])[-1, 1])
        {
            // The frog faces along x, so k spreads its eyes and feet in z.
            s.Bead(-.27f + k * .0f, .66f, .12f + k * .045f, .032f, .034f, .03f, 0x9ED04A);
            s.Bead(-.245f, .668f, .12f + k * .048f, .015f, .018f, .015f, Plum);
            s.Bead(-.24f, .545f, .12f + k * .07f, .04f, .018f, .025f, 0x9ED04A);
        }
        s.Mushroom(.66f, 0, .42f, .15f, .2f);
        s.Mushroom(.47f, 0, .47f, .1f, .12f, 0xE9A552);
        s.Mushroom(-.72f, .56f, -.34f, .11f, .1f);
        s.Gloss = .05f;
        for (int i = 0; i < 5; i++)
            s.Leaf(-.66f, .0f, .4f, i * 72, 62, .3f, .1f, 80, Moss, Light);
        s.At = at;
    }
}
