namespace Match3Base;

static class Placeholder
{
    /// <summary>An empty cell: nothing is seen of it, but it can be touched.</summary>
    [Template("Pieces/Empty")]
    static SceneObject Build() => new("Empty") { new VisualPieceBehaviour() };
}
