using System.Numerics;

namespace Match3Base;

/// <summary>Signs on the board, and what flies there.</summary>
static class MoveEffects
{
    /// <summary>Round everything that a rainbow takes.</summary>
    [Template("Effects/Taken")]
    static SceneObject Taken() => new("Taken")
    {
        new SpriteRenderer { Sprite = Sprite.At("effects/chosen"), Size = new(1.12f), SortingLayer = BoardOrder.Pieces, Order = BoardOrder.Selection },
        new ClipPlayer(new Clip("turn").Ease(Ease.Linear).Turn("", (0, 0f), (.6f, -360f)).Loop()) { First = "turn" },
    };

    /// <summary>Where a piece becomes a power.</summary>
    [Template("Effects/Birth")]
    static SceneObject Birth() => new("Birth")
    {
        new SceneObject("Ring") { new SpriteRenderer { Sprite = Sprite.At("effects/ring"), Size = Vector2.One, SortingLayer = BoardOrder.Overlay, Order = 7 } },
        new SceneObject("Flash") { new SpriteRenderer { Sprite = Sprite.At("effects/flash"), Size = Vector2.One, SortingLayer = BoardOrder.Overlay, Order = 8 } },
        new CustomAnimationFxController(),
        new ClipPlayer(new Clip("shine").Ease(Ease.OutQuad)
            .Scale("Flash", (0, 1.1f), (.05f, 1.5f), (.18f, 0))
            .Scale("Ring", (0, .5f), (.3f, 1.9f)).Value<SpriteRenderer, float>("Ring", static (r, a) => r.Alpha = a, (0, 1), (.12f, .9f), (.3f, 0))
            .Call(.31f, nameof(CustomAnimationFxController.DestroyFx))) { First = "shine" },
    };

    /// <summary>A move that wasn't needed, on its way to become a power.</summary>
    [Template("Effects/Bonus")]
    static SceneObject Bonus() => new("Bonus")
    {
        new SpriteRenderer { Sprite = Sprite.At("effects/flash"), Size = new(1.1f), Order = 1 },
        new Trail { Life = .35f, Width = .45f, Tint = "#ffd032", Light = .7f },
        new EnableTrailRenderer(),
    };
}
