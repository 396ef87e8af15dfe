using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class DucklingClock
{
    [Template("Furniture/Wall/SunnyWood")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>A cuckoo clock whose cuckoo is a duckling.</summary>
    static void Build(Solid s)
    {
        s.Gloss = .15f;
        s.Box(0, .52f, .08f, .46f, .44f, .16f, .03f, Wood);
        s.Gable(0, .73f, .15f, .46f, .24f, Wood);
        foreach (int k in (int[])[-1, 1])
            s.In(k * .155f, .83f, .1f, () =>
            {
                s.Box(0, 0, 0, .5f, .05f, .26f, .022f, Teal);
                s.Box(0, .01f, .12f, .5f, .07f, .03f, .012f, Honey);
            }, roll: -k * 45);
        s.Plate(0, .49f, .17f, .03f, Cream, Oval(.155f, .155f));
        for (int i = 0; i < 12; i++)
        {
            var (si, co) = MathF.SinCos(i * MathF.Tau / 12);
            float r = i % 3 == 0 ? .016f : .009f;
            s.Bead(co * .125f, .49f + si * .125f, .187f, r, r, .006f, Teal);
        }
        s.Rod(Plum, (0, .49f, .195f, .011f), (-.05f, .555f, .195f, .009f));
        s.Rod(Plum, (0, .49f, .195f, .011f), (.06f, .6f, .195f, .007f));
        s.Bead(0, .49f, .2f, .018f, .018f, .01f, Sun);
        s.Plate(0, .755f, .16f, .02f, 0x6A4232, Arch(.13f, .15f));
        s.Gloss = .05f;
        s.Rod(Honey, (0, .73f, .16f, .012f), (0, .735f, .25f, .012f));
        s.Bead(0, .765f, .26f, .045f, .042f, .05f, 0xFFD83A);
        s.Bead(0, .81f, .29f, .033f, .033f, .033f, 0xFFD83A);
        s.Bead(0, .802f, .328f, .014f, .009f, .018f, 0xFF8A2A);
        foreach (int k in (int[])[-1, 1])
            s.Bead(k * .02f, .82f, .312f, .006f, .007f, .005f, Plum);
        s.Gloss = .4f;
        foreach (var (x, y) in new[] { (-.1f, .06f), (.1f, .14f) })
        {
            s.Rod(Sun, (x, .31f, .08f, .007f), (x, y + .06f, .08f, .007f));
            s.Turn(x, y - .06f, .08f, Bark, (0, 0), (.035f, .03f), (.04f, .07f), (.02f, .12f), (0, .13f));
        }
        s.Rod(Sun, (0, .31f, .1f, .008f), (.02f, .16f, .1f, .008f));
        s.Plate(.022f, .13f, .1f, .02f, Sun, Oval(.05f, .05f));
    }
}
