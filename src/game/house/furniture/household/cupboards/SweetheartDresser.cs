using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class SweetheartDresser
{
    [Template("Furniture/Cupboard/RoseDream")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>Curtains, a heart on top, cakes behind them.</summary>
    static void Build(Solid s)
    {
        s.Gloss = .2f;
        foreach (int i in (int[])[-1, 1])
            foreach (int k in (int[])[-1, 1])
                s.Rod(Cream, (i * .42f, .03f, k * .2f, .03f), (i * .4f, .14f, k * .18f, .045f), (i * .43f, .26f, k * .2f, .05f));
        s.Box(0, .46f, 0, .98f, .46f, .54f, .06f, Petal);
        s.Box(0, .7f, .01f, 1.06f, .06f, .6f, .03f, Cream);
        foreach (int k in (int[])[-1, 1])
        {
            s.Box(k * .23f, .46f, .27f, .41f, .32f, .04f, .018f, Cream);
            s.Knobs(Sun, .03f, (k * .23f, .46f, .31f));
        }
        s.Box(0, 1.18f, -.2f, .94f, .92f, .08f, .03f, Blush);
        foreach (int k in (int[])[-1, 1])
            s.Box(k * .46f, 1.18f, -.02f, .07f, .92f, .42f, .03f, Cream);
        s.Box(0, 1.16f, -.02f, .9f, .04f, .36f, .015f, Cream);
        s.Box(0, 1.65f, -.01f, 1.06f, .07f, .5f, .03f, Cream);
        s.Gloss = .05f;
        s.Plate(0, 1.82f, .02f, .14f, Rose, Heart(.22f), .04f);
        s.Gloss = .15f;
        foreach (int k in (int[])[-1, 1])
            s.Rod(Petal, (k * .48f, 1.72f, 0, .05f), (k * .38f, 1.84f, 0, .05f), (k * .26f, 1.74f, 0, .05f), (k * .14f, 1.72f, 0, .04f));
        s.Gloss = .03f;
        foreach (int k in (int[])[-1, 1])
        {
            for (int i = 0; i < 3; i++)
                s.Rod(i == 1 ? Rose : Petal, (k * (.4f - i * .075f), 1.6f, .18f, .045f), (k * (.4f - i * .05f), 1.32f, .19f, .042f),
                    (k * (.42f - i * .015f), 1.14f, .19f, .026f), (k * (.41f - i * .03f), .78f, .19f, .04f));
            s.Bow(k * .41f, 1.14f, .24f, .22f, Cream, Sun);
        }
        s.Gloss = .35f;
        s.Turn(0, .73f, 0, Cream, (.08f, 0), (.02f, .03f), (.02f, .09f), (.19f, .12f), (0, .12f));
        s.Turn(0, .85f, 0, Blush, (.15f, 0), (.15f, .1f), (.13f, .12f), (0, .12f));
        for (int i = 0; i < 7; i++)
        {
            var (si, co) = MathF.SinCos(i * .898f);
            s.Bead(co * .11f, .98f, si * .11f, .026f, .026f, .026f, Ruby);
        }
        s.Turn(-.13f, 1.18f, .0f, Rose, (.05f, 0), (.09f, .06f), (.07f, .15f), (0, .18f));
        s.Turn(.11f, 1.18f, .02f, Cream, (.06f, 0), (.08f, .06f), (.08f, .12f), (0, .13f));
    }
}
