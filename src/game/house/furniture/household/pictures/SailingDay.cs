using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class SailingDay
{
    [Template("Furniture/Wall/SeaShell")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>A boat at sea, framed by the sea.</summary>
    static void Build(Solid s)
    {
        s.Gloss = .3f;
        s.Plate(0, .42f, .03f, .06f, Lilac, Scallop(.42f, 16, .12f));
        s.Plate(0, .42f, .06f, .04f, Pearl, Oval(.33f, .33f));
        s.Gloss = .1f;
        s.Glow = .15f;
        s.Plate(0, .42f, .075f, .02f, 0xBFE9FA, Oval(.285f, .285f));
        s.Plate(.13f, .55f, .09f, .014f, Sun, Oval(.05f, .05f));
        s.Bead(-.14f, .57f, .09f, .06f, .022f, .01f, 0xFFFFFF);
        s.Bead(-.1f, .585f, .092f, .035f, .026f, .01f, 0xFFFFFF);
        s.Glow = 0;
        s.Rod(Coral, (-.1f, .375f, .11f, .028f), (0, .355f, .11f, .034f), (.11f, .385f, .11f, .024f));
        s.Rod(Wood, (0, .38f, .105f, .008f), (0, .62f, .105f, .008f));
        s.Gable(.055f, .42f, .115f, .11f, .17f, 0xFFFFFF);
        s.Gable(-.045f, .42f, .115f, .08f, .12f, Blush);
        s.Bead(.025f, .62f, .105f, .025f, .014f, .006f, Coral);
        foreach (var (top, z, c) in new[] { (-.055f, .09f, 0x7FD6E0u), (-.095f, .11f, Teal), (-.14f, .13f, 0x46AFC4u) })
            s.Plate(0, .27f, z, .034f, c, Round(a =>
            {
                float x = MathF.Cos(a) * MathF.Sqrt(.0784f - top * top), y = MathF.Sin(a) < 0 ? -MathF.Sqrt(.0784f - x * x) : top + .016f * MathF.Sin(x * 42 + top * 60);
                return new(x, y + .15f);
            }));
        s.Gloss = .25f;
        s.Fan(0, .74f, .06f, .18f, 7, 150, Mauve, Lilac);
        s.Gloss = .7f;
        s.Bead(0, .76f, .1f, .035f, .035f, .035f, 0xFFE9F2);
        s.In(-.29f, .13f, .08f, () => s.Star(0, 0, 0, .09f, Coral), roll: 20);
        s.Gloss = .3f;
        s.In(.3f, .13f, .07f, () => s.Fan(0, -.04f, 0, .12f, 5, 120, Blush, Cream), roll: -24);
    }
}
