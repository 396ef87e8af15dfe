/*
 * Builds a single burst of sixteen puffs that spread and fade; it doesn't play on being enabled,
 * so whoever creates it has to call Play, as ParticleSystemController.PlayOnce does.
 */
namespace Lunvik.House;

/// <summary>Dust round something heavy that has just landed.</summary>
static class PlaceDecorationFX
{
    [Template("FX/PlaceDecorationFX")]
    static SceneObject Build() => new("Dust")
    {
        new Upright(),
        new SceneObject("Puffs")
        {
            new Particles
            {
                Sprites = [Sprite.At("effects/puff")], Tint = "#efe4ff", Burst = 16, Duration = .1f, PlaysWhenEnabled = false, Source = new(1.4f, .2f),
                Life = (.35f, .7f), Size = (.25f, .5f), EndSize = 1.7f, Speed = (.6f, 1.8f), Direction = (-20, 200), FadesFrom = .2f,
            },
        },
    };
}
