namespace Match3Base;

/// <summary>What is seen beside the pieces while they change places.</summary>
static class MoveEffects
{
    /// <summary>Hangs behind the piece that the player moves, drawn for a move to the right.</summary>
    [Template("Effects/Swap")]
    static SceneObject Swap() => new("Swap")
    {
        new Trail { Life = .16f, Width = .5f, Tint = new(1, 1, 1, .55f), SortingLayer = BoardOrder.Pieces, Order = BoardOrder.Shadow + 1 },
        new EnableTrailRenderer(),
    };

    /// <summary>Between two pieces that won't change places.</summary>
    [Template("Effects/WrongSwap")]
    static SceneObject WrongSwap() => new("WrongSwap")
    {
        new Particles
        {
            Sprites = [Sprite.At("effects/puff")], Burst = 3, Duration = .01f, Life = (.2f, .3f), Size = (.2f, .3f), EndSize = 1.6f, Speed = (.6f, 1.4f), Turn = (0, 360),
            SortingLayer = BoardOrder.Overlay,
        },
        new CustomParticleFxController(),
    };

    [Template("Effects/RainbowBolt")]
    static SceneObject RainbowBolt() => new("RainbowBolt")
    {
        new SpriteRenderer { Sprite = Sprite.At("effects/flash"), Size = new(.7f), Light = .5f, SortingLayer = BoardOrder.Overlay, Order = 6 },
        new Trail { Life = .22f, Width = .3f, Tint = "#c79bff", Light = .8f, SortingLayer = BoardOrder.Overlay, Order = 5 },
        new EnableTrailRenderer(),
    };

    [Template("Effects/Bonus")]
    static SceneObject Bonus() => new("Bonus")
    {
        new SpriteRenderer { Sprite = Sprite.At("effects/flash"), Size = new(1.1f), Order = 1 },
        new Trail { Life = .35f, Width = .45f, Tint = "#ffd032", Light = .7f },
        new EnableTrailRenderer(),
    };
}
