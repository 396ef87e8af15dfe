/*
 * Models a pedestal basin with a round mirror set against a crescent moon. Template passes Build
 * to Piece.Of; Build works upward from the foot, and uses In to place grouped or tilted shapes
 * around a local origin.
 */
using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class MoonBasin
{
    [Template("Furniture/Basin/MoonKitchenGarden")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>The moon holds the mirror; wishes go into the star-shaped soap dish.</summary>
    static void Build(Solid s)
    {
        s.Gloss = .5f;
        s.Turn(0, 0, 0, Silver, (.26f, 0), (.26f, .03f), (.08f, .1f), (.06f, .4f), (.1f, .62f));
        s.Gloss = .4f;
        s.Turn(0, .58f, 0, Blue, (.09f, 0), (.3f, .08f), (.41f, .22f), (.42f, .27f), (.38f, .27f), (.3f, .17f));
        // The water's edge hides in the bowl's wall: at this height the straight-line profile runs
        // from about .32 inside to .39 outside, and the disc is .35.
        s.Turn(0, .78f, 0, 0xBDE6FA, (.35f, 0), (0, .004f));
        s.Tap(0, .82f, -.34f, 1.5f, Silver);
        for (int i = 0; i < 7; i++)
        {
            // Seven angles from -1.5 to 1.5 radians, with 0 facing forward because sine drives x
            // and cosine z. The factor 57.3 turns them into degrees for turn.
            float a = (i - 3) * .5f;
            var (si, co) = MathF.SinCos(a);
            s.In(si * .4f, .75f, co * .4f, () => s.Star(0, 0, 0, .05f, Mist), turn: a * 57.3f, tilt: 20);
        }
        s.Gloss = .5f;
        s.Rod(Silver, (0, .6f, -.3f, .035f), (0, 1.1f, -.32f, .03f));
        s.In(.06f, 1.5f, -.28f, () =>
        {
            s.Gloss = .4f;
            s.Moon(-.02f, 0, 0, .52f, Sun, .27f);
            s.Gloss = .5f;
            s.Plate(.04f, .02f, 0, .06f, Silver, Oval(.3f, .3f));
            s.Glass(.04f, .02f, .035f, Oval(.25f, .25f));
            s.Gloss = .4f;
            s.Star(.34f, .3f, .03f, .11f, Mist);
            s.Star(.42f, .06f, .02f, .06f, Sun);
        });
        s.In(.3f, .87f, .22f, () => s.Star(0, 0, 0, .1f, Sun, .3f), tilt: -90);
        s.Gloss = .2f;
        s.Bead(.3f, .905f, .22f, .05f, .026f, .035f, Blush);
    }
}
