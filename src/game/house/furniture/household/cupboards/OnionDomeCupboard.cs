/*
 * Models a two-door cupboard with a drawer and a ribbed onion dome. Template passes Build to
 * Piece.Of. Build makes the body and doors, then the drawer with its napkins, and last the dome
 * and crown. The dome is built under a temporary squashed transform in At, which is undone before
 * the crown.
 */
using System.Numerics;
using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class OnionDomeCupboard
{
    [Template("Furniture/Cupboard/RoyalRest")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>An onion dome and a crown; the lower drawer does not quite close over the napkins.</summary>
    static void Build(Solid s)
    {
        s.Gloss = .5f;
        foreach (int i in (int[])[-1, 1])
            foreach (int k in (int[])[-1, 1])
                s.Bead(i * .38f, .07f, k * .18f, .075f, .075f, .075f, Gold);
        s.Gloss = .2f;
        s.Box(0, .72f, 0, .98f, 1.18f, .56f, .07f, Coral);
        s.Gloss = .5f;
        s.Box(0, .17f, .01f, 1.06f, .07f, .62f, .03f, Gold);
        s.Box(0, 1.33f, .01f, 1.06f, .08f, .62f, .035f, Gold);
        s.Gloss = .2f;
        foreach (int k in (int[])[-1, 1])
        {
            s.Plate(k * .225f, .86f, .28f, .05f, Cream, Arch(.4f, .78f));
            s.Plate(k * .225f, .85f, .305f, .03f, Blush, Arch(.28f, .62f));
            s.Knobs(Gold, .032f, (k * .06f, .8f, .33f));
            s.Gloss = .5f;
            s.Rod(Gold, (k * .225f - .07f, .82f, .325f, .022f), (k * .225f + .07f, .82f, .325f, .022f));
            for (int j = -1; j <= 1; j++)
            {
                // The square of j lowers both outer prongs alike: the middle one ends at .96, the
                // others at .94, and the rubies follow the same curve.
                s.Rod(Gold, (k * .225f + j * .06f, .82f, .325f, .03f), (k * .225f + j * .085f, .96f - j * j * .02f, .325f, .008f));
                s.Bead(k * .225f + j * .087f, .975f - j * j * .02f, .325f, .017f, .017f, .012f, Ruby);
            }
            // The emblem raised the gloss, so this gives the second door the same finish as the
            // first.
            s.Gloss = .2f;
        }
        s.Box(0, .33f, .33f, .8f, .2f, .12f, .03f, Cream);
        s.Knobs(Gold, .03f, (-.2f, .33f, .4f), (.2f, .33f, .4f));
        s.Gloss = .02f;
        s.In(.05f, .44f, .35f, () => s.Box(0, 0, 0, .24f, .05f, .09f, .015f, Ruby), roll: 8);
        // Hangs in front of the drawer, whose face is at .33 plus half of .12, or .39.
        s.Box(.06f, .36f, .4f, .15f, .16f, .015f, .006f, Ruby);
        var at = s.At;
        // Squashes depth only, so the round dome reaches .336 in z instead of .42 and suits the
        // shallow body. x and y are unchanged.
        s.At = Matrix4x4.CreateScale(1, 1, .8f) * at;
        s.Gloss = .35f;
        s.Turn(0, 1.36f, 0, Coral, (.3f, 0), (.42f, .1f), (.42f, .2f), (.32f, .32f), (.16f, .42f), (.08f, .52f), (.06f, .58f));
        s.Gloss = .5f;
        s.Turn(0, 1.36f, 0, Gold, (.31f, 0), (.34f, .02f), (.31f, .04f));
        for (int i = 0; i < 8; i++)
        {
            var (si, co) = MathF.SinCos(i * .785f);
            // The ribs trace the dome's profile by hand, .425 against its widest .42, so reshape
            // both together. Being inside the same scaling, they stay on its surface.
            s.Rod(Gold, (si * .31f, 1.38f, co * .31f, .016f), (si * .425f, 1.5f, co * .425f, .016f), (si * .32f, 1.69f, co * .32f, .016f), (si * .08f, 1.86f, co * .08f, .016f));
        }
        // Restored here so that the crown is not flattened with the dome.
        s.At = at;
        // Set at 1.9, below the dome's tip at 1.94, so the crown wraps round it.
        s.Crown(0, 1.9f, 0, .12f, .132f, 5, Gold, Ruby);
    }
}
