namespace Lunvik.House;

/// <summary>Broom and paint bucket, each with what it raises or spills.</summary>
static class Tools
{
    public const float WorkSeconds = 4 * Stroke;
    const float Stroke = .35f, Come = .35f, Size = 1.9f, Lean = 16;

    [Template("Rooms/Broom")]
    static SceneObject Broom() => Tool("house/broom", new(.22f, .72f), new Particles
    {
        Sprites = [Sprite.Draw("ball of dust", """
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 64 64"><circle cx="33" cy="35" r="28" fill="#705090" opacity=".3"/><circle cx="31" cy="31" r="28" fill="#f4ecfa"/><circle cx="24" cy="22" r="11" fill="#fff" opacity=".7"/></svg>
            """)],
        Rate = 26, Duration = WorkSeconds, PlaysWhenEnabled = false, Source = new(.7f, .25f), Life = (.35f, .7f), Size = (.25f, .62f), EndSize = 1.2f, Speed = (.3f, 1.1f), Direction = (200, 340), FadesFrom = .5f,
    });

    [Template("Rooms/PaintBucket")]
    static SceneObject Bucket() => Tool("house/bucket", new(.5f, .8f), new Particles
    {
        Sprites = [Sprite.At("particles/drop")], Rate = 24, Duration = WorkSeconds, PlaysWhenEnabled = false, Source = new(.6f, .1f), Life = (.4f, .8f), Size = (.12f, .3f), EndSize = .7f, Speed = (.2f, .8f), Direction = (250, 290), Gravity = 5,
    });

    /// <param name="touches">The point of the drawing that does the work.</param>
    static SceneObject Tool(string drawing, System.Numerics.Vector2 touches, Particles spilled)
    {
        var sparks = new Particles
        {
            Sprites = [Sprite.At("particles/glint")], Rate = 14, Duration = WorkSeconds, PlaysWhenEnabled = false, Source = new(1.6f, .5f), Delay = Stroke / 2,
            Life = (.4f, .9f), Size = (.18f, .5f), EndSize = .3f, Speed = (0, .2f), Turn = (0, 90),
        };
        var clip = new Clip("Work").Scale("Tool", (0, .9f), (Come, 1))
            // The camera sets out first; meanwhile it's painted as large as it will be seen.
            .Value<SpriteRenderer, float>("Tool", static (s, alpha) => s.Alpha = alpha, (Come / 2, 0), (Come, 1), (Come + WorkSeconds, 1), (Come + WorkSeconds + Come / 2, 0))
            .Turn("Tool", (Come, 0f), (Come + Stroke, Lean), (Come + 2 * Stroke, -Lean), (Come + 3 * Stroke, Lean), (Come + 4 * Stroke, 0))
            .Call(Come, nameof(EventBasedAnimation.AnimationStarted)).Call(Come + WorkSeconds + Come / 2, nameof(EventBasedAnimation.AnimationEnded));
        return new("Work")
        {
            new SceneObject("Sparks") { sparks }, new SceneObject("Spilled") { spilled },
            new SceneObject("Tool") { new SpriteRenderer { Sprite = Sprite.At(drawing), Size = new(Size), Pivot = touches, Order = 1 } },
            new EventBasedAnimation(), new ClipPlayer(clip) { First = "Work" },
        };
    }
}
