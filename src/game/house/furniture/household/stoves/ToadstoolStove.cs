/*
 * Models a stove with a round oven on three legs and a toadstool rising from it as the pipe. The
 * constant x is the oven's axis, and legs, body, mouth, pipe and pot are placed from it, so they
 * move as one by that number. The cupboards and worktop at -.42 do not follow.
 */
using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class ToadstoolStove
{
    [Template("Furniture/Stove/ForestNook")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>The stove pipe is a mushroom's stem.</summary>
    static void Build(Solid s)
    {
        s.Cupboards(-.42f, 1.06f, 2, Bark, Wood, Moss);
        s.Gloss = .12f;
        s.Box(-.42f, .87f, .01f, 1.14f, .09f, .7f, .045f, 0xD99A5E);
        s.Box(-.42f, .86f, .01f, 1.17f, .05f, .72f, .025f, Trunk);
        const float x = .56f;
        s.Gloss = .3f;
        // Two legs in front, one behind; they end at y .04 with radius .04 and so touch the floor.
        foreach (int k in (int[])[-1, 1])
            s.Rod(Fern, (x + k * .2f, .22f, .12f, .05f), (x + k * .28f, .04f, .2f, .04f));
        s.Rod(Fern, (x, .22f, -.2f, .05f), (x, .04f, -.26f, .04f));
        s.Turn(x, .16f, 0, Fern, (.2f, 0), (.31f, .08f), (.36f, .24f), (.36f, .44f), (.31f, .6f), (.34f, .63f), (.36f, .67f), (.34f, .71f), (0, .72f));
        s.Turn(x, .34f, 0, Moss, (.362f, 0), (.375f, .02f), (.375f, .05f), (.362f, .07f));
        s.In(x, .56f, .35f, () =>
        {
            s.Plate(0, 0, 0, .07f, Moss, Arch(.4f, .36f));
            // Glow rises for the fire, eases to .3 for the flames and must return to 0 before the
            // pipe is drawn.
            s.Glow = .5f;
            s.Plate(0, -.01f, .03f, .04f, 0xFFA63A, Arch(.28f, .25f));
            s.Glow = .3f;
            s.Rod(0xFF6A2A, (-.06f, -.09f, .05f, .035f), (-.04f, .02f, .05f, .008f));
            s.Rod(0xFFE06A, (.03f, -.09f, .05f, .04f), (.03f, .05f, .05f, .008f));
            s.Glow = 0;
        });
        s.Mushroom(x, .87f, -.06f, .34f, .92f);
        s.Pot(x + .06f, .88f, .16f, .1f, Sun, Bark);
        s.Gloss = .1f;
        s.Turn(-.62f, .92f, .02f, 0xD9A05A, (.13f, 0), (.19f, .13f), (.2f, .15f), (.17f, .15f), (0, .1f));
        // a and b are offsets from the basket's middle. Only the row with a = .07 passes a > 0 and
        // gets 0xE9A552.
        foreach (var (a, b, c) in new[] { (-.08f, .02f, .09f), (.07f, .05f, .08f), (0f, -.07f, .085f) })
            s.Mushroom(-.62f + a, 1.03f, .02f + b, c, .05f, a > 0 ? 0xE9A552u : 0xF4553Fu);
        s.Cup(-.2f, .92f, .12f, Moss);
        s.Gloss = .1f;
        for (int i = 0; i < 4; i++)
            s.Leaf(-.04f, .93f, -.2f, i * 90 + 20, 60, .28f, .1f, 90, Moss, Light);
        s.Turn(-.04f, .91f, -.2f, Cream, (.06f, 0), (.08f, .1f), (0, .1f));
    }
}
