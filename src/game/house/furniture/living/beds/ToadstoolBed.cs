/*
 * Builds a bed from the shared Bedding, with three mushrooms standing in a row as its headboard
 * and a curled-up animal on the covers; the tallest mushroom is in the middle.
 */
using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Living;

static class ToadstoolBed
{
    [Template("Furniture/Bed/ForestNook")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s)
    {
        Bedding(s, Bark, Moss, Fern);
        s.Gloss = .1f;
        s.Mushroom(-.5f, 0, -1.06f, .484f, .744f, Cap, .26f);
        s.Mushroom(.54f, 0, -1.06f, .445f, .684f, 0xFFA04A, .26f);
        s.Mushroom(.02f, 0, -1.08f, .601f, .924f, Cap, .26f);
        s.Curled(.4f, .715f, .3f, 1.15f, 0xF08A48, Pearl);
    }
}
