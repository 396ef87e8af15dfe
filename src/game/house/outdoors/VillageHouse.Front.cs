/*
 * Models the front wall, with its door, steps and windows, as shapes added to the shared solid s.
 * Build places Front against the house, and Window also serves the side wall and the tower, so
 * positions count from a wall at z = 0. Gloss holds for all shapes after it until it's set again,
 * so the order of lines matters.
 */
namespace Lunvik.House.Outdoors;

partial class VillageHouse
{
    /// <summary>Door, steps, a window beside it and a round one above, in the wall at z = 0.</summary>
    void Front()
    {
        Window(.72f, 1.35f, .62f, .72f);
        s.Gloss = .14f;
        s.Box(-.62f, .9f, .02f, .98f, 1.5f, .1f, .05f, Trim);
        s.Ball(-.62f, 1.62f, .02f, .49f, .44f, .06f, Trim);
        s.Box(-.62f, .88f, .07f, .76f, 1.46f, .1f, .04f, Door);
        s.Ball(-.62f, 1.6f, .07f, .38f, .34f, .06f, Door);
        Shining(() => s.Ball(-.62f, 1.55f, .12f, .17f, .17f, .03f, Pane));
        s.Gloss = .5f;
        s.Ball(-.36f, .9f, .14f, .05f, .05f, .05f, Brass);
        s.Gloss = .05f;
        s.Box(-.62f, .1f, .42f, 1.2f, .2f, .7f, .05f, Stone);
        s.Box(-.62f, .05f, .78f, 1.2f, .1f, .5f, .04f, Stone);
        s.Gloss = .1f;
        s.Ball(0, 2.72f, .01f, .36f, .36f, .06f, Trim);
        Shining(() => s.Ball(0, 2.72f, .05f, .27f, .27f, .05f, Pane));
        s.Box(0, 2.72f, .1f, .05f, .54f, .03f, .01f, Trim);
        s.Box(0, 2.72f, .1f, .54f, .05f, .03f, .01f, Trim);
    }

    /// <summary>With shutters, and flowers in a box below it.</summary>
    void Window(float x, float y, float width, float height)
    {
        s.Gloss = .1f;
        s.Box(x, y, .03f, width + .16f, height + .16f, .1f, .04f, Trim);
        Shining(() => s.Box(x, y, .07f, width, height, .05f, .01f, Pane));
        s.Box(x, y, .1f, .05f, height, .04f, .01f, Trim);
        s.Box(x, y, .1f, width, .05f, .04f, .01f, Trim);
        // The shutters clear the frame: at width .62 their middles lie .52 from x and their inner
        // edges .41, while the frame ends at .39.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) s.Box(x + side * (width / 2 + .21f), y, .05f, .22f, height + .12f, .07f, .03f, Door);
        float sill = y - height / 2 - .16f;
        s.Box(x, sill, .16f, width + .3f, .16f, .24f, .04f, 0xE2A566);
        for (int i = 0; i < 6; i++)
        {
            // Six plants share the width evenly: at width .62 they run from x - .36 to x + .36 in
            // steps of .144.
            float along = x - width / 2 - .05f + i * (width + .1f) / 5;
            s.Ball(along, sill + .12f, .17f, .1f, .09f, .1f, 0x62BE50);
            s.Ball(along, sill + .19f, .21f, .055f, .055f, .055f, i % 2 == 0 ? 0xFF8FB4u : 0xFFFFFFu);
        }
    }

    void Shining(Action build)
    {
        // Glow is set only round the build, so what follows a pane doesn't shine.
        s.Glow = Lit ? .5f : 0;
        build();
        s.Glow = 0;
    }
}
