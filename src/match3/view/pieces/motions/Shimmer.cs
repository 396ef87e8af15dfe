namespace Match3Base;

/// <summary>A glint on a power, now and then.</summary>
sealed class Shimmer : Component
{
    const float Every = 4, Lasts = .5f;

    // Not all at once.
    readonly float start = Random.Looks.Range(0f, Every);

    protected override void OnUpdate()
    {
        float part = (float)((IdleBeat.Now + start) % Every) / Lasts;
        float size = part < 1 ? MathF.Sin(part * MathF.PI) : 0;
        if (size == 0 && Object.LocalScale.X == 0) return;
        (Object.LocalScale, Object.LocalAngles) = (new(size), new(0, 0, part * -90));
    }

    public static SceneObject Make() => new SceneObject("Glint")
    {
        new SpriteRenderer { Sprite = Sprite.At("particles/glint"), Size = new(.42f), Light = .5f, SortingLayer = BoardOrder.Pieces, Order = BoardOrder.Piece },
        new Shimmer(),
    }.Placed(-.2f, .22f, -.1f);
}
