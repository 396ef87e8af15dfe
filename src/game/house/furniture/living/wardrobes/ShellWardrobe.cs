using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Living;

static class ShellWardrobe
{
    [Template("Furniture/Wardrobe/SeaShell")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s)
    {
        Classics.Wardrobe(s);
        // the scarf wanted to come along
        s.Gloss = .02f;
        s.Band(0xFF8FB4, 7, (.02f, .7f, .32f, .008f), (.02f, .56f, .36f, .013f), (.02f, .36f, .35f, .014f), (.02f, .2f, .38f, .014f));
        foreach (float y in (float[])[.2f, .27f])
            s.Box(.02f, y, .378f, .19f, .03f, .035f, .01f, Cream);
    }
}
