/*
 * Builds the bare frame of a house on a slab, from posts and beams up to rafters and ridge, with a
 * few wall boards and a pile of bricks.
 */
namespace Lunvik.House.Outdoors;

/// <summary>A house that is still being built.</summary>
static class TimberFrame
{
    const uint Oak = 0xE2A566, Pale = 0xF0C48C;

    [Template("Houses/Outside/TimberFrame")]
    static SceneObject Template() => Furniture.Piece.Of(Build);

    static void Build(Solid s)
    {
        s.Gloss = .1f;
        s.Box(0, .1f, 0, 3.3f, .24f, 2.9f, .06f, 0xE8DCEB);
        foreach (float z in (ReadOnlySpan<float>)[-1.2f, 1.2f])
        {
            foreach (float x in (ReadOnlySpan<float>)[-1.4f, 0, 1.4f]) s.Box(x, 1.2f, z, .16f, 2, .16f, .04f, Oak);
            s.Box(0, 2.2f, z, 3, .16f, .18f, .04f, Pale);
        }
        foreach (float x in (ReadOnlySpan<float>)[-1.4f, 1.4f]) s.Box(x, 2.2f, 0, .18f, .16f, 2.6f, .04f, Pale);
        // Three pairs of rafters at 45 degrees. The right one runs from about (-.04, 3.73) down to
        // (1.52, 2.17), so a pair crosses at the ridge and rests on the side beams.
        foreach (float z in (ReadOnlySpan<float>)[-1.2f, 0, 1.2f])
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                s.Turned(side * .74f, 2.95f, z, 0, 0, -side * 45, () => s.Box(0, 0, 0, 2.2f, .14f, .14f, .04f, Oak));
        s.Box(0, 3.68f, 0, .16f, .16f, 2.8f, .04f, Pale);
        for (int i = 0; i < 3; i++) s.Box(-.7f, .5f + i * .26f, 1.22f, 1.3f, .22f, .1f, .03f, i % 2 == 0 ? Pale : Oak);
        Bricks(s);
    }

    static void Bricks(Solid s)
    {
        // Rows of three, two and one; the shift of .17 is half a brick's spacing, so bricks lie
        // over the joints.
        for (int row = 0; row < 3; row++)
            for (int i = 0; i < 3 - row; i++)
                s.Box(.7f + i * .34f + row * .17f, .31f + row * .2f, .2f, .32f, .19f, .7f, .04f, (row + i) % 2 == 0 ? 0xFF8F7Au : 0xF0785Au);
    }
}
