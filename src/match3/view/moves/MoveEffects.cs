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

    /// <summary>A move that wasn't needed, on its way to become a power.</summary>
    [Template("Effects/Bonus")]
    static SceneObject Bonus() => new("Bonus")
    {
        new SpriteRenderer { Sprite = Sprite.At("effects/flash"), Size = new(1.1f), Order = 1 },
        new Trail { Life = .35f, Width = .45f, Tint = "#ffd032", Light = .7f },
        new EnableTrailRenderer(),
    };
}
