namespace Match3Base;

/// <summary>The garden celebrates while the coins of a won level are counted.</summary>
static class BonusLight
{
    [Template("Effects/BonusRays")]
    static SceneObject Rays() => Kit.Rays("#fff6c8b0", 2800).Hold(Anchor.Middle).With(_ => new CanvasGroup())
        .With(_ => new ClipPlayer(new Clip("rise").Value<CanvasGroup, float>("", static (g, a) => g.Alpha = a, (0, 0), (.6f, 1))) { First = "rise" });

    /// <summary>Hangs before the camera, over its upper edge.</summary>
    [Template("Effects/Petals")]
    static SceneObject Petals() => new SceneObject("Petals")
    {
        new SceneObject("Above")
        {
            new Particles
            {
                Sprites = [Sprite.At("particles/petal"), Sprite.At("particles/leaf")], Rate = 14, Loops = true, Life = 5, Size = (.22f, .4f), Source = new(20, .5f),
                Speed = (.8f, 1.6f), Direction = (-110, -70), Gravity = .4f, Spin = (-120, 120), Turn = (0, 360), SortingLayer = BoardOrder.Overlay,
            },
        }.Placed(0, 6),
    };
}
