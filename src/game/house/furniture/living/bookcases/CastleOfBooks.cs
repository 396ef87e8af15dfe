/*
 * Builds a bookcase as a castle: shelves with battlements between two towers of unequal height,
 * plus books, a crown and a ball. Each tower is drawn by one loop pass from its side k and height
 * h. Gloss and Glow are changed on the shared Solid as the parts go by.
 */
using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Living;

static class CastleOfBooks
{
    [Template("Furniture/Bookcase/RoyalRest")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s)
    {
        s.Gloss = .08f;
        s.Box(0, .78f, -.12f, 1f, 1.5f, .06f, .01f, 0xFFD9C8);
        foreach (float y in (float[])[.06f, .52f, .98f, 1.44f])
            s.Box(0, y, .0f, 1f, .07f, .32f, .02f, Cream);
        for (int i = 0; i < 4; i++)
            s.Box(-.33f + i * .22f, 1.54f, .1f, .12f, .14f, .1f, .02f, Cream);
        // Books stand on the shelf tops, half a board above each centre: .52 + .035 = .555.
        s.Books(-.36f, .34f, .555f, 0, .34f, 6);
        s.Books(-.36f, .1f, 1.015f, 0, .34f, 8);
        s.Books(-.1f, .36f, .095f, 0, .34f, 12);
        foreach (int k in (int[])[-1, 1])
        {
            // Roof, window, crown and flag are all measured from h, so changing a tower's height
            // moves them with it.
            float x = k * .55f, h = k < 0 ? 1.72f : 1.5f;
            // Set again on each pass, because the crown of the first tower leaves Gloss at .4.
            s.Gloss = .08f;
            s.Lathe(x, 0, 0, Cream, (.22f, 0), (.2f, .06f), (.18f, .1f), (.18f, h - .1f), (.23f, h));
            s.Lathe(x, h, 0, Coral, (.27f, 0), (.26f, .03f), (.12f, .28f), (0, .5f));
            s.Glow = .5f;
            s.Board(x, h - .34f, .18f, .03f, .01f, 0xFFE08A, Soft(2, (-.06f, -.1f), (.06f, -.1f), (.06f, .06f), (0, .12f), (-.06f, .06f)));
            s.Glow = 0;
            s.Gloss = .4f;
            s.Crown(x, h - .1f, 0, .215f, .16f, 7, Sun);
            s.Rod(Sun, (x, h + .46f, 0, .012f), (x, h + .72f, 0, .012f));
            s.Board(x + .1f, h + .64f, 0, .02f, .01f, Sun, [new(-.1f, -.07f), new(.1f, 0), new(-.1f, .07f)]);
        }
        s.Gloss = .5f;
        s.Crown(.24f, 1.015f, .02f, .09f, .11f, 5, Sun);
        s.Ball(-.24f, .18f, .02f, .09f, .09f, .09f, Coral);
    }
}
