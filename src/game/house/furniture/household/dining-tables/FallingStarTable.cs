using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class FallingStarTable
{
    [Template("Furniture/DiningTable/MoonKitchenGarden")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>A star for a table, moons to lean on, the pumpkin from the garden.</summary>
    static void Build(Solid s)
    {
        s.Gloss = .5f;
        s.Turn(0, 0, 0, Silver, (.36f, 0), (.36f, .03f), (.08f, .1f), (.06f, .55f), (.2f, .69f));
        s.Gloss = .35f;
        s.In(0, .73f, 0, () => s.Plate(0, 0, 0, .08f, Blue, Star(5, .92f, .57f)), tilt: -90);
        s.In(0, .775f, 0, () => s.Plate(0, 0, 0, .014f, Sky, Star(5, .74f, .46f)), tilt: -90);
        foreach (float a in new[] { -108f, -36, 36, 108 })
        {
            var (si, co) = MathF.SinCos(a * MathF.PI / 180);
            s.Chair(si * .86f, -co * .86f, -a, Silver, Night, () =>
            {
                s.Gloss = .4f;
                s.In(.04f, .8f, -.22f, () => s.Moon(0, 0, 0, .34f, Mist, .26f), roll: 50);
                s.Star(.06f, .84f, -.22f, .1f, Sun);
            });
        }
        s.Gloss = .2f;
        for (int i = 0; i < 8; i++)
        {
            var (si, co) = MathF.SinCos(i * .785f);
            s.Bead(co * .075f, .88f, si * .075f, .085f, .098f, .085f, i % 2 == 0 ? 0xFF9A2Au : 0xF58418u);
        }
        s.Rod(0x5E9A3A, (0, .95f, 0, .03f), (.01f, 1.02f, 0, .022f), (.05f, 1.06f, 0, .018f));
        s.Leaf(0, .98f, 0, 200, 20, .2f, .13f, 60, 0x55B850, Light);
        s.Cup(.3f, .785f, .22f, Mist);
        s.Cup(-.34f, .785f, .12f, Mist);
    }
}
