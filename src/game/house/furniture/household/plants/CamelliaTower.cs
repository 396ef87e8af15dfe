/*
 * Models a potted tree of three flower balls that shrink towards the top. Template passes Build to
 * Piece.Of, and Build works upwards from the urn. Flowers are placed from a ball's own radius q,
 * so they stay on its surface when q changes.
 */
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class CamelliaTower
{
    [Template("Furniture/Plant/RoyalRest")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>Three floors of camellias over a golden urn.</summary>
    static void Build(Solid s)
    {
        s.Gloss = .5f;
        s.Turn(0, 0, 0, Gold, (.2f, 0), (.2f, .05f), (.08f, .09f), (.07f, .14f), (.2f, .22f), (.27f, .36f), (.25f, .44f), (.3f, .47f), (.3f, .5f), (.25f, .5f), (.23f, .44f));
        s.Turn(0, .45f, 0, 0x7A4A30, (.24f, 0), (0, .01f));
        foreach (int k in (int[])[-1, 1])
            s.Rod(Gold, (k * .24f, .44f, 0, .022f), (k * .38f, .46f, 0, .022f), (k * .38f, .32f, 0, .022f), (k * .24f, .28f, 0, .022f));
        s.Gloss = .05f;
        s.Turn(0, .45f, 0, Bark, (.03f, 0), (.03f, .9f));
        foreach (var (y, q) in new[] { (.72f, .32f), (1.08f, .25f), (1.38f, .18f) })
        {
            s.Bead(0, y, 0, q, q * .68f, q, 0x4FA84A);
            for (int i = 0; i < 11; i++)
            {
                // y * 3 turns the tiers against one another, by 2.16, 3.24 and 4.14 radians.
                var (si, co) = MathF.SinCos(i * MathF.Tau / 11 + y * 3);
                // e is the ring radius left at height up on a unit ball: up .3 gives about .954.
                float up = i % 2 == 0 ? .3f : -.08f, e = MathF.Sqrt(1 - up * up);
                s.Bead(co * q * e * .98f, y + q * .68f * up, si * q * e * .98f, .062f, .058f, .062f, i % 2 == 0 ? Coral : Blush);
                if (i % 2 == 1)
                    s.Bead(co * q * e * 1.14f, y + q * .7f * up, si * q * e * 1.14f, .022f, .022f, .022f, Gold);
            }
        }
        // The top ball ends at 1.38 + .18 * .68, about 1.50, so the crown's base at 1.47 is sunk
        // into it.
        s.Crown(0, 1.47f, 0, .1f, .11f, 5, Gold, Ruby);
    }
}
