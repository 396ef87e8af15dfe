/*
 * Models a heart-shaped cat picture for the wall. Template hands Build to Piece.Of, and Build adds
 * the layers from back to front, so a layer shows only if its z lies before the one it covers.
 * Gloss is state on the Solid and has to be set ahead of the shapes that need it.
 */
using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class TheCatsPortrait
{
    [Template("Furniture/Wall/RoseDream")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>The cat's portrait hangs from a ribbon.</summary>
    static void Build(Solid s)
    {
        s.Gloss = .03f;
        foreach (int k in (int[])[-1, 1])
            s.Rod(Rose, (k * .22f, .62f, .03f, .014f), (0, .86f, .03f, .014f));
        s.Bow(0, .88f, .05f, .34f, Rose, Sun);
        s.Gloss = .3f;
        s.Plate(0, .4f, .04f, .08f, Petal, Heart(.4f));
        s.Gloss = .05f;
        s.Plate(0, .41f, .07f, .04f, Cream, Heart(.315f));
        // The outline at .375 runs between the frame's .4 and the cream heart's .315. An even 18
        // points keeps Rose and Cream alternating where the ring closes.
        foreach (var (i, p) in Heart(.375f, points: 18).Index()) s.Bead(p.X, .4f + p.Y, .09f, .028f, .028f, .022f, i % 2 == 0 ? Rose : Cream);
        const uint fur = 0xFFB062;
        s.Bead(0, .32f, .1f, .12f, .07f, .03f, fur);
        s.Bead(0, .43f, .115f, .12f, .1f, .05f, fur);
        foreach (int k in (int[])[-1, 1])
        {
            s.Rod(fur, (k * .07f, .48f, .11f, .038f), (k * .1f, .565f, .11f, .008f));
            s.Rod(0x5A2A20, (k * .062f, .435f, .163f, .008f), (k * .045f, .428f, .166f, .008f), (k * .028f, .435f, .166f, .008f));
        }
        // Muzzle and nose need z .152 and .17 to stand out from the face, which is centred at
        // .115.
        s.Bead(0, .4f, .152f, .045f, .03f, .018f, Cream);
        s.Bead(0, .415f, .17f, .013f, .009f, .007f, Rose);
        foreach (int i in new[] { -1, 0, 1 })
            s.Rod(0xEA8838, (i * .03f, .5f, .15f, .008f), (i * .025f, .47f, .16f, .006f));
        s.Bow(.0f, .325f, .14f, .12f, Rose, Sun);
    }
}
