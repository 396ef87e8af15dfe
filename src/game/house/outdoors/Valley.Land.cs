/*
 * Fills a map piece with lawn, way, brook, trees and the ring of light. Places are mostly given as
 * points of the piece's picture and brought to the ground by OnGround, where x - z runs across the
 * picture and x + z down it. What touches the left or right edge must look the same on both, or
 * the seam between two pieces shows.
 */
using System.Numerics;

namespace Lunvik.House.Outdoors;

static partial class Valley
{
    /// <summary>On the seams, where two pieces show half of each.</summary>
    static readonly (float X, float Y, float Size)[] shared = [(0, 228, .6f), (0, 446, .85f), (0, 1000, 1)];

    /// <summary>
    /// The index is the scenery number: 0 to 2 go round among the houses, 3 is the orchard and 4
    /// the brook.
    /// </summary>
    static readonly (float X, float Y, float Size)[][] trees =
    [
        [(95, 240, .5f), (330, 236, .55f), (110, 1075, .9f), (330, 1050, .75f)],
        [(180, 238, .5f), (375, 232, .6f), (96, 335, .65f), (300, 1085, 1)],
        [(90, 236, .55f), (290, 238, .5f), (150, 1060, .8f)],
        [(120, 234, .55f), (340, 238, .6f), (150, 420, 1), (330, 380, .85f), (280, 610, 1), (110, 660, .9f), (350, 690, .75f), (240, 950, 1), (350, 1060, .9f)],
        [(90, 240, .55f), (385, 236, .5f), (110, 900, .75f), (350, 1040, .9f)],
    ];

    static void Lawn(Solid s)
    {
        const float Side = 6.5f;
        // Beyond it lie the hills.
        float edge = OnGround(Width / 2, Horizon).X * 2;
        for (int i = -12; i < 12; i++)
        {
            var row = new SolidPoint[2, 2];
            for (int far = 0; far < 2; far++)
            {
                // Cuts the stripe off at the line x + z = edge, about -8.26. Where it would lie
                // wholly beyond, left equals right and the stripe has no width.
                float z = i - far, right = z + Side, left = MathF.Min(right, MathF.Max(z - Side, edge - z));
                (row[0, far], row[1, far]) = (Grass(left, z), Grass(right, z));
            }
            s.Add(row);

            SolidPoint Grass(float x, float z) => new(new(x, 0, z), Vector3.UnitY, Solid.Rgb(i % 2 == 0 ? 0x7CC25Cu : 0x72B854u));
        }
        Plants.Flowers(s, 420, .03f, -11, -11, 22, (x, z) => MathF.Abs(x - z) < 7.8f && x + z > edge + .4f);
    }

    static void Way(Solid s)
    {
        // It comes and goes level, wherever it leads in between.
        var way = new Ribbon([.. new[] { (-60, 0), (0, 0), (60, 0), (240, 26), (420, 0), (480, 0), (540, 0) }.Select(p => OnGround(p.Item1, WayAt + p.Item2))]);
        // The ribbon starts and ends 60 units outside the picture, so its ends don't show and
        // neighbouring pieces meet at the same height.
        way.Lay(s, 1.04f, .02f, 0xE2C48A);
        way.Lay(s, .84f, .026f, 0xFFF0C8);
    }

    static void Ring(Solid s, Vector2 at)
    {
        // The lower disc is .14 wider than the one above it, and that rim is what shows as the
        // ring.
        s.Lathe(at.X, .008f, at.Y, 0xF8EE8C, (2.5f, 0), (0, .002f));
        s.Lathe(at.X, .013f, at.Y, 0xB4E86C, (2.36f, 0), (0, .002f));
    }

    static void Brook(Solid s)
    {
        var brook = new Ribbon([.. new[] { (236, 216), (270, 300), (200, 430), (276, 590), (240, 770), (196, 900), (262, 1020), (230, 1160) }.Select(p => OnGround(p.Item1, p.Item2))]);
        // Bank, water and bright middle lie .004 apart so that they don't fight for the same
        // height, and stay below the way at .02.
        brook.Lay(s, 1.72f, .004f, 0xF2E6B8);
        brook.Lay(s, 1.4f, .008f, 0x4FB8E8);
        brook.Lay(s, .84f, .012f, 0x7FD4F4);
        // The land casts no shadow, but the bridge should, so this is switched on only after the
        // water is laid.
        s.Casts = Casts.Shadow;
        Bridge(s);
    }

    static void Bridge(Solid s)
    {
        // The way dips by 26 in the middle of the picture, and the bridge has to sit right there.
        var middle = OnGround(Width / 2, WayAt + 26);
        s.Place(middle.X, .02f, middle.Y, 45);
        s.Gloss = .14f;
        // The planks form an arch: .16 high in the middle and -.04 at the ends, where i is 5 or
        // -5.
        for (int i = -5; i <= 5; i++) s.Box(i * .24f, .16f - .008f * i * i, 0, .22f, .08f, 1.2f, .03f, i % 2 == 0 ? 0xE2A566u : 0xD8985Au);
        foreach (float side in (ReadOnlySpan<float>)[-.6f, .6f])
        {
            for (int i = -1; i <= 1; i++) s.Box(i * 1.1f, .32f, side, .11f, .6f, .11f, .04f, 0xFFF3DE);
            s.Box(0, .56f, side, 2.4f, .09f, .09f, .04f, 0xFFF3DE);
        }
        s.Place(0, 0, 0);
    }

    static void Trees(Solid s, int scenery)
    {
        s.Gloss = 0;
        foreach (var (x, y, size) in trees[scenery]) Tree(s, x, y, size, (int)(x + y));
        for (int i = 0; i <= 12; i++)
        {
            var hedge = OnGround(i * Width / 12, Horizon + 6);
            // Bush 12 gets the seed and colour of bush 0, so the halves on the two edges fit
            // together.
            Plants.Bush(s, new(i % 12), hedge.X, .1f, hedge.Y, .8f, i % 2 == 0 ? 0x4FB04Au : 0x62BE50u, 0xFF8FB4);
        }
        foreach (var (x, y, size) in shared)
        {
            // Drawn on both edges with the same kind, taken from y alone; with x in it the two
            // halves would differ in colour.
            Tree(s, x, y, size, (int)y);
            Tree(s, x + Width, y, size, (int)y);
        }
    }

    static void Tree(Solid s, float x, float y, float size, int kind)
    {
        var at = OnGround(x, y);
        uint leaf = (kind % 3) switch { 0 => 0x62BE50, 1 => 0x55B250, _ => 0x74C855 };
        // A new generator with the same seed gives trees one shape, and only size and colours
        // vary. The shared trees on the seams rely on this.
        Plants.Tree(s, new(3), at.X, 0, at.Y, size, leaf, (kind % 4) switch { 0 => 0xFF5A5F, 1 => 0xFFD032, _ => 0xFF9A3A });
    }
}
