namespace Match3Base;

static class MoveEffects
{
    /// <summary>A move that wasn't needed, on its way to become a power.</summary>
    [Template("Effects/Bonus")]
    static SceneObject Bonus() => new("Bonus")
    {
        new SpriteRenderer { Sprite = Sprite.At("effects/flash"), Size = new(1.1f), Order = 1 },
        new Trail { Life = .35f, Width = .45f, Tint = "#ffd032", Light = .7f },
        new EnableTrailRenderer(),
    };
}
