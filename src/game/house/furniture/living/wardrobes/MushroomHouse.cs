using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Living;

static class MushroomHouse
{
    [Template("Furniture/Wardrobe/ForestNook")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s)
    {
        const float deep = .54f;
        s.Gloss = .08f;
        s.Oval(0, 0, 0, deep, 0xFFF0DA, (.5f, 0), (.55f, .08f), (.5f, .5f), (.46f, 1.3f));
        s.Oval(0, 1.2f, 0, deep, 0xFFE0BC, (.4f, .06f), (.66f, .01f));
        s.Oval(0, 1.2f, 0, deep, Cap, (.66f, 0), (.72f, .07f), (.71f, .19f), (.64f, .34f), (.52f, .49f), (.35f, .61f), (.17f, .68f), (0, .7f));
        foreach (var (a, y, r, k) in new[] { (.5f, 1.4f, .69f, 1f), (-.35f, 1.42f, .69f, 1.1f), (1.3f, 1.42f, .69f, .9f), (.1f, 1.68f, .55f, 1.2f),
            (1.1f, 1.72f, .5f, .9f), (-.9f, 1.66f, .56f, .9f), (.6f, 1.87f, .2f, 1f) })
        {
            var (si, c) = MathF.SinCos(a);
            s.Bead(si * r, y, c * r * deep, .1f * k, .075f * k, .05f * k, 0xFFF6E8);
        }
        s.Board(0, .64f, .29f, .1f, .03f, 0xFFC98A, Soft(2, (-.36f, -.62f), (.36f, -.62f), (.37f, .34f), (0, .66f), (-.37f, .34f)));
        s.Board(0, .62f, .32f, .1f, .02f, Bark, Soft(2, (-.29f, -.58f), (.29f, -.58f), (.3f, .3f), (0, .58f), (-.3f, .3f)));
        s.Box(0, .58f, .372f, .02f, 1.02f, .01f, .004f, 0x6A3C24);
        s.Glow = .5f;
        foreach (int k in (int[])[-1, 1])
            s.Bead(k * .13f, .84f, .37f, .075f, .085f, .02f, 0xFFE08A);
        s.Glow = 0;
        s.Gloss = .5f;
        foreach (int k in (int[])[-1, 1])
            s.Bead(k * .05f, .52f, .385f, .026f, .026f, .026f, Sun);
        s.Gloss = .08f;
        s.Lathe(.36f, 1.66f, -.06f, 0xC98A6A, (.08f, 0), (.08f, .3f), (.1f, .31f), (.1f, .36f), (0, .36f));
        s.Mushroom(-.52f, 0, .24f, .101f, .156f, 0xFFB45A);
        s.Mushroom(.54f, 0, .26f, .078f, .12f);
        s.Turned(.2f, .3f, .38f, 0, 0, 30, () => s.Ladybird(0, 0, 0, .8f));
    }
}
