using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class PearlTable
{
    [Template("Furniture/DiningTable/SeaShell")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>A scalloped top on one foot; a pearl waits in its shell.</summary>
    static void Build(Solid s)
    {
        s.Gloss = .3f;
        s.Turn(0, 0, 0, Pearl, (.36f, 0), (.37f, .03f), (.3f, .06f), (.09f, .14f), (.07f, .36f), (.11f, .5f), (.26f, .66f), (.3f, .69f));
        s.In(0, .72f, 0, () => s.Plate(0, 0, 0, .07f, Pearl, Scallop(.68f, 14, .12f)), tilt: -90);
        s.In(0, .757f, 0, () => s.Plate(0, 0, 0, .012f, Mauve, Scallop(.5f, 14, .12f)), tilt: -90);
        foreach (float a in new[] { -90f, 0, 90 })
        {
            var (si, co) = MathF.SinCos(a * MathF.PI / 180);
            s.Chair(si * .86f, -co * .78f, -a, Pearl, Lilac, () =>
            {
                s.Gloss = .12f;
                s.Fan(0, .42f, -.2f, .66f, 7, 100, Lilac, Mauve);
            });
        }
        s.Gloss = .3f;
        s.In(.02f, .8f, .02f, () =>
        {
            s.In(0, 0, -.05f, () => s.Fan(0, 0, 0, .24f, 7, 150, Blush, Cream), tilt: -12);
            s.In(0, -.02f, -.05f, () => s.Fan(0, 0, 0, .24f, 7, 150, Blush, Cream), tilt: 84);
            s.Gloss = .7f;
            s.Bead(0, .05f, .05f, .055f, .055f, .055f, 0xFFFFFF);
        }, turn: 20);
        s.Cup(-.36f, .76f, .1f, Lilac);
        s.Cup(.4f, .76f, -.1f, Lilac);
    }
}
