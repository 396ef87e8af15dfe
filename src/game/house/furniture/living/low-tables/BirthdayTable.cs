/*
 * Builds a low table under two cloths with bows, carrying a cake on a stand with one slice
 * missing.
 */
using System.Numerics;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Living;

static class BirthdayTable
{
    [Template("Furniture/LowTable/RoseDream")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s)
    {
        s.Gloss = .03f;
        s.Drape(0, 0, 0, 1.1f, .45f, 1.1f, Petal);
        s.Drape(0, .2f, 0, 1.15f, .265f, 1.15f, Pearl);
        // The extra 45 degrees puts the bows at the corners of the square cloths instead of the
        // sides.
        for (int i = 0; i < 4; i++)
            s.Turned(0, 0, 0, 0, i * 90 + 45, 0, () => s.Bow(0, .34f, .73f, .26f, Rose));
        s.Gloss = .3f;
        s.Lathe(0, .46f, 0, Pearl, (.14f, 0), (.03f, .03f), (.03f, .1f), (.3f, .13f), (.3f, .15f), (0, .15f));
        // one slice is gone already
        s.Gloss = .1f;
        // Thirty rim points cover about 5.15 radians, leaving a gap of some 65 degrees. The
        // appended default is the point (0, 0), which takes the outline through the centre and
        // cuts the slice.
        var edge = Enumerable.Range(0, 30).Select(i =>
        {
            var (si, c) = MathF.SinCos(.25f - (i + 1) / 31f * 5.5f);
            return new Vector2(c, si) * .23f;
        }).Append(default).ToArray();
        // Tipping the frame by -90 lays the boards flat, so their z becomes height above the
        // plate.
        s.Turned(0, .61f, 0, -90, 0, 0, () =>
        {
            s.Board(0, 0, .05f, .1f, .01f, 0xFFE2A0, edge);
            s.Board(0, 0, .11f, .03f, .012f, Rose, edge);
            s.Board(0, 0, .17f, .09f, .01f, 0xFFE2A0, edge);
            s.Board(0, 0, .23f, .05f, .02f, Blush, edge);
        });
        for (int i = 0; i < 7; i++)
        {
            var (si, c) = MathF.SinCos(i * .78f + 1.1f);
            s.Ball(c * .17f, .88f, si * .17f, .035f, .035f, .035f, Cap);
        }
    }
}
