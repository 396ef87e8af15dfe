/*
 * Builds an armchair shaped like an open shell: a turned foot and bowl, a leaning fan of ribs as
 * the back, a seat cushion and a pearl. Template passes Build to Piece.Of, and Gloss is set before
 * each group of shapes.
 */
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Living;

static class ClamChair
{
    [Template("Furniture/Armchair/SeaShell")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s)
    {
        s.Gloss = .3f;
        s.Lathe(0, 0, .04f, Sun, (.3f, 0), (.3f, .03f), (.08f, .08f), (.07f, .2f));
        s.Gloss = .12f;
        s.Lathe(0, .16f, .04f, Pearl, (.1f, 0), (.36f, .06f), (.5f, .2f), (.53f, .28f), (.48f, .28f));
        s.Turned(0, .34f, -.24f, -14, 0, 0, () =>
        {
            for (int i = -4; i <= 4; i++)
            {
                // Nine ribs fan out to .94 radians on either side. Their length falls with the
                // square of i, from .86 in the middle to .668 outside, which rounds the shell's
                // edge.
                var (si, c) = MathF.SinCos(i * .235f);
                float l = .86f - .012f * i * i;
                s.Rod(i % 2 == 0 ? Pearl : Lilac, (0, 0, 0, .05f), (si * l * .5f, c * l * .5f, -.04f, .085f), (si * l, c * l, .02f, .115f));
            }
        });
        s.Gloss = .04f;
        s.Cushion(0, .44f, .06f, .94f, .22f, .9f, Violet, .9f);
        s.Gloss = .5f;
        s.Ball(.1f, .68f, .02f, .14f, .14f, .14f, 0xFFF4F8);
    }
}
