using System.Numerics;

namespace Match3Base;

/// <summary>Boosters at work on the board. Their blow falls when the pieces begin to break.</summary>
static class BoosterStrikes
{
    const string Destroy = nameof(CustomAnimationFxController.DestroyFx), Sound = nameof(InGameBoosterFxController.PlaySFX);

    [Template("Effects/Mallet")]
    static SceneObject Mallet() => Strike("boosters/mallet", new(.55f, .35f), new Clip("strike")
        .Scale("Tool", (0, 0), (.14f, 1.15f), (.2f, 1), (.5f, 1), (.66f, 0))
        .Ease(Ease.InCubic).Turn("Tool", (0, 10f), (.28f, -35f), (.4f, 62f), (.5f, 40f))
        .Move("Tool", (0, new(.7f, .5f, 0)), (.28f, new(.8f, .75f, 0)), (.4f, new(.45f, .25f, 0)), (.5f, new(.5f, .35f, 0)))
        .Call(.36f, Sound, "sfx_ingame_booster_mallet").Call(.7f, Destroy));

    [Template("Effects/WateringCan")]
    static SceneObject WateringCan()
    {
        var can = Strike("boosters/watering-can", new(.2f, .9f), new Clip("strike")
            .Scale("Tool", (0, 0), (.14f, 1.15f), (.2f, 1), (.75f, 1), (.9f, 0))
            .Turn("Tool", (0, 0f), (.2f, 0f), (.38f, 38f), (.75f, 38f), (.9f, 0f))
            .Call(.15f, Sound, "sfx_ingame_booster_watering_can").Call(1.2f, Destroy));
        can.Add(new SceneObject("Rain")
        {
            new Particles
            {
                Sprites = [Sprite.At("particles/drop")], Tint = "#2f93f5", Rate = 45, Duration = .7f, Life = .3f, Size = (.1f, .18f), Source = new(.5f, .1f),
                Speed = 1, Direction = (-120, -70), Gravity = 12, SortingLayer = BoardOrder.Overlay, Order = 19,
            },
        }.Placed(-.35f, .7f));
        return can;
    }

    static SceneObject Strike(string drawing, Vector2 place, Clip strike) => new(strike.Name)
    {
        new SceneObject("Tool") { new SpriteRenderer { Sprite = Sprite.At(drawing), Size = new(1.35f), SortingLayer = BoardOrder.Overlay, Order = 20 } }.Placed(place.X, place.Y),
        new CustomAnimationFxController(), new InGameBoosterFxController(),
        new ClipPlayer(strike) { First = strike.Name },
    };
}
