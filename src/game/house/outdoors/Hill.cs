/*
 * Assembles the home screen's landscape from a dome, a striped lawn with a winding way, a garden,
 * the cottage and a camera. Seen turns places given as right and away into ground coordinates, and
 * Height tells how deep the dome's surface lies there. Trees, fence and flowers are set down with
 * these two, so a change to either moves them together.
 */
using System.Numerics;

namespace Lunvik.House.Outdoors;

/// <summary>The hill of the home screen: the cottage, its fenced garden, and trees behind it. Places are given as seen: to the right, and away.</summary>
static class Hill
{
    const float Turn = 30;

    /// <summary>
    /// Eighteen places, with t from 0 to about 1.55. The square term carries the way off to the
    /// left while the sine makes it wind.
    /// </summary>
    static readonly Ribbon way = new([.. Enumerable.Range(0, 18).Select(i => i / 11f).Select(t => new Vector2(-.62f - 3 * t * t - MathF.Sin(t * 6) * .5f, 1.6f + t * 11))]);

    [Template("Landscapes/Hill")]
    static SceneObject Template() => new("Hill")
    {
        Setting("Dome", static s => s.Ball(0, -5.02f, 0, 26.4f, 5, 26.4f, 0x6DB84C), .6f),
        Setting("Ground", Ground, .12f),
        Setting("Garden", Garden, .1f),
        Engine.Template.At("Houses/Outside/RoseCottage")!.Copy().Named("Cottage"),
        Eye(),
    };

    static SceneObject Eye()
    {
        var eye = new SceneObject("Eye") { new Camera() };
        (eye.LocalPosition, eye.LocalAngles) = (new(-3.75f, 1.55f, 1.65f), new(14, -30, 0));
        return eye;
    }

    static SceneObject Setting(string name, Action<Solid> build, float texel) => new(name) { new MeshRenderer { Model = Model.Of(build, texel, .006f), IsSetting = true } };

    /// <summary>
    /// The upper half of a flattened ball, 5 high and about 26.5 in radius, with its top at 0. Ten
    /// units out it gives about -.37; beyond the rim Max holds it at -5 instead of taking the root
    /// of a negative number.
    /// </summary>
    static float Height(Vector2 at) => 5 * (MathF.Sqrt(MathF.Max(0, 1 - at.LengthSquared() / 700)) - 1);

    /// <summary>
    /// With the turn of 30 degrees, one step away is (-.5, -.87) and one step to the right is (.87,
    /// -.5).
    /// </summary>
    static Vector2 Seen(float right, float away)
    {
        var (sin, cos) = MathF.SinCos(Turn * MathF.PI / 180);
        return new(right * cos - away * sin, -right * sin - away * cos);
    }

    static void Ground(Solid s)
    {
        (s.Casts, s.Gloss) = (Casts.Nothing, 0);
        // Height depends only on the distance from the middle, so it can be asked with unturned
        // places though the lawn is turned.
        s.Place(0, 0, 0, Turn);
        for (int row = -18; row < 18; row++)
            for (int i = -26; i < 26; i++)
            {
                if (i * i + row * row >= 640) continue;
                float here = Height(new(i, row)), right = Height(new(i + 1, row)), back = Height(new(i, row - 1));
                // The sheets are 1.02 long on a grid of 1, so neighbours overlap and no gap shows
                // between them.
                s.Sheet(new(i, here, row), new(1.02f, right - here, 0), new(0, back - here, -1.02f), null, 1, 1, (row & 1) == 0 ? 0x76BE55u : 0x69B24Bu);
            }
        // The way is already in ground coordinates, so the turn has to be undone before it is
        // laid.
        s.Place(0, 0, 0);
        way.Lay(s, 2.1f, .02f, 0xD8B67C, Height);
        way.Lay(s, 1.84f, .04f, 0xF0D8A8, Height);
    }

    static void Garden(Solid s)
    {
        // Trees, bushes and flowers share this generator. One more tree in the list changes the
        // look of what is drawn after it.
        var r = new Generator(8);
        s.Gloss = 0;
        foreach (var (right, away, size) in new[] { (-3.4f, 3.2f, 1.25f), (3.9f, 2.4f, 1.5f), (-12.2f, 2.4f, 1.5f), (6.3f, .6f, 1.3f), (1.6f, 6.4f, 1.4f), (-6, 9, 1.2f), (-9, 8, 1.3f), (-13.5f, 7, 1.4f), (5.6f, 8, 1.3f), (-2.4f, 10, 1.2f), (-11.4f, 11, 1.2f) })
        {
            var at = Seen(right, away);
            Plants.Tree(s, r, at.X, Height(at) - .05f, at.Y, size, right > 0 ? 0x62BE50u : 0x55B250u);
        }
        foreach (var (right, away, size) in new[] { (-5.2f, 1.3f, .8f), (-8.4f, 1.2f, .9f), (-11.6f, 1, .9f), (4.9f, 1.2f, .9f), (-10, -3.2f, 1), (-6.9f, -4.4f, .9f), (-12.4f, -5.4f, 1.1f) })
            Bush(Seen(right, away), size);
        // Unlike the lists above, these are plain ground coordinates close around the cottage, not
        // places as seen.
        foreach (var (x, z, size) in new[] { (.7f, 1.9f, .62f), (1.5f, 1.95f, .7f), (2.2f, 1.2f, .7f), (2.25f, .2f, .62f), (2.2f, -.8f, .7f), (-1.9f, 1.8f, .6f) })
            Bush(new(x, z), size);
        Fence(s);
        Flowers(s, r);

        void Bush(Vector2 at, float size) => Plants.Bush(s, r, at.X, Height(at) + .05f, at.Y, size,
            r.Value < .5f ? 0x4FB04Au : 0x62BE50u, r.Range(0, 3) switch { 0 => 0xFFFFFF, 1 => 0xFF8FB4, _ => 0xFFD25A });
    }

    /// <summary>Along the back of the garden, behind the cottage none.</summary>
    static void Fence(Solid s)
    {
        for (float right = -15; right < 7.8f; right += .52f)
        {
            if (MathF.Abs(right) < 2.6f) continue;
            var at = Seen(right, 1.9f);
            s.Place(at.X, Height(at), at.Y, Turn);
            s.Box(0, .45f, 0, .26f, .9f, .08f, .04f, 0xFFFAF0);
            s.Ball(0, .9f, 0, .13f, .14f, .05f, 0xFFFAF0);
            // The rail reaches from -.02 to .54, just past the next post at .52, so the fence has
            // no breaks.
            s.Box(.26f, .62f, -.05f, .56f, .1f, .06f, .02f, 0xF2E6F4);
            s.Box(.26f, .3f, -.05f, .56f, .1f, .06f, .02f, 0xF2E6F4);
        }
        s.Place(0, 0, 0);
    }

    static void Flowers(Solid s, Generator r)
    {
        for (int i = 0; i < 260; i++)
        {
            var at = Seen(r.Range(-15f, 7f), r.Range(-8f, 1f));
            // Leaves out a square around the cottage and a strip along the way, so fewer than 260
            // flowers may come up.
            if (MathF.Max(MathF.Abs(at.X), MathF.Abs(at.Y)) < 2.2f || way.DistanceTo(at) < 1.3f) continue;
            s.Ball(at.X, Height(at) + .04f, at.Y, .06f, .05f, .06f, (i % 3) switch { 0 => 0xFFFFFF, 1 => 0xFFD25A, _ => 0xFF9ABC });
        }
    }
}
