using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class SweetheartTable
{
    [Template("Furniture/DiningTable/RoseDream")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>Chairs with hearts for backs, a cake with three floors.</summary>
    static void Build(Solid s)
    {
        s.Gloss = .03f;
        s.Drape(0, 0, 0, 1.2f, .76f, 1.2f, Petal);
        s.In(0, .765f, 0, () => s.Plate(0, 0, 0, .012f, Cream, Scallop(.52f, 16, .1f)), tilt: -90);
        foreach (float a in new[] { -90f, 0, 90 })
        {
            var (si, co) = MathF.SinCos(a * MathF.PI / 180);
            s.Chair(si * .92f, -co * .84f, -a, Cream, Rose, () =>
            {
                s.Gloss = .04f;
                s.Plate(0, .82f, -.22f, .1f, Rose, Heart(.3f), .03f);
                s.Gloss = .15f;
                foreach (int k in (int[])[-1, 1])
                    s.Rod(Cream, (k * .12f, .44f, -.21f, .026f), (k * .12f, .66f, -.23f, .026f));
                s.Bow(0, .6f, -.3f, .32f, Blush, Sun);
            });
        }
        for (int i = 0; i < 3; i++)
        {
            float r = .24f - i * .065f, y = .79f + i * .13f;
            s.Gloss = .2f;
            s.Turn(0, y, 0, i == 1 ? Blush : Cream, (r, 0), (r, .11f), (r - .02f, .13f), (0, .13f));
            for (int k = 0; k < 10 - i * 2; k++)
            {
                var (si, co) = MathF.SinCos(k * MathF.Tau / (10 - i * 2));
                s.Bead(co * r, y + .115f, si * r, .028f, .028f, .028f, i == 1 ? Cream : Rose);
            }
        }
        s.Gloss = .4f;
        s.Turn(0, .77f, 0, Sun, (.28f, 0), (.29f, .02f), (0, .02f));
        s.Plate(0, 1.25f, 0, .05f, Ruby, Heart(.075f));
        s.Cup(.36f, .77f, .2f, Cream);
        s.Cup(-.36f, .77f, .2f, Cream);
    }
}
