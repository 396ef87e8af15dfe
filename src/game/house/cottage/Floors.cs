/*
 * Draws the L-shaped foundation and, above it, the three room floors with the low walls between
 * them. Cottage makes a model of each of the two public methods. Both set Casts and Gloss on the
 * Solid ahead of the shapes meant to have them, so the order of lines matters.
 */
namespace Lunvik.House.Cottage;

static class Floors
{
    const float Room = Plan.Room;

    /// <summary>What the house stands on.</summary>
    public static void Ground(Solid s)
    {
        s.Casts = Casts.SkyShadow;
        s.Gloss = .05f;
        // The two boxes overlap from z = 4.45 to 4.55 and so make one L. Their top is at -.16 +
        // .15 = -.01, just under the floor sheets at .004.
        s.Box(Room - .1f, -.16f, Room / 2 - .1f, 2 * Room + .3f, .3f, Room + .3f, .05f, 0xFFF0DC);
        s.Box(Room / 2 - .1f, -.16f, Room * 1.5f, Room + .3f, .3f, Room + .1f, .05f, 0xFFF0DC);
    }

    /// <summary>Floors, and low walls between the rooms, each with a way through.</summary>
    public static void Rooms(Solid s)
    {
        s.Casts = Casts.Nothing;
        void Floor(float x, float z, string pattern, uint tint) => s.Sheet(new(x, .004f, z + Room), new(Room, 0, 0), new(0, 0, -Room), pattern, Room / 2, Room / 2, tint);
        s.Gloss = .1f;
        Floor(0, 0, "room/floor-oak", 0xFFFFFF);
        Floor(Room, 0, "room/floor-oak", 0xFFF0E6);
        s.Gloss = 0;
        Floor(0, Room, "room/floor-oak", 0xC9BCE4);
        s.Gloss = .08f;
        s.Casts = Casts.Shadow;
        void Low(float a, float b, bool alongZ)
        {
            float m = (a + b) / 2, l = b - a;
            if (alongZ)
            {
                s.Box(Room, .16f, m, .16f, .32f, l, .03f, 0xFFF6EA);
                s.Box(Room, .34f, m, .24f, .07f, l + .06f, .03f, 0xB79CF2);
            }
            else
            {
                s.Box(m, .16f, Room, l, .32f, .16f, .03f, 0xFFF6EA);
                s.Box(m, .34f, Room, l + .06f, .07f, .24f, .03f, 0xB79CF2);
            }
        }
        // The wall at x = Room leaves a passage from z = 1.5 to 2.9; the one at z = Room runs
        // unbroken.
        Low(.02f, 1.5f, true);
        Low(2.9f, Room, true);
        Low(.02f, Room, false);
    }
}
