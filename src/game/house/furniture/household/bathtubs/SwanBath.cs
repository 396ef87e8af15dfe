/*
 * Models a swan-shaped bathtub whose neck and head rise from one end. Template passes Build to
 * Piece.Of; Build shifts At, adds the tub, neck, face, wings and crown, then restores At.
 */
using System.Numerics;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class SwanBath
{
    [Template("Furniture/Bathtub/RoyalRest")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>A swan that wears a crown.</summary>
    static void Build(Solid s)
    {
        var at = s.At;
        // Recentres the piece: the beak reaches 1.16 but the tub only .75 from its middle, so
        // after the shift the ends lie near .95 and -.96.
        s.At = Matrix4x4.CreateTranslation(-.21f, 0, 0) * at;
        s.Gloss = .35f;
        s.Tub(.1f, 1.5f, .86f, .48f, .28f, .06f, Cream, Blush);
        s.Gloss = .5f;
        s.Legs(.42f, .22f, .16f, .08f, Gold);
        s.Hoop(.14f, .52f, .3f, .03f, Gold);
        s.Water(.5f, 1.26f, .68f);
        s.Foam(.51f, .8f, .5f, 14);
        s.Gloss = .3f;
        s.Rod(Cream, (.6f, .4f, 0, .17f), (.82f, .62f, 0, .13f), (.74f, .92f, 0, .095f), (.66f, 1.16f, 0, .08f), (.8f, 1.34f, 0, .08f), (.94f, 1.3f, 0, .085f));
        s.Bead(.93f, 1.31f, 0, .125f, .11f, .105f, Cream);
        s.Rod(0xFF8A3A, (1.02f, 1.29f, 0, .05f), (1.16f, 1.23f, 0, .022f));
        foreach (int k in (int[])[-1, 1])
        {
            s.Bead(.985f, 1.34f, k * .088f, .017f, .02f, .01f, Plum);
            s.Gloss = .2f;
            // k picks the side in z and flips the small turn, so the two wings mirror each other.
            s.In(.34f, .3f, k * .44f, () => s.Fan(0, 0, 0, .84f, 6, 60, Coral, Blush, .55f), roll: 60, turn: k * 4);
        }
        s.In(.9f, 1.4f, 0, () => s.Crown(0, 0, 0, .085f, .094f, 5, Gold, Ruby), roll: 10);
        s.At = at;
    }
}
