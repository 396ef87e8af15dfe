/*
 * Builds a gilded throne with a crest and red cushions; Template passes Build to Piece.Of and then
 * hands the cat to WithCat as a separate callback, so it is not part of Build.
 */
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Living;

static class TheCatsThrone
{
    [Template("Furniture/Armchair/RoyalRest")]
    static SceneObject Template() => Piece.Of(Build).WithCat(static s => s.Turned(0, .47f, .06f, 0, 12, 0, () => Classics.Cat(s)));

    static void Build(Solid s)
    {
        s.Gloss = .4f;
        foreach (float x in (float[])[-.4f, .4f])
            foreach (float z in (float[])[-.34f, .36f])
                s.Bead(x, .07f, z, .08f, .08f, .08f, Sun);
        s.Box(0, .22f, .02f, .98f, .16f, .88f, .05f, Sun);
        s.Box(0, .74f, -.38f, .86f, .9f, .12f, .05f, Sun);
        s.Crest(0, 1.3f, -.38f, 1.02f, .58f);
        // Each armrest starts at .3, the top of the seat box, and ends at z = -.34, inside the
        // back panel.
        foreach (int k in (int[])[-1, 1])
            s.Rod(Sun, (k * .46f, .3f, .38f, .04f), (k * .48f, .6f, .38f, .05f), (k * .46f, .64f, .1f, .05f), (k * .44f, .66f, -.34f, .05f));
        s.Gloss = .03f;
        s.Cushion(0, .38f, .04f, .84f, .24f, .8f, Coral);
        s.Cushion(0, .8f, -.31f, .7f, .74f, .14f, Coral);
    }
}
