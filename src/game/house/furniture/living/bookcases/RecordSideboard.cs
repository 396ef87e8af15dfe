/*
 * Builds a low sideboard on four legs with a door, two drawers and some books, and puts a record
 * player and a potted plant on top.
 */
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Living;

static class RecordSideboard
{
    [Template("Furniture/Bookcase/SunnyWood")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s)
    {
        s.Gloss = .14f;
        // The legs reach .2 while the cabinet starts at .18, so they end inside it.
        foreach (float x in (float[])[-.62f, .62f])
            foreach (float z in (float[])[-.13f, .13f])
                s.Lathe(x, 0, z, Oak, (.025f, 0), (.045f, .2f));
        s.Box(0, .5f, 0, 1.5f, .64f, .4f, .05f, Oak);
        s.Box(0, .5f, .19f, 1.4f, .54f, .04f, .01f, 0xC98A50);
        s.Box(-.46f, .5f, .21f, .44f, .5f, .04f, .015f, Teal);
        s.Box(.46f, .62f, .21f, .44f, .24f, .04f, .015f, Sun);
        s.Box(.46f, .37f, .21f, .44f, .24f, .04f, .015f, Sun);
        s.Books(-.2f, .22f, .26f, .12f, .42f, 3);
        // Each knob repeats the height of its door or drawer front, so move them together.
        foreach (var (x, y) in new[] { (-.3f, .5f), (.46f, .62f), (.46f, .37f) })
            s.Ball(x, y, .245f, .028f, .028f, .02f, Cream);
        s.Box(-.34f, .88f, 0, .5f, .12f, .36f, .03f, Teal);
        s.Gloss = .4f;
        // The record rests just above the player's top, which is at .88 + .06 = .94.
        s.Lathe(-.38f, .945f, 0, 0x4A3A70, (.15f, 0), (.15f, .012f), (0, .013f));
        s.Lathe(-.38f, .96f, 0, Sun, (.05f, 0), (0, .001f));
        s.Rod(Cream, (-.15f, .97f, -.12f, .014f), (-.16f, 1, .02f, .01f), (-.26f, .975f, .06f, .01f));
        s.Gloss = .3f;
        s.Lathe(.42f, .82f, 0, 0xFF9A7A, (0, 0), (.08f, 0), (.12f, .15f), (0, .15f));
        // A step of 137 degrees keeps successive leaves from lining up, while the next angle grows
        // from 54 to 86.
        for (int i = 0; i < 9; i++)
            s.Leaf(.42f, .95f, .02f, i * 137, 54 + i * 4, .32f, .13f, 90, i % 2 == 0 ? Leaf : Fern, Light);
    }
}
