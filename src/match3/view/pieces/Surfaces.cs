namespace Match3Base;

/// <summary>What lies on the ground and grows together with its neighbours.</summary>
static class Surfaces
{
    [Templates]
    static IEnumerable<Template> All() => [Surface("meadow", "leaf", "grass"), Surface("lawn", "leaf", "grass"), Surface("blanket", "thread", ""), Surface("cloth", "thread", ""), new("Tiles/Soil", Soil)];

    static Template Surface(string name, string fragment, string sound) => new("Pieces/" + name, () =>
    {
        var quarters = Quarters(BoardOrder.Surface);
        return new(name)
        {
            quarters, PieceMotions.Flat.Make(), new VisualPieceBehaviour(),
            new PieceFX
            {
                TiledPiece = true, TiledType = TiledType.EightNeighbours,
                PieceFragmentTexture = Sprite.At("particles/" + fragment), DestroySFXTrigger = sound == "" ? "" : "sfx_ingame_destroy_" + sound,
                TiledPiecesSwitcher = Switcher(quarters, name),
            },
        };
    });

    static SceneObject Soil()
    {
        var quarters = Quarters(BoardOrder.Treasure - 1);
        return new("Soil") { quarters, Switcher(quarters, "soil") };
    }

    static SceneObject Quarters(int order)
    {
        var quarters = new SceneObject("Body");
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-.25f, .25f), (.25f, .25f), (.25f, -.25f), (-.25f, -.25f)])
            quarters.Add(new SceneObject("Quarter") { new SpriteRenderer { Size = new(.5f), Order = order, SortingLayer = BoardOrder.Pieces } }.Placed(x, y));
        return quarters;
    }

    static TiledPiecesSwitcher Switcher(SceneObject quarters, string name) => new() { tiledMembers = quarters.AllInChildren<SpriteRenderer>(), tiledSprites = Parts(name) };

    /// <summary>Three by three of a framed patch, then its inner corners, as the sheet holds them.</summary>
    static Sprite[] Parts(string name) => [.. Enumerable.Range(0, 13).Select(i => i < 9 ? Part(name, i % 3, i / 3) : Part(name, 3 + (i - 9) % 2, (i - 9) / 2))];

    static Sprite Part(string name, int column, int row) => Sprite.At($"tiles/{name}@{column * 64} {row * 64} 64 64");
}
