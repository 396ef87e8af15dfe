/*
 * Makes rugs, rows of books, beds and a straw hat from the shapes of the other Forms methods. Rug
 * lays a Board flat and puts a second, textured net on it; Bedding stacks boxes and leans Pads on
 * them, each inside its own turned frame because Pad draws round the origin. Gloss is set by each
 * method and not put back.
 */
using System.Numerics;

namespace Lunvik.House.Furniture;

/// <summary>Rugs, beds, books and a hat.</summary>
static partial class Forms
{
    /// <summary>A flat shape on the floor with a drawing on it that fills the box round the shape.</summary>
    public static void Rug(this Solid s, string drawing, uint border, Vector2[] edge)
    {
        // Moves the shape so that its box, not its mean, is centred on the origin, which the
        // drawing's coordinates rely on. An empty edge throws here.
        Vector2 low = edge.Aggregate(Vector2.Min), high = edge.Aggregate(Vector2.Max), mid = (low + high) / 2;
        var e = edge.Select(p => p - mid).ToArray();
        int n = e.Length;
        s.Gloss = 0;
        s.Turned(0, .017f, 0, -90, 0, 0, () =>
        {
            s.Board(0, 0, 0, .034f, .012f, border, e);
            s.Net(0xFFFFFF, n, 1, (i, j) =>
            {
                // The picture ends .035 inside the edge and leaves the border showing. It is .002
                // above the board's face, since at equal height the two would flicker.
                Vector2 t = e[(i + 1) % n] - e[(i + n - 1) % n], p = j == 0 ? default : e[i % n] - Vector2.Normalize(new(t.Y, -t.X)) * .035f * Way(e);
                // Measured on the whole box, so the drawing is cropped by the border and not
                // squeezed: on a rug 2 wide it shows up to u = .9825. v is flipped because y grows
                // upwards.
                return (new(p, .019f), Vector3.UnitZ);
            }, drawing, p => new(.5f + p.X / (high.X - low.X), .5f - p.Y / (high.Y - low.Y)));
        });
    }

    /// <summary>A row of books from x to x; each is only a plain block.</summary>
    public static void Books(this Solid s, float from, float to, float y, float z, float high, int seed)
    {
        uint[] colours = [0xFF6A7E, 0xFFC23A, 0x45B8D8, 0x7FCB55, 0x9A74E8, 0xFF9A5A, 0x3FB8A8, 0xFFF0D0];
        var r = new Generator(seed);
        s.Gloss = .1f;
        // Stops once a book starts at or past to, so the last one may stick out by up to its own
        // width, at most .095. The same seed gives the same row, as long as the draws keep their
        // number and order.
        for (float x = from; x < to;)
        {
            float w = .05f + r.Value * .045f, h = high * (.72f + r.Value * .28f);
            s.Block(x, y, z - .11f, x + w - .006f, y + h, z + .1f + r.Value * .02f, colours[r.Range(0, colours.Length)]);
            x += w;
        }
    }

    /// <summary>
    /// The head is at -z, where the pillows lean, and the foot at +z.
    /// </summary>
    public static void Bedding(Solid s, uint frame, uint cloth, uint accent)
    {
        s.Gloss = .14f;
        foreach (float x in (float[])[-.74f, .74f])
            foreach (float z in (float[])[-.95f, .95f])
                s.Lathe(x, 0, z, frame, (.05f, 0), (.07f, .2f));
        s.Box(0, .27f, 0, 1.72f, .2f, 2.12f, .05f, frame);
        s.Gloss = .03f;
        s.Box(0, .46f, .02f, 1.56f, .26f, 2, .05f, 0xFFFDF6);
        s.Box(0, .57f, .32f, 1.74f, .3f, 1.48f, .12f, cloth);
        s.Box(0, .65f, -.4f, 1.72f, .15f, .3f, .05f, 0xFFF8EC);
        // Larger than the quilt it lies over, .03 higher and .025 wider on each side, so the quilt
        // doesn't show through.
        s.Box(0, .615f, .72f, 1.79f, .27f, .36f, .1f, accent);
        foreach (int k in (int[])[-1, 1])
            s.Turned(k * .38f, .76f, -.74f, -54, 0, 0, () => s.Pad(.7f, .46f, .26f, 0xFFF8EC));
        s.Turned(.04f, .83f, -.52f, -43, 9, 0, () => s.Pad(.44f, .36f, .2f, accent));
    }

    public static void Hat(this Solid s)
    {
        s.Gloss = .05f;
        s.Lathe(0, 0, 0, Tints.Straw, (.24f, .02f), (.25f, .03f), (.13f, .02f), (.12f, .1f), (.08f, .14f), (0, .15f));
        // The band's radius is about .005 more than the crown's at the same height, enough to lie
        // outside it.
        s.Lathe(0, .02f, 0, 0xFF8F6A, (.135f, 0), (.132f, .035f));
    }
}
