/*
 * Builds a bed from Classics.Bed with the Boards headboard and lays a breakfast tray on it,
 * through the usual hand-over of Build to Piece.Of.
 */
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Living;

static class BreakfastBed
{
    [Template("Furniture/Bed/SunnyWood")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s)
    {
        Classics.Bed(s, Classics.Headboard.Boards, Oak, Teal, Sun);
        s.Gloss = .14f;
        // Everything on the tray is placed relative to its centre, so moving or turning this frame
        // carries the cup and plate along.
        s.Turned(-.3f, .76f, .18f, 0, 14, 0, () =>
        {
            s.Box(0, 0, 0, .56f, .035f, .38f, .015f, Oak);
            s.Cup(-.16f, .02f, .04f, Cream);
            s.Gloss = .1f;
            s.Lathe(.1f, .02f, 0, Pearl, (.06f, 0), (.13f, .02f), (0, .015f));
            s.Rod(0xE8963A, (.02f, .05f, .04f, .012f), (.07f, .06f, -.03f, .035f), (.14f, .06f, -.03f, .035f), (.19f, .05f, .04f, .012f));
        });
    }
}
