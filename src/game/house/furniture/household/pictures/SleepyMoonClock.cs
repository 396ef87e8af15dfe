using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class SleepyMoonClock
{
    [Template("Furniture/Wall/MoonKitchenGarden")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>The moon sleeps while its stars keep the time.</summary>
    static void Build(Solid s)
    {
        s.Gloss = .5f;
        s.Plate(.05f, .58f, .03f, .05f, Night, Oval(.33f, .33f));
        s.Gloss = .3f;
        s.Plate(.05f, .58f, .05f, .03f, 0x26408E, Oval(.29f, .29f));
        s.Gloss = .35f;
        s.Moon(.02f, .58f, .09f, .37f, Sun, .3f);
        foreach (var (x, y) in new[] { (.12f, .76f), (.28f, .64f), (.27f, .47f), (.14f, .4f) })
            s.Star(x, y, .075f, .035f, Mist);
        s.Rod(0x9A5A1A, (-.31f, .6f, .185f, .008f), (-.285f, .585f, .195f, .008f), (-.255f, .6f, .195f, .008f));
        s.Bead(-.3f, .54f, .19f, .025f, .017f, .01f, 0xFF9A6A);
        s.Rod(0x9A5A1A, (-.245f, .52f, .196f, .007f), (-.22f, .51f, .195f, .007f), (-.2f, .52f, .19f, .007f));
        s.Gloss = .5f;
        s.Rod(Silver, (.07f, .58f, .1f, .014f), (.07f, .7f, .1f, .009f));
        s.Rod(Silver, (.07f, .58f, .1f, .014f), (.16f, .54f, .1f, .01f));
        s.Bead(.07f, .58f, .11f, .02f, .02f, .014f, Sun);
        foreach (var (x, l, r, c) in new[] { (-.16f, .25f, .07f, Sky), (.03f, .25f, .09f, Sun), (.23f, .2f, .07f, Mist) })
        {
            float top = .3f + MathF.Abs(x - .05f) * .18f;
            s.Gloss = .3f;
            s.Rod(Silver, (x, top, .05f, .006f), (x, top - l + r, .05f, .006f));
            s.In(x, top - l, .05f, () => s.Star(0, 0, 0, r, c), roll: x * 40);
        }
        s.Gloss = .03f;
        s.Rod(Blue, (-.14f, .92f, .1f, .085f), (-.05f, .99f, .1f, .06f), (.08f, .97f, .1f, .03f));
        s.Bead(.13f, .93f, .1f, .045f, .045f, .045f, 0xFFFFFF);
        for (int i = 0; i < 4; i++)
            s.Bead(-.24f + i * .06f, .855f + i * .016f, .125f, .045f, .04f, .05f, 0xFFFFFF);
    }
}
