/*
 * Models a shell bathtub with an upright fan as its backrest: Template passes Build to Piece.Of,
 * and Build layers water, foam and pearls by height inside the tub.
 */
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class ScallopBath
{
    [Template("Furniture/Bathtub/SeaShell")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>Half a shell to lie in, half a shell to lean on, and pearls of foam.</summary>
    static void Build(Solid s)
    {
        s.Gloss = .3f;
        s.Fan(0, .3f, -.34f, 1.02f, 11, 160, Lilac, Mauve);
        s.Tub(.04f, 1.7f, 1.02f, .54f, 0, 0, Lilac, Pearl, .09f, 20);
        s.Gloss = .5f;
        s.Legs(.5f, .26f, .12f, .07f, Sun);
        s.Water(.46f, 1.4f, .76f);
        s.Foam(.47f, 1f, .56f, 16);
        s.Gloss = .7f;
        // Centred at .52, a little above the foam at .47, so the pearls look half sunk.
        foreach (var (x, z, r) in new[] { (.5f, .12f, .09f), (-.3f, .26f, .07f), (.22f, .28f, .055f) })
            s.Bead(x, .52f, z, r, r, r, 0xFFE9F2);
        // Turned 60 degrees because the tap stands near the tub's end, not square to its back.
        s.In(-.66f, .56f, -.16f, () => s.Tap(0, 0, 0, 1.3f, Sun), turn: 60);
        s.Gloss = .2f;
        s.In(.62f, .6f, .34f, () => s.Star(0, 0, 0, .1f, Coral), tilt: -50, roll: 10);
    }
}
