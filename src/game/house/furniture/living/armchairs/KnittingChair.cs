/*
 * Builds an armchair from the shared Classics.Armchair shape, then adds a striped scarf, a ball of
 * yarn and two crossed needles; Template hands Build to Piece.Of to get the scene object.
 */
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Living;

static class KnittingChair
{
    [Template("Furniture/Armchair/SunnyWood")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s)
    {
        Classics.Armchair(s, Teal, 0x38A0A4, Cream);
        // a scarf that is not finished yet
        (float x, float y, float z, float r)[] way = [(.3f, .64f, .2f, .022f), (.36f, .75f, .2f, .022f), (.46f, .785f, .2f, .022f),
            (.56f, .74f, .2f, .022f), (.595f, .6f, .2f, .022f), (.6f, .46f, .2f, .022f), (.6f, .32f, .2f, .022f)];
        // Seven points make six bands, so the bound is one less than the length of way, and
        // neighbouring stripes share a point and meet without a gap.
        for (int i = 0; i < 6; i++)
            s.Band(i % 2 == 0 ? Sun : Cream, 5.5f, way[i], way[i + 1]);
        s.Ball(.66f, .11f, .5f, .12f, .11f, .12f, Sun);
        s.Rod(Sun, (.6f, .34f, .16f, .008f), (.64f, .16f, .24f, .008f), (.66f, .2f, .46f, .008f));
        s.Gloss = .3f;
        s.Rod(Coral, (.56f, .05f, .56f, .01f), (.74f, .28f, .42f, .01f));
        s.Rod(Coral, (.76f, .05f, .56f, .01f), (.6f, .28f, .44f, .01f));
    }
}
