/*
 * Builds a bed with a cloud headboard, a glowing moon and stars above it and a small sheep on the
 * covers. Build starts with the shared Bedding, then adds parts to the same Solid. Gloss and Glow
 * are set on that Solid ahead of the parts they are meant for, so the order of the lines matters.
 */
using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Living;

static class CloudBed
{
    [Template("Furniture/Bed/MoonKitchenGarden")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s)
    {
        Bedding(s, Cream, 0x7FB8F4, Pearl);
        s.Gloss = .03f;
        foreach (var (x, y, r) in new[] { (-.62f, .72f, .3f), (-.24f, .98f, .36f), (.24f, .92f, .34f), (.62f, .7f, .29f), (0f, .66f, .4f) })
            s.Bead(x, y, -1, r, r, .13f, Pearl);
        s.Gloss = .1f;
        s.Glow = .4f;
        s.Rod(Moonlight, (.56f, 1.76f, -1.02f, .02f), (.28f, 1.72f, -1.02f, .08f), (.16f, 1.46f, -1.02f, .12f), (.3f, 1.22f, -1.02f, .1f), (.56f, 1.2f, -1.02f, .03f));
        foreach (var (x, y) in new[] { (-.5f, 1.3f), (-.2f, 1.54f), (.5f, 1.48f) })
            s.Board(x, y, -1.02f, .05f, .025f, Moonlight, Star(5, .1f, .05f), .02f);
        // Glow goes back to zero here so that the sheep does not shine like the moon.
        s.Glow = 0;
        // one sheep to count
        s.Turned(-.34f, .715f, .26f, 0, 30, 0, () =>
        {
            s.Gloss = .02f;
            foreach (var (x, y, z) in new[] { (-.09f, .13f, 0f), (.07f, .14f, .04f), (.02f, .15f, -.07f), (-.02f, .2f, .02f), (-.02f, .12f, .08f) })
                s.Bead(x, y, z, .11f, .09f, .09f, Pearl);
            s.Bead(.19f, .18f, .02f, .06f, .065f, .055f, 0x8A78B8);
            s.Bead(.16f, .245f, .02f, .05f, .035f, .05f, Pearl);
            // The sheep faces along x, so k mirrors across z; ears and eyes are centred on the
            // head at z = .02, the legs on the body at 0.
            foreach (int k in (int[])[-1, 1])
            {
                s.Bead(.17f, .2f, .02f + k * .07f, .02f, .018f, .035f, 0x8A78B8);
                s.Bead(.235f, .195f, .02f + k * .022f, .008f, .01f, .008f, Pearl);
                s.Rod(0x8A78B8, (.08f, .07f, k * .05f, .018f), (.08f, .01f, k * .05f, .018f));
                s.Rod(0x8A78B8, (-.1f, .07f, k * .05f, .018f), (-.1f, .01f, k * .05f, .018f));
            }
        });
    }
}
