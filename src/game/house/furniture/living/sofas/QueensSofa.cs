using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Living;

static class QueensSofa
{
    [Template("Furniture/Sofa/RoyalRest")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s)
    {
        Classics.Sofa(s, Coral, DeepCoral, Sun, Cream);
        s.Gloss = .45f;
        s.Crest(0, 1.16f, -.4f, 1.5f, .6f);
        // somebody has put a crown down here
        s.Turned(1.1f, .73f, .22f, 0, 10, -9, () => s.Crown(0, 0, 0, .13f, .15f, 5, Sun));
    }
}
