using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Living;

static class GardenDaybed
{
    [Template("Furniture/Sofa/SunnyWood")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s)
    {
        Classics.Daybed(s, Cream, Teal, Sun);
        s.Turned(.5f, .57f, .26f, 8, 0, -6, () => s.Hat());
    }
}
