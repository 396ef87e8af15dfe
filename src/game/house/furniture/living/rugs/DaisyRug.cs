namespace Lunvik.House.Furniture.Living;

static class DaisyRug
{
    [Template("Furniture/Rug/SunnyWood")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s)
    {
        s.Gloss = 0;
        s.Lathe(0, 0, 0, 0xFFF1D6, (1.2f, .005f), (1.2f, .025f), (1.17f, .035f), (0, .035f));
        s.Disc(0, .037f, 0, 1.18f, "room/rug-daisy");
    }
}
