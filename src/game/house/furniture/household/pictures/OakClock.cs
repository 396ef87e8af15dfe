using System.Numerics;
using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class OakClock
{
    [Template("Furniture/Wall/ForestNook")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>A slice of oak tells the time; a robin has the last word.</summary>
    static void Build(Solid s)
    {
        var at = s.At;
        s.At = Matrix4x4.CreateTranslation(-.07f, 0, 0) * at;
        Vector2[] Slice(float r) => Round(a => new Vector2(MathF.Cos(a), MathF.Sin(a)) * r * (1 + .03f * MathF.Sin(3 * a + 1) + .02f * MathF.Sin(5 * a)));
        s.Gloss = .08f;
        s.Plate(0, .42f, .05f, .1f, Trunk, Slice(.38f));
        s.Gloss = .12f;
        s.Plate(0, .42f, .09f, .04f, 0xEBB87C, Slice(.335f));
        foreach (var (r, c) in new[] { (.24f, 0xD99A5Eu), (.22f, 0xEBB87Cu), (.13f, 0xD99A5Eu), (.115f, 0xEBB87Cu) })
            s.Plate(0, .42f, .1f + (.25f - r) * .04f, .026f, c, Slice(r));
        for (int i = 0; i < 12; i++)
        {
            var (si, co) = MathF.SinCos(i * MathF.Tau / 12);
            if (i % 3 == 0)
                s.Bead(co * .285f, .42f + si * .285f, .115f, .026f, .026f, .014f, 0xF4553F);
            else
                s.Bead(co * .285f, .42f + si * .285f, .112f, .015f, .015f, .01f, Moss);
        }
        s.Rod(Trunk, (0, .42f, .135f, .018f), (-.08f, .49f, .135f, .015f), (-.13f, .51f, .135f, .01f));
        s.Rod(Trunk, (0, .42f, .14f, .015f), (.07f, .54f, .14f, .012f), (.1f, .65f, .14f, .008f));
        s.Bead(.12f, .58f, .14f, .03f, .016f, .008f, Moss);
        s.Bead(0, .42f, .15f, .026f, .026f, .016f, Sun);
        s.Rod(Trunk, (.2f, .72f, .05f, .035f), (.34f, .78f, .06f, .028f), (.44f, .86f, .06f, .016f));
        s.Gloss = .05f;
        foreach (var (x, y, r) in new[] { (.42f, .9f, 30f), (.46f, .84f, -40f), (.34f, .84f, 70f) })
            s.In(x, y, .07f, () => s.Bead(0, 0, 0, .055f, .026f, .012f, Moss), roll: r);
        s.Bead(-.06f, .86f, .07f, .085f, .07f, .06f, Bark);
        s.Bead(-.02f, .84f, .09f, .06f, .052f, .05f, 0xFF7A3A);
        s.Bead(.02f, .93f, .08f, .05f, .048f, .046f, Bark);
        s.Bead(.035f, .915f, .1f, .036f, .034f, .03f, 0xFF7A3A);
        s.Rod(Sun, (.06f, .93f, .09f, .012f), (.095f, .925f, .095f, .004f));
        s.Bead(.035f, .945f, .122f, .009f, .01f, .006f, Plum);
        s.Rod(Bark, (-.12f, .87f, .06f, .028f), (-.21f, .91f, .05f, .014f));
        s.In(-.26f, .18f, .08f, () =>
        {
            s.Mushroom(0, 0, 0, .08f, .08f);
            s.Mushroom(.1f, -.05f, .02f, .055f, .06f, 0xE9A552);
        }, tilt: 20);
        s.Gloss = .02f;
        s.Bead(-.2f, .13f, .08f, .12f, .04f, .05f, Moss);
        s.At = at;
    }
}
