/*
 * Builds a telescope on a tripod above a round base, with a stool, books and two rolls beside it.
 * Template passes Build to Piece.Of. The tube and its fittings are modelled upright along local y
 * inside one s.In call, which then tilts them together; the stool group works the same way. Gloss
 * and Glow are set on the shared Solid, also from inside those callbacks, so the order of the
 * statements matters.
 */
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class StarTelescope
{
    [Template("Furniture/Treasure/MoonKitchenGarden")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>The stars are nearer than one thinks: one sits on the end.</summary>
    static void Build(Solid s)
    {
        s.Gloss = .35f;
        s.Turn(0, 0, 0, Night, (.62f, 0), (.64f, .02f), (.62f, .07f), (0, .07f));
        s.Gloss = .5f;
        s.Turn(0, .03f, 0, Silver, (.63f, 0), (.65f, .012f), (.63f, .024f));
        for (int i = 0; i < 8; i++)
        {
            // .785 is about an eighth of a full turn, which spreads the eight stars evenly; the
            // tilt lays them flat on the base.
            var (si, co) = MathF.SinCos(i * .785f + .3f);
            s.In(co * .5f, .075f, si * .5f, () => s.Star(0, 0, 0, .06f, Sun, .2f), tilt: -90);
        }
        for (int i = 0; i < 3; i++)
        {
            var (si, co) = MathF.SinCos(i * MathF.Tau / 3 + .5f);
            s.Gloss = .2f;
            s.Rod(Wood, (co * .1f, .98f, si * .1f, .035f), (co * .42f, .09f, si * .42f, .03f));
            // The brace meets the leg: at height .56 the leg has come 47 percent of its way down,
            // which puts it .25 from the axis. Changing a leg's ends means working this out again.
            s.Rod(Silver, (0, .56f, 0, .013f), (co * .25f, .56f, si * .25f, .013f));
        }
        s.Gloss = .5f;
        s.Bead(0, 1.02f, 0, .11f, .1f, .11f, Silver);
        s.Rod(Silver, (0, 1.04f, 0, .05f), (0, 1.16f, 0, .05f));
        // The origin here is the pivot just above the post, so the roll swings the tube about that
        // point.
        s.In(0, 1.24f, 0, () =>
        {
            s.Gloss = .4f;
            s.Turn(0, 0, 0, Blue, (.1f, -.5f), (.105f, -.1f), (.13f, -.08f), (.135f, .4f), (.17f, .42f), (.18f, .74f), (.16f, .74f), (.15f, .66f));
            s.Glow = .3f;
            // The disc sits at .66, where the tube's profile turns back inside its rim, and it
            // alone gets the glow.
            s.Turn(0, .66f, 0, 0xBDEBFF, (.155f, 0), (0, .03f));
            s.Glow = 0;
            s.Gloss = .55f;
            // Each q is a little more than the tube's radius at height h, for example .155 against
            // about .135 at .38; a smaller one would bury the band.
            foreach (var (h, q) in new[] { (-.52f, .108f), (-.12f, .13f), (.38f, .155f), (.7f, .185f) })
                s.Turn(0, h, 0, Silver, (q * .9f, 0), (q, .01f), (q, .06f), (q * .9f, .07f));
            s.Turn(0, -.72f, 0, Silver, (0, 0), (.06f, 0), (.065f, .03f), (.05f, .06f), (.05f, .22f));
            s.Rod(Silver, (.0f, .1f, .17f, .035f), (0, .34f, .17f, .04f));
            for (int i = 0; i < 4; i++)
            {
                var (si, co) = MathF.SinCos(i * 1.1f + .2f);
                // Positions count the angle from x towards z, while turn starts at z, hence 90
                // less the angle in degrees. This faces each star away from the tube.
                s.In(co * .172f, .56f, si * .172f, () => s.Star(0, 0, 0, .055f, Sun), turn: 90 - (i * 1.1f + .2f) * 57.3f);
            }
            s.Gloss = .4f;
            s.In(.17f, .78f, .06f, () => s.Star(0, 0, 0, .15f, Sun), roll: 40);
        }, turn: 18, roll: -48);
        s.In(-.5f, .07f, .3f, () =>
        {
            s.Gloss = .15f;
            s.Turn(0, 0, 0, Wood, (.15f, 0), (.12f, .04f), (.11f, .26f), (.17f, .29f), (.17f, .32f));
            s.Gloss = .03f;
            s.Bead(0, .34f, 0, .18f, .05f, .18f, Night);
            s.In(0, .4f, 0, () =>
            {
                s.Box(0, 0, 0, .22f, .035f, .16f, .008f, Sky);
                s.Box(0, .022f, 0, .2f, .02f, .15f, .005f, Mist);
                s.Cup(0, .03f, 0, Sun);
            }, turn: 20);
        });
        s.Gloss = .1f;
        foreach (var (x, z, t, c) in new[] { (.44f, .3f, 30f, Mist), (.5f, .2f, 10f, Sky) })
            s.In(x, .1f, z, () => s.Rod(c, (-.16f, 0, 0, .035f), (.16f, 0, 0, .035f)), turn: t);
    }
}
