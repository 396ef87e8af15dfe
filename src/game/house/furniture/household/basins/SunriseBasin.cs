/*
 * Models a wooden vanity with a sun-shaped mirror and a cup of toothbrushes. Template passes Build
 * to Piece.Of. Build goes from the legs up, and the parts on the counter repeat its height of
 * about .82 as plain numbers, so moving the counter means moving them as well.
 */
using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class SunriseBasin
{
    [Template("Furniture/Basin/SunnyWood")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>The mirror is the sun; a toothbrush for two.</summary>
    static void Build(Solid s)
    {
        s.Gloss = .15f;
        s.Legs(.38f, .18f, .16f, .05f, Wood);
        s.Box(0, .46f, 0, .92f, .6f, .5f, .04f, Wood);
        s.Box(0, .79f, .01f, 1f, .07f, .56f, .03f, Honey);
        foreach (int k in (int[])[-1, 1])
        {
            // Each door is .39 wide and centred .215 from the middle, so a gap of .04 stays
            // between them.
            s.Box(k * .215f, .46f, .25f, .39f, .46f, .04f, .018f, Teal);
            s.Knobs(Sun, .028f, (k * .06f, .56f, .28f));
        }
        s.Gloss = .4f;
        s.Turn(-.04f, .82f, .03f, Teal, (.12f, 0), (.22f, .07f), (.25f, .15f), (.23f, .15f), (.18f, .09f));
        s.Turn(-.04f, .91f, .03f, 0xBDEFF6, (.19f, 0), (0, .004f));
        s.Tap(-.04f, .82f, -.2f, 1.3f, Sun);
        s.Gloss = .15f;
        foreach (int k in (int[])[-1, 1])
            s.Rod(Honey, (k * .2f, .8f, -.22f, .03f), (k * .2f, 1.3f, -.22f, .03f));
        s.Gloss = .2f;
        // Coordinates inside are relative to the mirror's centre, so the whole sun moves with this
        // one point.
        s.In(0, 1.46f, -.2f, () =>
        {
            for (int i = 0; i < 12; i++)
            {
                var (si, co) = MathF.SinCos(i * MathF.Tau / 12);
                // Twelve rays stand 30 degrees apart; even ones are long and Sun, odd ones short
                // and Honey. Their inner ends at .26 vanish behind the .31 disc.
                float l = i % 2 == 0 ? .45f : .39f;
                s.Rod(i % 2 == 0 ? Sun : Honey, (co * .26f, si * .26f, 0, .055f), (co * l, si * l, 0, .014f));
            }
            s.Plate(0, 0, .02f, .07f, Sun, Oval(.31f, .31f));
            s.Glass(0, 0, .055f, Oval(.25f, .25f));
        });
        s.Gloss = .35f;
        s.Turn(.34f, .82f, .08f, Coral, (.045f, 0), (.055f, .11f), (.045f, .11f), (0, .09f));
        foreach (var (x, c) in new[] { (-.03f, Teal), (.03f, Sun) })
        {
            // Both handles start at the cup's centre and lean apart: x = -.03 puts the top at
            // .292, and .03 puts it at .388.
            s.Rod(c, (.34f, .88f, .08f, .009f), (.34f + x * 1.6f, 1.06f, .08f, .009f));
            s.Bead(.34f + x * 1.7f, 1.08f, .09f, .016f, .025f, .02f, 0xFFFFFF);
        }
    }
}
