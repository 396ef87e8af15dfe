using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class ToadstoolTable
{
    [Template("Furniture/DiningTable/ForestNook")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>A tree stump among toadstools; a snail has come for the salad.</summary>
    static void Build(Solid s)
    {
        s.Gloss = .08f;
        s.Turn(0, 0, 0, Trunk, (.62f, 0), (.5f, .1f), (.45f, .3f), (.5f, .6f), (.62f, .7f), (.63f, .74f), (.6f, .76f));
        s.Gloss = .15f;
        s.Turn(0, .76f, 0, 0xEBB87C, (.6f, 0), (0, .006f));
        foreach (float r in (float[])[.5f, .36f, .21f])
            s.Turn(0, .764f, 0, 0xC98A52, (r, 0), (r - .022f, .006f));
        for (int i = 0; i < 6; i++)
        {
            var (si, co) = MathF.SinCos(i * 1.047f + .3f);
            s.Rod(Trunk, (co * .42f, .24f, si * .42f, .08f), (co * .6f, .07f, si * .6f, .07f), (co * .78f, .03f, si * .78f, .03f));
        }
        foreach (var (x, z, c) in new[] { (-.9f, .1f, 0xF4553Fu), (.9f, .1f, 0xF4553Fu), (-.42f, -.86f, 0xE9A552u), (.46f, -.84f, 0xF4553Fu), (.06f, .94f, 0xE9A552u) })
            s.Mushroom(x, 0, z, .25f, .34f, c);
        s.Gloss = .3f;
        s.Turn(-.12f, .77f, -.1f, Bark, (.08f, 0), (.2f, .1f), (.18f, .1f), (0, .05f));
        for (int i = 0; i < 7; i++)
            s.Leaf(-.12f, .82f, -.1f, i * 51, 50, .22f, .13f, 70, i % 2 == 0 ? Moss : 0x9ACB52u, Light);
        s.Bead(-.06f, .89f, -.04f, .045f, .045f, .045f, 0xF4553F);
        s.Bead(-.2f, .88f, -.08f, .04f, .04f, .04f, 0xF4553F);
        s.In(.24f, .775f, .2f, () =>
        {
            s.Gloss = .3f;
            s.Rod(0xFFD9A0, (-.13f, .015f, 0, .012f), (-.02f, .03f, 0, .032f), (.09f, .035f, 0, .032f), (.14f, .1f, 0, .032f));
            foreach (int k in (int[])[-1, 1])
            {
                s.Rod(0xFFD9A0, (.15f, .12f, k * .015f, .007f), (.19f, .19f, k * .03f, .007f));
                s.Bead(.19f, .2f, k * .03f, .015f, .015f, .015f, Plum);
            }
            s.Bead(-.01f, .12f, 0, .095f, .09f, .065f, Coral);
            s.In(-.01f, .12f, .055f, () => s.Turn(0, 0, 0, Cream, (.055f, -.01f), (.04f, .012f), (.03f, .012f)));
            s.Bead(-.01f, .12f, .06f, .03f, .03f, .014f, Cream);
        }, turn: -30);
        s.Cup(-.3f, .77f, .28f, Moss);
    }
}
