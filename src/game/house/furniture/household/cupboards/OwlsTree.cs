using System.Numerics;
using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class OwlsTree
{
    [Template("Furniture/Cupboard/ForestNook")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>A hollow tree: jam behind its door, an owl above it.</summary>
    static void Build(Solid s)
    {
        var at = s.At;
        s.At = Matrix4x4.CreateScale(.88f) * Matrix4x4.CreateTranslation(0, 0, -.06f) * at;
        s.Gloss = .08f;
        s.Turn(0, 0, 0, Trunk, (.49f, 0), (.44f, .12f), (.42f, .4f), (.4f, 1f), (.43f, 1.4f), (.46f, 1.5f), (.42f, 1.53f));
        s.Turn(0, 1.52f, 0, 0xEBB87C, (.42f, 0), (0, .01f));
        for (int i = 0; i < 5; i++)
        {
            var (si, co) = MathF.SinCos(i * 1.257f + .9f);
            s.Rod(Trunk, (si * .38f, .2f, co * .36f, .09f), (si * .5f, .06f, co * .44f, .06f), (si * .56f, .03f, co * .48f, .03f));
        }
        s.In(0, .66f, .36f, () =>
        {
            s.Plate(0, 0, .02f, .12f, Bark, Arch(.6f, .98f));
            s.Glow = .28f;
            s.Plate(0, -.02f, .07f, .04f, 0xE9A552, Arch(.47f, .84f));
            s.Glow = 0;
            foreach (float y in (float[])[-.2f, .1f])
                s.Box(0, y, .12f, .45f, .035f, .1f, .012f, Wood);
            s.Box(0, -.43f, .1f, .5f, .04f, .12f, .015f, Wood);
        });
        (float x, float y, uint c)[] jars = [(-.13f, .48f, Ruby), (0f, .48f, 0xF59A2A), (.13f, .48f, 0x7A4AB0), (-.12f, .78f, Moss), (.03f, .78f, Ruby)];
        foreach (var (x, y, c) in jars)
        {
            s.Gloss = .5f;
            s.Turn(x, y, .49f, c, (.045f, 0), (.055f, .03f), (.05f, .12f));
            s.Gloss = .05f;
            s.Turn(x, y + .12f, .49f, Cream, (.065f, -.015f), (.05f, .02f), (0, .03f));
        }
        s.In(.31f, .64f, .42f, () =>
        {
            s.Gloss = .15f;
            s.Plate(.25f, 0, 0, .06f, Wood, Arch(.48f, .92f));
            s.Plate(.25f, 0, .03f, .03f, Moss, Arch(.32f, .72f));
            s.Plate(.25f, .12f, .05f, .02f, Cream, Heart(.08f));
            s.Knobs(Sun, .035f, (.42f, -.06f, .06f));
        }, turn: -12);
        s.Gloss = .08f;
        s.Rod(Trunk, (.3f, 1.32f, 0, .1f), (.47f, 1.48f, .03f, .07f), (.5f, 1.72f, .03f, .045f));
        s.Rod(Trunk, (-.3f, 1.25f, .05f, .1f), (-.47f, 1.38f, .05f, .07f), (-.52f, 1.56f, .05f, .045f));
        s.Gloss = .05f;
        foreach (var (x, y, z, r) in new[] { (.49f, 1.8f, .0f, .17f), (.38f, 1.93f, -.06f, .15f), (.45f, 1.84f, .14f, .13f),
            (-.52f, 1.64f, .04f, .15f), (-.45f, 1.74f, -.04f, .13f), (-.45f, 1.62f, .15f, .11f) })
            s.Bead(x, y, z, r, r * .85f, r, r * 100 % 2 < 1 ? Moss : 0x94C25Au);
        s.Mushroom(-.42f, .42f, .3f, .1f, .05f);
        s.Mushroom(-.46f, .66f, .2f, .07f, .04f);
        s.Gloss = .05f;
        s.Bead(-.08f, 1.68f, .05f, .15f, .18f, .13f, 0xB98056);
        s.Bead(-.08f, 1.63f, .13f, .1f, .11f, .07f, Cream);
        foreach (int k in (int[])[-1, 1])
        {
            s.Bead(-.08f + k * .062f, 1.76f, .15f, .055f, .055f, .03f, 0xFFFFFF);
            s.Bead(-.08f + k * .055f, 1.76f, .18f, .024f, .028f, .012f, Plum);
            s.Rod(0xB98056, (-.08f + k * .09f, 1.81f, .05f, .05f), (-.08f + k * .13f, 1.9f, .05f, .012f));
        }
        s.Bead(-.08f, 1.72f, .185f, .018f, .028f, .018f, 0xFF9A2A);
        s.At = at;
    }
}
