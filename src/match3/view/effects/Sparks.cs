using System.Numerics;

namespace Match3Base;

/// <summary>Small things that fly over the board.</summary>
static class Sparks
{
    /// <summary>The wind of a piece that changes places; it points to the right.</summary>
    [Template("Effects/Swap")]
    static SceneObject Swap() => new("Swap")
    {
        new SpriteRenderer { Sprite = Sprite.At("effects/ripple"), Size = new(1.25f), SortingLayer = BoardOrder.Pieces, Order = BoardOrder.Shadow + 1 },
        new ClipPlayer(new Clip("swap").Value<SpriteRenderer, float>("", static (r, a) => r.Alpha = a, (0, .7f), (.16f, 0))) { First = "swap" },
    };

    /// <summary>Between two pieces that may not change places.</summary>
    [Template("Effects/WrongSwap")]
    static SceneObject WrongSwap() => new("WrongSwap")
    {
        new CustomParticleFxController(),
        new Particles
        {
            Sprites = [Sprite.At("effects/puff")], Burst = 3, Duration = .01f, PlaysWhenEnabled = false, SortingLayer = BoardOrder.Overlay,
            Life = (.2f, .3f), Size = (.2f, .34f), EndSize = 1.6f, Speed = (.4f, 1), Source = new(.2f, .2f), FadesFrom = .2f,
        },
    };

    /// <summary>What the rainbow throws at each piece it takes.</summary>
    [Template("Effects/RainbowBolt")]
    static SceneObject RainbowBolt() => new("RainbowBolt")
    {
        Picture("effects/flash", .7f, 12, 1),
        new Trail { Life = .22f, Width = .3f, Tint = "#ffe9a0", SortingLayer = BoardOrder.Overlay, Order = 11 }, new EnableTrailRenderer(),
    };

    /// <summary>Flies to the goals; whoever sends it says what it shows. It comes out of the burst, small at first.</summary>
    [Template("Effects/GoalSign")]
    static SceneObject GoalSign() => new("GoalSign")
    {
        Picture("goals/treasure", .9f, 30),
        new ClipPlayer(new Clip("appear").Ease(Ease.OutQuad).Value<SpriteRenderer, Vector2>("", static (r, s) => r.Size = s, (0, new(.35f)), (.11f, new(.9f)))) { First = "appear" },
    };

    [Template("Effects/Coin")]
    static SceneObject Coin() => new("Coin")
    {
        Picture("icons/coin", .8f, 31),
        new Trail { Life = .2f, Width = .22f, Tint = "#ffd032", SortingLayer = BoardOrder.Overlay, Order = 29 }, new EnableTrailRenderer(),
    };

    static SpriteRenderer Picture(string drawing, float size, int order, float light = 0) =>
        new() { Sprite = Sprite.At(drawing), Size = new(size), Light = light, SortingLayer = BoardOrder.Overlay, Order = order };
}
