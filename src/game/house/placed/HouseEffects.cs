namespace Lunvik.House;

/// <summary>Effects that hang in the air of a house, facing whoever looks.</summary>
static class HouseEffects
{
    /// <summary>Dust round something that has just landed.</summary>
    [Template("FX/PlaceDecorationFX")]
    static SceneObject Dust() => Facing(-.4f, new Particles
    {
        Sprites = [Sprite.At("particles/dust")], Burst = 18, Delay = TweenDecorationAnim.FallSeconds, Duration = .05f, PlaysWhenEnabled = false, StaysInWorld = false, Source = new(2, .3f),
        Life = (.35f, .75f), Size = (.16f, .38f), EndSize = 1.5f, Speed = (.4f, 1.5f), Direction = (-15, 195), FadesFrom = .3f,
    });

    /// <summary>Light and sparks when a padlock springs open.</summary>
    [Template("FX/UnlockRoomFX")]
    static SceneObject Unlocked() => Facing(0,
        new Particles
        {
            Sprites = [Sprite.At("effects/rays")], Burst = 1, Duration = .05f, PlaysWhenEnabled = false, StaysInWorld = false,
            Life = 1.5f, Size = 7, EndSize = 1.15f, Speed = 0, Spin = 24, FadesFrom = .35f,
        },
        new Particles
        {
            Sprites = [Sprite.At("particles/glint")], Burst = 10, Rate = 30, Duration = .7f, PlaysWhenEnabled = false, StaysInWorld = false, Source = new(2.6f, 1.6f),
            Life = (.4f, .9f), Size = (.15f, .5f), EndSize = .3f, Speed = (.3f, 1.8f), Turn = (0, 90), Spin = (-60, 60),
        });

    /// <param name="high">Less than 0 brings them before what stands there.</param>
    static SceneObject Facing(float high, params Particles[] all)
    {
        var front = new SceneObject("Front");
        (front.LocalPosition, front.LocalAngles) = (new(0, high, 0), new(0, 180, 0));
        foreach (var particles in all) front.Add(new SceneObject("Particles") { particles });
        return new("Effect") { new SceneObject("Back") { new BillBoardBehaviour(), front } };
    }
}
