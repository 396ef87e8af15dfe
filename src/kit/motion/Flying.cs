using System.Numerics;

namespace Engine;

/// <summary>What was earned flies to where it counts, on a curve and with light behind it.</summary>
public static class Flying
{
    const float Larger = 1.12f, Landed = .75f, Aside = .2f, TrailSeconds = .22f;

    /// <summary>A copy of a picture, as large as said, that leaves a trail. It has no place yet.</summary>
    public static SceneObject Comet(Sprite picture, float size) => new(picture.Name[(picture.Name.LastIndexOf('/') + 1)..])
    {
        new Rect { Size = new(size) },
        new Trail { Life = TrailSeconds, Tint = ((Colour)"#ffe45c").WithAlpha(.5f), Light = .6f },
        new Image { Sprite = picture, KeepsShape = true, TakesTouches = false },
    };

    extension(SceneObject thing)
    {
        /// <summary>From where it is. Not yet playing.</summary>
        public Sequence FlyTo(Vector3 target, float seconds)
        {
            // Widgets are small in the world.
            float size = thing.Rect.Width * thing.Scale.X;
            if (thing.Get<Trail>() is { } trail) (trail.Width, trail.Step) = (size / 2, size / 8);
            var start = thing.Position;
            var way = target - start;
            var middle = (start + target) / 2 + new Vector3(-way.Y, way.X, 0) * Random.Looks.Range(-Aside, Aside);
            return Sequence.Together(
                Sequence.Of(thing.ScaleTo(Larger, seconds / 2), thing.ScaleTo(Landed, seconds / 2)),
                thing.MoveAlong([start, middle, target], seconds).Ease(Ease.InOutQuad));
        }
    }
}
