namespace Lunvik.House.Furniture.Living;

static class TulipTable
{
    [Template("Furniture/LowTable/SunnyWood")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s) => Classics.Table(s);
}
