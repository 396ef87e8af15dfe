namespace Match3Base;

/// <summary>What flies and flashes on the board.</summary>
static class Bursts
{
    /// <summary>Bits of what breaks, a few leaves, and a soft ring.</summary>
    [Template("Effects/Burst")]
    static SceneObject Burst() => new("Burst")
    {
        new VisualFxController(), new CustomParticleFxController(),
        new Particles
        {
            Sprites = [Sprite.At("effects/ripple")], Burst = 1, Duration = .01f, PlaysWhenEnabled = false, SortingLayer = BoardOrder.Overlay,
            Life = .3f, Size = .7f, EndSize = 2.2f, Speed = 0, FadesFrom = .3f,
        },
        new SceneObject("Bits")
        {
            new PieceParticlesFx(),
            new Particles
            {
                Burst = 6, Duration = .01f, PlaysWhenEnabled = false, SortingLayer = BoardOrder.Overlay, Order = 1,
                Life = (.35f, .55f), Size = (.14f, .3f), EndSize = .5f, Speed = (2, 4.5f), Gravity = 11, Spin = (-400, 400), Turn = (0, 360), Source = new(.3f, .3f),
            },
        },
    };
}
