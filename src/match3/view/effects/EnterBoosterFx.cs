namespace Match3Base;

/// <summary>A booster chosen before the level drops onto the board.</summary>
public sealed class EnterBoosterFx : Component, IBasicFX
{
    Action? onFxBegin, onFxComplete;

    public float initialY { get; init; } = 7;
    public float DurationSeconds { get; init; } = .33f;
    public float DurationVariationSeconds { get; init; } = .01f;
    public Ease Easing { get; init; } = Ease.InQuad;
    public required SkeletalClip SkelvoEffect { get; init; }

    public void OnFxBegin(Action callback) => onFxBegin = callback;
    public void OnFxComplete(Action callback) => onFxComplete = callback;

    // At once: before it starts it would be seen on the board for a frame.
    protected override void OnCreated() => SkelvoEffect.Object.Position = Object.Position with { Y = initialY };

    protected override void OnStarted()
    {
        var (falling, way) = (SkelvoEffect.Object, MathF.Abs(Object.Position.Y - initialY));
        float seconds = way * (DurationSeconds + Random.Looks.Range(0f, 1f) * DurationVariationSeconds) / initialY;
        onFxBegin?.Invoke();
        SkelvoEffect.Play("enter", loops: false);
        ZKApp.Audio.PlaySound("sfx_ingame_boosters_arrive_animation_start");
        falling.MoveYTo(Object.Position.Y, seconds).Ease(Easing).OnComplete(Land).Play();
    }

    void Land()
    {
        if (SkelvoEffect.Play("land", loops: false) is { } landing) landing.Completed += Object.Destroy;
        else Object.Destroy();
        if (onFxComplete is null) return;
        ZKApp.Audio.PlaySound("sfx_ingame_boosters_arrive_animation_finish");
        onFxComplete();
    }

    [Template("Effects/EnterBooster")]
    static SceneObject Build()
    {
        var arrival = new SkeletalClip(
            new Clip("enter").Turn("Star", (0, 0f), (.33f, -360f)),
            new Clip("land").Scale("Star", (0, 1), (.1f, 1.9f), (.28f, 0)));
        return new("EnterBooster")
        {
            new SceneObject("Falling") { arrival, new SceneObject("Star") { new SpriteRenderer { Sprite = Sprite.At("effects/flash"), Size = new(1.4f), SortingLayer = BoardOrder.Overlay } } },
            new EnterBoosterFx { SkelvoEffect = arrival },
        };
    }
}
