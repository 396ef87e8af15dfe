using System.Numerics;

namespace Match3Base;

/// <summary>What lies on the ground and grows together with its neighbours.</summary>
static class Surfaces
{
    [Templates]
    static IEnumerable<Template> All() => [Surface("meadow", "leaf", "grass"), Surface("lawn", "leaf", "grass"), Surface("blanket", "thread", ""), Surface("cloth", "thread", "")];

    static Template Surface(string name, string fragment, string sound) => new("Pieces/" + name, () =>
    {
        var quarters = new SceneObject("Body");
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-.25f, .25f), (.25f, .25f), (.25f, -.25f), (-.25f, -.25f)])
            quarters.Add(new SceneObject("Quarter") { new SpriteRenderer { Size = new(.5f), Order = BoardOrder.Surface, SortingLayer = BoardOrder.Pieces } }.Placed(x, y));
        return new(name)
        {
            quarters, PieceMotions.Make(), new VisualPieceBehaviour(),
            new PieceFX
            {
                TiledPiece = true, TiledType = TiledType.EightNeighbours, AnimateOnCreate = false,
                PieceFragmentTexture = Sprite.At("particles/" + fragment), DestroySFXTrigger = sound == "" ? "" : "sfx_ingame_destroy_" + sound,
                TiledPiecesSwitcher = new() { tiledMembers = quarters.AllInChildren<SpriteRenderer>(), tiledSprites = Quarters(name) },
            },
        };
    });

    /// <summary>Three by three of a framed patch, then its inner corners, as the sheet holds them.</summary>
    static Sprite[] Quarters(string name) => [.. Enumerable.Range(0, 13).Select(i => i < 9 ? Part(name, i % 3, i / 3) : Part(name, 3 + (i - 9) % 2, (i - 9) / 2))];

    static Sprite Part(string name, int column, int row) => Sprite.At($"tiles/{name}@{column * 64} {row * 64} 64 64");
}
