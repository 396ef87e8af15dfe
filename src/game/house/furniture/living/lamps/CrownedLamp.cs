/*
 * Builds a floor lamp from the shared Classics.Lamp, adding a tilted crown and a string of beads.
 */
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Living;

static class CrownedLamp
{
    [Template("Furniture/FloorLamp/RoyalRest")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s)
    {
        Classics.Lamp(s);
        s.Gloss = .5f;
        s.Turned(.02f, 1.85f, 0, 6, 0, -8, () => s.Crown(0, 0, 0, .15f, .17f, 5, Sun));
        s.Gloss = .3f;
        for (int i = 0; i < 14; i++)
        {
            // Dividing by 13 lets fourteen beads reach both ends, -.8 and 1.8 radians; the sine
            // below sags the middle by almost .16.
            float a = i / 13f * 2.6f - .8f;
            s.Bead(MathF.Sin(a) * .3f, 1.52f - MathF.Sin(i / 13f * MathF.PI) * .16f, MathF.Cos(a) * .3f + .04f, .026f, .026f, .026f, Coral);
        }
    }
}
