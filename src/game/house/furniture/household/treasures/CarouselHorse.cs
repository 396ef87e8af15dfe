/*
 * Models a carousel horse on a gold pole between a round base and a striped canopy. Build draws
 * base and pole in the piece's frame, the horse in an s.In callback lifted by .86, then the canopy
 * in the outer frame again. In the horse's frame x points to the head and z across the body, so k
 * = -1 and 1 stand for its two sides. The canopy shares the coat colour and changes with it.
 */
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class CarouselHorse
{
    [Template("Furniture/Treasure/RoyalRest")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>It came from a merry-go-round and still leaps.</summary>
    static void Build(Solid s)
    {
        s.Gloss = .35f;
        s.Turn(0, 0, 0, Coral, (.52f, 0), (.54f, .03f), (.5f, .12f));
        s.Gloss = .5f;
        s.Turn(0, .11f, 0, Gold, (.5f, 0), (.52f, .02f), (.5f, .05f), (0, .05f));
        for (int i = 0; i < 10; i++)
        {
            var (si, co) = MathF.SinCos(i * MathF.Tau / 10);
            s.Bead(co * .53f, .065f, si * .53f, .03f, .03f, .03f, Gold);
        }
        s.Rod(Gold, (0, .14f, 0, .03f), (0, 1.84f, 0, .03f));
        for (int i = 0; i < 7; i++)
            s.Bead(0, .24f + i * .24f, 0, .046f, .024f, .046f, Gold);
        const uint coat = 0xFFF8EC;
        s.In(0, .86f, 0, () =>
        {
            s.Gloss = .35f;
            s.Rod(coat, (-.3f, .0f, 0, .17f), (-.08f, -.02f, 0, .165f), (.2f, .02f, 0, .175f));
            s.Rod(coat, (.24f, .06f, 0, .15f), (.4f, .26f, 0, .11f), (.46f, .44f, 0, .095f));
            s.Rod(coat, (.46f, .46f, 0, .1f), (.6f, .38f, 0, .075f), (.7f, .31f, 0, .062f));
            s.Bead(.74f, .3f, 0, .045f, .05f, .055f, Blush);
            foreach (int k in (int[])[-1, 1])
            {
                s.Gloss = .35f;
                // The two sides differ so that the horse leaps: on one the leg folds back from x
                // .52 to .44, on the other it reaches from .44 to .56.
                s.Rod(coat, (.28f, -.06f, k * .09f, .08f), (k > 0 ? .52f : .44f, -.18f, k * .1f, .055f), (k > 0 ? .44f : .56f, -.36f, k * .1f, .045f));
                s.Rod(coat, (-.34f, -.04f, k * .09f, .1f), (-.42f, -.24f, k * .1f, .058f), (k > 0 ? -.6f : -.54f, -.42f, k * .1f, .045f));
                s.Gloss = .5f;
                // The hooves repeat the k > 0 choice of the legs; when a leg's last point moves,
                // its hoof has to follow.
                s.Bead(k > 0 ? .42f : .58f, -.41f, k * .1f, .058f, .045f, .055f, Gold);
                s.Bead(k > 0 ? -.64f : -.58f, -.46f, k * .1f, .058f, .045f, .055f, Gold);
                s.Rod(coat, (.44f, .54f, k * .05f, .035f), (.43f, .64f, k * .065f, .008f));
                s.Bead(.545f, .46f, k * .079f, .018f, .024f, .009f, Plum);
                s.Bead(.62f, .36f, k * .07f, .012f, .01f, .006f, Plum);
            }
            s.Gloss = .4f;
            // i % 2 * 2 - 1 gives -1 and 1 in turn, so the locks fall to either side of the neck.
            for (int i = 0; i < 6; i++)
                s.Rod(Gold, (.38f - i * .045f, .54f - i * .085f, 0, .065f), (.2f - i * .032f, .44f - i * .09f, .035f * (i % 2 * 2 - 1), .02f));
            foreach (int k in new[] { -1, 0, 1 })
                s.Rod(Gold, (-.45f, .06f, 0, .045f), (-.62f, .12f + k * .03f, k * .04f, .055f), (-.7f, -.06f, k * .06f, .05f), (-.8f, -.2f + k * .03f, k * .05f, .014f));
            s.Gloss = .1f;
            // Turn builds around the upright axis; roll 90 lays this sleeve along the body, whose
            // radius there is about .17.
            s.In(-.04f, -.02f, 0, () => s.Turn(0, 0, 0, Coral, (.172f, -.17f), (.182f, -.16f), (.182f, .14f), (.172f, .15f)), roll: 90);
            s.Bead(-.04f, .17f, 0, .17f, .055f, .12f, Ruby);
            s.Rod(Ruby, (-.19f, .2f, -.07f, .035f), (-.2f, .23f, 0, .035f), (-.19f, .2f, .07f, .035f));
            s.Gloss = .5f;
            foreach (int i in (int[])[-1, 1])
                s.In(-.04f + i * .155f, -.02f, 0, () => s.Hoop(0, .18f, .18f, .017f, Gold), roll: 90);
            s.In(.52f, .41f, 0, () => s.Hoop(0, .105f, .1f, .015f, Ruby), roll: -128 + 90);
            // The reins swing out to z .14 to clear the neck, whose radius there is about .125.
            foreach (int k in (int[])[-1, 1])
                s.Rod(Ruby, (.62f, .36f, k * .075f, .01f), (.34f, .24f, k * .14f, .01f), (.06f, .2f, k * .08f, .01f));
            for (int i = 0; i < 5; i++)
                s.Bead(.3f + i * .035f, -.06f + i * .055f, .15f - i * .008f, .028f, .028f, .02f, i % 2 == 0 ? Gold : Ruby);
            s.In(.44f, .55f, 0, () => s.Crown(0, 0, 0, .07f, .077f, 5, Gold, Ruby), roll: -12);
        });
        s.Gloss = .1f;
        for (int i = 0; i < 8; i++)
        {
            var (si, co) = MathF.SinCos((i + .5f) * MathF.Tau / 8);
            uint c = i % 2 == 0 ? Coral : coat;
            // The stripes thicken from .05 to .139 as they spread apart, and the bead at the end
            // takes the other colour.
            s.Rod(c, (co * .05f, 2.02f, si * .05f, .05f), (co * .38f, 1.81f, si * .38f, .139f));
            s.Bead(co * .45f, 1.7f, si * .45f, .098f, .098f, .098f, i % 2 == 0 ? coat : Coral);
        }
        s.Crown(0, 2.02f, 0, .1f, .11f, 5, Gold, Ruby);
    }
}
