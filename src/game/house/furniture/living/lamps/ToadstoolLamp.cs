/*
 * Builds a floor lamp as a toadstool with a glowing cap, small mushrooms at its foot and a
 * ladybird on the stem; underside and spots glow more strongly than the cap itself.
 */
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Living;

static class ToadstoolLamp
{
    [Template("Furniture/FloorLamp/ForestNook")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s)
    {
        s.Gloss = .08f;
        s.Rod(0xFFF0DA, (0, .15f, 0, .17f), (.03f, .45f, 0, .11f), (-.03f, .9f, 0, .09f), (0, 1.34f, 0, .09f));
        s.Lathe(-.02f, 1f, 0, 0xFFE0B8, (.1f, .06f), (.17f, 0), (.18f, .02f), (.09f, .1f));
        s.Glow = .8f;
        s.Lathe(0, 1.24f, 0, 0xFFE8B0, (.08f, .06f), (.42f, 0));
        s.Lathe(0, 1.22f, 0, 0xFFDC8A, (.44f, 0), (.46f, .03f), (.45f, .06f));
        s.Glow = .5f;
        s.Lathe(0, 1.26f, 0, 0xFF6448, (.45f, 0), (.46f, .06f), (.43f, .17f), (.36f, .27f), (.26f, .35f), (.13f, .41f), (0, .43f));
        s.Glow = .8f;
        for (int i = 0; i < 9; i++)
        {
            // 1.257 radians is a fifth of a turn. Spots 0 to 4 fill the lower ring at radius .4; 5
            // to 8 take four of five places on the upper ring at .22.
            var (si, c) = MathF.SinCos(i * 1.257f + (i > 4 ? 1 : .3f));
            float k = i > 4 ? .22f : .4f;
            s.Bead(c * k, i > 4 ? 1.63f : 1.46f, si * k, .06f, .045f, .06f, 0xFFF6E0);
        }
        s.Glow = 0;
        s.Mushroom(.26f, 0, .12f, .133f, .204f);
        s.Mushroom(-.2f, 0, .2f, .094f, .144f, 0xFFB45A);
        s.Turned(.09f, .62f, .09f, 0, 40, 0, () => s.Ladybird(0, 0, 0, 1));
    }
}
