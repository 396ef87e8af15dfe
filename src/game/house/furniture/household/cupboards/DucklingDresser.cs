/*
 * Models a house-shaped dresser with doors below, open shelves above and a duckling under the
 * roof. Template passes Build to Piece.Of. Build stacks the base, counter, shelves and gables,
 * hangs the roof over them, then fills in the duckling and crockery.
 */
using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class DucklingDresser
{
    [Template("Furniture/Cupboard/SunnyWood")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>A small house for the plates: it has a roof, and someone lives in the attic.</summary>
    static void Build(Solid s)
    {
        s.Gloss = .15f;
        s.Box(0, .08f, -.02f, .94f, .16f, .48f, .03f, Teal);
        s.Box(0, .46f, 0, 1f, .66f, .56f, .04f, Wood);
        s.Box(0, .82f, .01f, 1.08f, .07f, .62f, .03f, Honey);
        foreach (int k in (int[])[-1, 1])
        {
            s.Box(k * .235f, .46f, .28f, .43f, .52f, .05f, .02f, Teal);
            s.Knobs(Sun, .03f, (k * .07f, .52f, .32f));
            s.Plate(k * .25f, .5f, .31f, .02f, Honey, Heart(.07f));
            s.Box(k * .46f, 1.18f, -.06f, .07f, .68f, .4f, .025f, Wood);
        }
        s.Box(0, 1.18f, -.25f, .94f, .68f, .04f, .01f, Cream);
        s.Box(0, 1.17f, -.06f, .9f, .04f, .38f, .015f, Wood);
        s.Box(0, 1.52f, -.06f, 1f, .05f, .42f, .02f, Wood);
        // Two gables, at z .1 and -.24, close the attic at front and back; the roof slopes rest
        // over both.
        s.Gable(0, 1.53f, .1f, .96f, .48f, Honey);
        s.Gable(0, 1.53f, -.24f, .96f, .48f, Honey);
        foreach (int k in (int[])[-1, 1])
            s.In(k * .27f, 1.8f, -.06f, () =>
            {
                s.Box(0, 0, 0, .82f, .07f, .5f, .03f, Teal);
                for (int i = 0; i < 3; i++)
                    s.Box(k * (.26f - i * .26f), .03f, 0, .26f, .06f, .52f, .025f, i % 2 == 0 ? Teal : 0x46B0ACu);
            }, roll: -k * 45);
        // A dark disc that reads as the attic hole; the duckling's parts are set in front of it,
        // from z .12 to .175.
        s.Plate(0, 1.7f, .11f, .02f, 0x7A4A30, Oval(.1f, .1f));
        s.Gloss = .05f;
        s.Bead(0, 1.68f, .12f, .06f, .06f, .05f, 0xFFD83A);
        s.Bead(0, 1.68f, .175f, .018f, .013f, .02f, 0xFF8A2A);
        foreach (int k in (int[])[-1, 1])
            s.Bead(k * .025f, 1.7f, .165f, .009f, .009f, .006f, Plum);
        s.Gloss = .35f;
        for (int i = 0; i < 3; i++)
            s.In(-.27f + i * .27f, 1.31f, .02f, () =>
            {
                // Each plate is turned flat and then stood up by the tilt of 76. The lambda reads
                // the shared i, so In must run it before the loop moves on.
                s.Turn(0, 0, 0, i == 1 ? Teal : Sun, (0, .01f), (.08f, .01f), (.12f, .035f), (.12f, .02f));
                s.Turn(0, .002f, 0, Cream, (0, .012f), (.05f, .012f));
            }, tilt: 76);
        // The cups and the pot stand on the counter, whose top is .82 plus half of .07, or .855.
        foreach (var (x, c) in new[] { (-.3f, Sun), (-.13f, Teal), (.05f, Coral) })
            s.Cup(x, .86f, .02f, c);
        s.Turn(.27f, .855f, 0, Cream, (.08f, 0), (.1f, .08f), (.06f, .17f), (.07f, .2f), (0, .16f));
    }
}
