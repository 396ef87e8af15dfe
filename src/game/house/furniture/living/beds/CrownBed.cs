/*
 * Builds a bed from Classics.Bed with the Rods headboard and adds a glossier crown, with Build
 * passed to Piece.Of.
 */
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Living;

static class CrownBed
{
    [Template("Furniture/Bed/RoyalRest")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s)
    {
        Classics.Bed(s, Classics.Headboard.Rods, Sun, Coral, Cream);
        s.Gloss = .5f;
        s.Crown(0, 1.34f, -.98f, .17f, .24f, 5, Sun);
    }
}
