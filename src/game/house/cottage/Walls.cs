/*
 * Draws the two tall walls that meet in the corner at x = 0 and z = 0, with wallpaper, panelling,
 * pictures and windows. Each method goes from the wall's body outwards, laying thin shapes a
 * little in front of one another. Casts, Gloss, Glow and At stay on the Solid until they are set
 * again, so a moved line takes on other settings. Windows.Window draws for both walls and changes
 * Gloss and Glow as well.
 */
using System.Numerics;

namespace Lunvik.House.Cottage;

/// <summary>The two outer walls that are seen from inside.</summary>
static class Walls
{
    const float Room = Plan.Room, WallHeight = Plan.WallHeight;

    /// <summary>The wall at x = 0. It gets no sun: a little light of its own keeps it from turning grey.</summary>
    public static void LeftWall(Solid s)
    {
        // The wallpaper starts at .9 and is 2.55 - .98 = 1.57 high, so it ends at 2.47, level with
        // the plain sheet of the locked room.
        const float h = WallHeight - .98f;
        s.Casts = Casts.SkyShadow;
        s.Gloss = .05f;
        s.Glow = .2f;
        s.Box(-.11f, WallHeight / 2, Room - .1f, .2f, WallHeight, 2 * Room + .2f, .03f, 0xFFF6EA);
        s.Glow = 0;
        s.Box(-.11f, WallHeight + .02f, Room - .1f, .28f, .07f, 2 * Room + .28f, .03f, 0xB79CF2);
        s.Gloss = 0;
        s.Glow = .22f;
        s.Sheet(new(.002f, .9f, Room), new(0, 0, -Room), new(0, h, 0), "room/wallpaper-sprig", Room / .8f, h / .8f);
        s.Sheet(new(.002f, 0, 2 * Room), new(0, 0, -Room), new(0, WallHeight - .08f, 0), null, 1, 1, 0xF0E2FF);
        s.Gloss = .08f;
        s.Glow = .2f;
        s.Box(.02f, .09f, Room / 2, .05f, .18f, Room, .015f, 0xFFFDF6);
        s.Box(.02f, .9f, Room / 2, .06f, .07f, Room, .02f, 0xFFFDF6);
        s.Glow = .24f;
        // Panels .54 wide every .74 leave gaps of .2. The last one is centred at 4.1 and ends at
        // 4.37, inside the living room.
        for (float t = .4f; t < Room - .2f; t += .74f)
            s.Box(.012f, .53f, t, .02f, .54f, .54f, .01f, 0xFFFAF0);
        s.Glow = 0;
        s.Casts = Casts.Shadow;
        Windows.Window(s, 2.05f);
        // Window leaves Gloss at .4 and Glow at 0, so the gloss is set anew for the boarded frame.
        s.Gloss = .1f;
        s.Box(.05f, 1.6f, Room + 2.5f, .1f, 1.2f, 1.3f, .03f, 0xFFFDF6);
        s.Box(.07f, 1.6f, Room + 2.5f, .09f, 1.04f, 1.14f, .01f, 0xA58FD8);
        foreach (float k in (float[])[-.32f, .3f])
        {
            // The left matrix works first: each plank tilts about its own middle, by -.16 or .15
            // radians, and only then moves to the wall. The balls below are placed in the plank's
            // coordinates and tilt along with it.
            s.At = Matrix4x4.CreateRotationX(k * .5f) * Matrix4x4.CreateTranslation(.14f, 1.6f + k, Room + 2.5f);
            s.Box(0, 0, 0, .06f, .22f, 1.56f, .02f, 0xE2A566);
            foreach (int e in (int[])[-1, 1])
                s.Ball(.03f, 0, e * .68f, .015f, .03f, .03f, 0x7A4A6A);
        }
        // Back to plan coordinates; the patches below would otherwise tilt and shift with the last
        // plank.
        s.Place(0, 0, 0);
        s.Gloss = 0;
        s.Glow = .42f;
        foreach (var (z, w) in new[] { (Room + .55f, .5f), (Room + 1.25f, .4f) })
            s.Box(.004f, 1.7f, z, .004f, .6f, w, .001f, 0xFFFAFF);
    }

    /// <summary>The wall at z = 0.</summary>
    public static void RightWall(Solid s)
    {
        const float h = WallHeight - .98f;
        s.Casts = Casts.SkyShadow;
        s.Gloss = .05f;
        s.Box(Room - .1f, WallHeight / 2, -.11f, 2 * Room + .2f, WallHeight, .2f, .03f, 0xFFF6EA);
        s.Box(Room - .1f, WallHeight + .02f, -.11f, 2 * Room + .28f, .07f, .28f, .03f, 0xB79CF2);
        s.Gloss = 0;
        s.Sheet(new(0, .9f, .002f), new(Room, 0, 0), new(0, h, 0), "room/wallpaper-sprig", Room / .8f, h / .8f);
        s.Sheet(new(Room, .9f, .002f), new(Room, 0, 0), new(0, h, 0), "room/wallpaper-blossom", Room / .8f, h / .8f);
        s.Gloss = .08f;
        s.Box(Room, .09f, .02f, 2 * Room, .18f, .05f, .015f, 0xFFFDF6);
        s.Box(Room, .9f, .02f, 2 * Room, .07f, .06f, .02f, 0xFFFDF6);
        for (float t = .4f; t < 2 * Room - .2f; t += .74f)
            s.Box(t, .53f, .012f, .54f, .54f, .02f, .01f, 0xFFFAF0);
        s.Casts = Casts.Shadow;
        s.Gloss = .4f;
        foreach (var (x, y, w, k, c) in new[] { (1.95f, 1.7f, .5f, .62f, 0xFFC23Au), (2.65f, 1.82f, .62f, .46f, 0xFF8F8Au), (3.32f, 1.68f, .46f, .58f, 0x5CC8C4u) })
        {
            s.Box(x, y, .04f, w, k, .06f, .02f, 0xE2A566);
            s.Box(x, y, .066f, w - .1f, k - .1f, .03f, .005f, 0xFFF8EC);
            s.Ball(x, y - .03f, .08f, .11f, .11f, .015f, c);
            s.Ball(x + .02f, y + .09f, .08f, .03f, .06f, .012f, 0x5FBE4E);
        }
        // Window is made for the wall at x = 0. This quarter turn sends its x to +z, into the
        // room, and its z to -x. The translation alone puts it at x = 7, hence the 0 for z. At
        // stays turned afterwards, so shapes in plan coordinates belong above this line.
        s.At = Matrix4x4.CreateRotationY(-MathF.PI / 2) * Matrix4x4.CreateTranslation(Room + 2.5f, 0, 0);
        Windows.Window(s, 0);
    }
}
