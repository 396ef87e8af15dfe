/*
 * Models a stove with a domed oven and a box of carrots. Build makes the dome, then sets the oven
 * mouth and the stars against it by plain numbers, so a new dome outline means new positions for
 * them.
 */
using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class StarBreadOven
{
    [Template("Furniture/Stove/MoonKitchenGarden")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>Star bread bakes in a round blue dome; carrots grow on the worktop.</summary>
    static void Build(Solid s)
    {
        s.Cupboards(-.46f, .98f, 2, Sky, Mist, Silver);
        s.Cupboards(.48f, .9f, 2, Night, Sky, Silver);
        s.Gloss = .5f;
        s.Box(0, .87f, .01f, 1.96f, .07f, .7f, .03f, Silver);
        s.Gloss = .35f;
        s.Turn(.48f, .9f, 0, Blue, (.4f, 0), (.41f, .1f), (.38f, .27f), (.3f, .42f), (.17f, .52f), (.1f, .54f));
        s.Turn(.48f, 1.42f, -.02f, Silver, (.1f, 0), (.09f, .3f), (.12f, .32f), (.12f, .36f), (0, .36f));
        s.Star(.48f, 1.93f, -.02f, .17f, Sun);
        // Three layers step forward, at z 0, .06 and .09: frame, fire, bread. The bread glows at
        // .1 to stand out from the fire's .5, and Glow ends at 0 for what follows.
        s.In(.48f, 1.1f, .35f, () =>
        {
            s.Gloss = .5f;
            s.Plate(0, 0, 0, .12f, Silver, Arch(.48f, .38f));
            s.Glow = .5f;
            s.Gloss = .1f;
            s.Plate(0, -.01f, .06f, .04f, 0xFFA63A, Arch(.36f, .29f));
            s.Glow = .1f;
            s.Star(0, -.03f, .09f, .1f, 0xE09040);
            s.Glow = 0;
        });
        s.Gloss = .5f;
        foreach (var (a, b) in new[] { (-.28f, .28f), (.26f, .34f), (.33f, .16f), (-.35f, .1f) })
        {
            // a * 3.2 is the angle in radians and a * 183 about the same in degrees, so a star
            // faces away from the dome's axis: a = .26 gives 47.6.
            var (si, co) = MathF.SinCos(a * 3.2f);
            s.In(.48f + si * .39f, .93f + b, co * .39f, () => s.Star(0, 0, 0, .05f, Mist), turn: a * 183, tilt: -20);
        }
        s.Gloss = .15f;
        s.Box(-.5f, 1f, -.02f, .8f, .2f, .4f, .04f, Wood);
        s.Box(-.5f, 1.09f, -.02f, .7f, .04f, .3f, .01f, 0x6A4232);
        for (int i = 0; i < 3; i++)
        {
            float x = -.74f + i * .24f;
            s.Gloss = .2f;
            s.Turn(x, 1.09f, -.02f, 0xFF8A2A, (.06f, 0), (.062f, .05f), (.03f, .08f), (0, .08f));
            // Five leaves at 72 degrees fill the circle; i * 20 turns the three tufts differently.
            for (int k = 0; k < 5; k++)
                s.Leaf(x, 1.16f, -.02f, k * 72 + i * 20, 74, .3f, .09f, 50, 0x55B850, Light);
        }
    }
}
