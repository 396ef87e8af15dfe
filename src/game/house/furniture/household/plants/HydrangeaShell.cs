/*
 * Models five flower balls above a tub on a column. Build goes from the column up; its outer loop
 * takes a ball's centre, radius and colour from one row, and the inner loop derives the florets
 * from them.
 */
using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class HydrangeaShell
{
    [Template("Furniture/Plant/SeaShell")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>Hydrangeas on a column, in half a shell.</summary>
    static void Build(Solid s)
    {
        s.Gloss = .3f;
        s.Turn(0, 0, 0, Pearl, (.24f, 0), (.25f, .05f), (.16f, .09f), (.12f, .14f), (.11f, .5f), (.15f, .55f), (.22f, .59f), (.22f, .63f), (0, .63f));
        s.Tub(.62f, .74f, .6f, .24f, 0, 0, Lilac, Mauve, .1f, 16);
        s.Gloss = .08f;
        // The outline stands upright, so a tilt of -90 lays it flat as a green bed.
        s.In(0, .8f, 0, () => s.Plate(0, 0, 0, .01f, 0x5FA050, Oval(.3f, .24f)), tilt: -90);
        for (int i = 0; i < 9; i++)
            s.Leaf(0, .8f, 0, i * 40, 34, .46f, .2f, 60, i % 2 == 0 ? 0x4FAE4Au : 0x6CC25Au, Light);
        foreach (var (x, y, z, r, c) in new[] { (-.2f, .98f, .08f, .16f, Lilac), (.19f, 1f, .1f, .17f, Mauve), (0f, 1.17f, -.03f, .18f, Violet),
            (-.02f, .93f, .24f, .13f, Pearl), (.24f, 1.17f, -.12f, .13f, Lilac) })
        {
            s.Bead(x, y, z, r * .86f, r * .8f, r * .86f, c);
            for (int i = 0; i < 10; i++)
            {
                // v falls from 1 at the top to -.125, so the underside gets no florets; q is the
                // ring radius at that height, 0 for the first. Max keeps a negative number, and so
                // NaN, out of the root.
                float v = 1 - i / 8f, q = MathF.Sqrt(MathF.Max(0, 1 - v * v));
                var (si, co) = MathF.SinCos(i * 2.4f);
                s.Bead(x + co * q * r * .78f, y + v * r * .74f, z + si * q * r * .78f, r * .36f, r * .32f, r * .36f, i % 3 == 0 ? Pearl : c);
            }
        }
    }
}
