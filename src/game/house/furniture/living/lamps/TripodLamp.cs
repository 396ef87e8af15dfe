/*
 * Builds a floor lamp on three wooden legs, with a small round shelf for a cup and a book, a
 * glowing shade and a bird on top. Glow is raised for the shade and its bright disc, then cleared
 * for what follows.
 */
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Living;

static class TripodLamp
{
    [Template("Furniture/FloorLamp/SunnyWood")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s)
    {
        s.Gloss = .14f;
        // The legs stand a third of a turn apart and lean in from .36 at the floor to .03 under
        // the shade.
        for (int i = 0; i < 3; i++)
        {
            var (si, c) = MathF.SinCos(i * MathF.Tau / 3 + .5f);
            s.Rod(Oak, (c * .36f, .03f, si * .36f, .032f), (c * .03f, 1.34f, si * .03f, .028f));
        }
        s.Lathe(0, .5f, 0, Teal, (0, 0), (.24f, 0), (.25f, .02f), (.24f, .04f), (0, .04f));
        s.Cup(.1f, .54f, .08f, Cream);
        s.Box(-.06f, .56f, .06f, .2f, .04f, .16f, .01f, 0xFF8A6A);
        s.Gloss = 0;
        s.Glow = .5f;
        s.Lathe(0, 1.3f, 0, 0xFFCF58, (.36f, 0), (.3f, .38f));
        s.Glow = .95f;
        s.Lathe(0, 1.67f, 0, 0xFFE9A8, (.3f, 0), (0, .01f));
        s.Glow = 0;
        s.Lathe(0, 1.29f, 0, Teal, (.37f, 0), (.365f, .04f));
        // a visitor who likes it warm
        s.Turned(.08f, 1.68f, .14f, 0, 76, 0, () =>
        {
            // The body's centre height equals its vertical radius, so the bird sits on the frame's
            // origin at 1.68, level with the shade's upper edge.
            s.Bead(0, .08f, 0, .085f, .08f, .1f, Teal);
            s.Bead(0, .07f, .04f, .06f, .06f, .07f, Cream);
            s.Bead(0, .17f, .06f, .06f, .058f, .06f, Teal);
            s.Rod(0xFF9A3A, (0, .165f, .11f, .016f), (0, .16f, .15f, .004f));
            s.Rod(0x38A0A4, (0, .09f, -.07f, .035f), (0, .14f, -.19f, .02f));
            foreach (int k in (int[])[-1, 1])
                s.Bead(k * .03f, .185f, .108f, .009f, .011f, .008f, 0x3A2040);
        });
    }
}
