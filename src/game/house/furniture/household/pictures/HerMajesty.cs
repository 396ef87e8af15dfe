using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class HerMajesty
{
    [Template("Furniture/Wall/RoyalRest")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>Her majesty the hedgehog.</summary>
    static void Build(Solid s)
    {
        s.Gloss = .5f;
        s.Plate(0, .43f, .03f, .07f, Gold, Oval(.34f, .43f));
        for (int i = 0; i < 20; i++)
        {
            var (si, co) = MathF.SinCos(i * MathF.Tau / 20);
            float r = i % 5 == 0 ? .055f : .036f;
            s.Bead(co * .325f, .43f + si * .415f, .06f, r, r, r * .7f, i % 5 == 0 ? Coral : Gold);
        }
        s.Gloss = .1f;
        s.Plate(0, .43f, .07f, .02f, 0x8F4A6A, Oval(.265f, .35f));
        s.Gloss = .5f;
        s.In(0, .43f, .08f, () => s.Hoop(0, .268f, .352f, .014f, Gold), tilt: 90);
        s.Gloss = .05f;
        s.Bead(0, .22f, .085f, .18f, .1f, .03f, Coral);
        for (int i = 0; i < 7; i++)
            s.Bead(-.12f + i * .04f, .3f - MathF.Abs(i - 3) * -.006f, .115f, .03f, .024f, .018f, i % 2 == 0 ? 0xFFFFFFu : Cream);
        s.Fan(0, .37f, .085f, .235f, 11, 250, 0x8A5A3C, 0xA8724A);
        s.Bead(0, .4f, .11f, .115f, .1f, .045f, 0xFFE3BE);
        s.Bead(0, .375f, .15f, .055f, .045f, .035f, 0xFFE9CC);
        s.Bead(0, .392f, .185f, .02f, .016f, .014f, Plum);
        foreach (int k in (int[])[-1, 1])
        {
            s.Bead(k * .05f, .425f, .15f, .013f, .018f, .008f, Plum);
            s.Bead(k * .08f, .385f, .147f, .02f, .013f, .006f, 0xFF9A8A);
            s.Bead(k * .1f, .48f, .1f, .032f, .032f, .02f, 0xE9B98A);
        }
        s.In(0, .535f, .13f, () => s.Crown(0, 0, 0, .06f, .066f, 5, Gold, Ruby), roll: -8);
        s.In(0, .86f, .06f, () => s.Crown(0, 0, 0, .1f, .11f, 5, Gold, Ruby));
    }
}
