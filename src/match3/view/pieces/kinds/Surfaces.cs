using System.Numerics;

namespace Match3Base;

/// <summary>What lies on the ground and grows together with its neighbours.</summary>
static class Surfaces
{
    [Templates]
    static IEnumerable<Template> All() =>
    [
        Surface("meadow", new("leaf", 5), "grass", grass), Surface("lawn", new("leaf", 5), "grass", grass),
        Surface("blanket", new("thread", 3), "", wool), Surface("cloth", new("thread", 3), "", wool),
        new("Tiles/Soil", Soil),
    ];

    /// <summary>Its blades fly up; what was under it is there at once.</summary>
    static readonly PieceMotions grass = PieceMotions.Flat.With(PieceClips.Gone().Value<float>("Body", Fade, (0, 1), (.12f, 0)));

    /// <summary>Flips up at its lower edge and rolls up.</summary>
    static readonly PieceMotions wool = PieceMotions.Flat.With(PieceClips.Gone(bursts: .1f).Ease(Ease.InQuad)
        .Scale("Body", (0, Vector3.One), (.2f, new(1, .14f, 1)), (.26f, new(0, .14f, 1))).Move("Body", (0, default), (.2f, new(0, .43f, 0))));

    static void Fade(SceneObject quarters, float alpha)
    {
        for (int i = 0; i < quarters.Children.Count; i++) quarters.Children[i].Get<SpriteRenderer>()!.Alpha = alpha;
    }

    static Template Surface(string name, Bits bits, string sound, PieceMotions motions) => new("Pieces/" + name, () =>
    {
        var quarters = Quarters(BoardOrder.Surface);
        return new(name)
        {
            quarters, new RestPose([quarters, .. quarters.Children]), motions.Make(), new VisualPieceBehaviour(),
            new PieceFX
            {
                TiledPiece = true, TiledType = TiledType.EightNeighbours,
                PieceFragmentTexture = Sprite.At("particles/" + bits.Drawing), PieceFragments = bits.Count, DestroySFXTrigger = sound == "" ? "" : "sfx_ingame_destroy_" + sound,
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
