namespace Lunvik.House.Furniture;

/// <summary>A piece of furniture. It stands on y = 0, its front towards who looks, its middle at x = 0; what hangs has its lower edge at y = 0 and the wall behind it.</summary>
static class Piece
{
    public static SceneObject Of(Action<Solid> build) => new("Furniture") { new MeshRenderer { Model = Model.Of(build) } };

    public static SceneObject WithCat(this SceneObject piece, Action<Solid> cat)
    {
        var asleep = Of(cat).Named("Cat");
        return piece.With(asleep).With(_ => new CatsPlace { Cat = asleep });
    }
}
