namespace Match3Base;

/// <summary>What lies over what on the board.</summary>
static class BoardOrder
{
    public const int Backdrop = -100, Ground = 0, Edge = 10, Special = 20;

    // In the layer of the pieces.
    public const int Treasure = 0, Surface = 10, Shadow = 20, Entering = 25, Piece = 30, Cover = 40, Awning = 50, Selection = 60;

    public const string Pieces = "Match3Pieces", Overlay = "Match3Overlay";

    public static SceneObject Placed(this SceneObject o, float x, float y, float z = 0)
    {
        o.LocalPosition = new(x, y, z);
        return o;
    }
}
