using System.Numerics;

namespace Match3Base;

/// <summary>What lies on the ground and grows together with its neighbours.</summary>
static class Surfaces
{
    const string Former = "Former";

    [Templates]
    static IEnumerable<Template> All() =>
    [
        Surface("meadow", new("leaf", 5), "grass", Fades), Surface("lawn", new("leaf", 5), "grass", Fades, former: "meadow"),
        Surface("blanket", new("thread", 3), "", RollsUp), Surface("cloth", new("thread", 3), "", RollsUp, former: "blanket"),
        new("Tiles/Soil", Soil),
    ];

    static Clip Fades(Clip clip, string part) => clip.Value<float>(part, static (quarters, alpha) =>
    {
        for (int i = 0; i < quarters.Children.Count; i++) quarters.Children[i].Get<SpriteRenderer>()!.Alpha = alpha;
    }, (0, 1), (.12f, 0));

    /// <summary>From its lower edge.</summary>
    static Clip RollsUp(Clip clip, string part) => clip.Ease(Ease.InQuad)
        .Scale(part, (0, Vector3.One), (.2f, new(1, .14f, 1)), (.26f, new(0, .14f, 1))).Move(part, (0, default), (.2f, new(0, .43f, 0)));

    /// <param name="leaves">How it goes, and before it what lay on it.</param>
    static Template Surface(string name, Bits bits, string sound, Func<Clip, string, Clip> leaves, string? former = null)
    {
        var motions = PieceMotions.Flat.With(leaves(PieceClips.Gone(), "Body"));
        if (former is not null) motions = motions.With(leaves(PieceClips.Hit().Show(Former, (0, true), (.26f, false)), Former));
        return new("Pieces/" + name, () =>
        {
            var quarters = Quarters(BoardOrder.Surface);
            var surface = new SceneObject(name)
            {
                quarters, motions.Make(), new VisualPieceBehaviour(),
                new PieceFX
                {
                    TiledPiece = true, TiledType = TiledType.EightNeighbours,
                    PieceFragmentTexture = Sprite.At("particles/" + bits.Drawing), PieceFragments = bits.Count, DestroySFXTrigger = sound == "" ? "" : "sfx_ingame_destroy_" + sound,
                    TiledPiecesSwitcher = Switcher(quarters, name),
                },
            };
            SceneObject[] moving = [quarters, .. quarters.Children];
            if (former is not null) moving = [.. moving, .. Cover(surface, former)];
            return surface.With(_ => new RestPose(moving));
        });
    }

    /// <summary>A cell of what lay on it until now, hidden.</summary>
    static SceneObject[] Cover(SceneObject surface, string former)
    {
        var cover = Quarters(BoardOrder.Surface + 1);
        cover.Name = Former;
        cover.Active = false;
        foreach (var quarter in cover.Children) quarter.Get<SpriteRenderer>()!.Sprite = Part(former, 1, 1);
        surface.Add(cover);
        return [cover, .. cover.Children];
    }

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
