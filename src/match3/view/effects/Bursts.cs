namespace Match3Base;

/// <summary>Bits of what breaks, and a soft ring. Fruit loses two leaves besides.</summary>
static class Bursts
{
    [Template("Effects/Burst")]
    static SceneObject Burst() => new("Burst")
    {
        new VisualFxController(), new CustomParticleFxController(),
        new Particles
        {
            Sprites = [Sprite.At("effects/ripple")], Burst = 1, Duration = .01f, PlaysWhenEnabled = false, SortingLayer = BoardOrder.Overlay,
            Life = .3f, Size = .7f, EndSize = 2.2f, Speed = 0, FadesFrom = .3f,
        },
        new SceneObject("Bits") { new PieceParticlesFx(), Bits(6, .18f, .36f) },
    };

    [Template("Effects/FruitBurst")]
    static SceneObject FruitBurst()
    {
        var leaves = Bits(2, .24f, .32f);
        leaves.Sprites = [Sprite.At("particles/leaf")];
        leaves.PlaysWhenEnabled = true;
        var burst = Burst();
        burst.Add(new SceneObject("Leaves") { leaves });
        return burst;
    }

    static Particles Bits(int count, float smallest, float largest) => new()
    {
        Burst = count, Duration = .01f, PlaysWhenEnabled = false, SortingLayer = BoardOrder.Overlay, Order = 1,
        Life = (.35f, .55f), Size = (smallest, largest), EndSize = .5f, Speed = (2, 4.5f), Gravity = 11, Spin = (-400, 400), Turn = (0, 360), Source = new(.3f, .3f),
    };
}
