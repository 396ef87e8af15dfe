/*
 * Sets the sprite's drawing order in each update from the height of a reference object plus an
 * offset. Its own object is the reference when none was given by the start.
 */
namespace ZKQuorl;

/// <summary>Lets what stands lower on the screen cover what stands higher.</summary>
public sealed class SortSpriteByYDistance : Component
{
    float yOffset;

    /// <summary>Where it stands, in parts of half its height.</summary>
    public float yOffsetRelative { get; init; }
    public bool updateOffset { get; init; } = true;
    public float distanceMultiplier { get; init; } = 10;
    public SceneObject? positionReference { get; set; }
    public SpriteRenderer? spriteRenderer { get; private set; }

    protected override void OnStarted()
    {
        spriteRenderer = Object.Get<SpriteRenderer>();
        positionReference ??= Object;
        UpdateOffset();
    }

    protected override void OnUpdate()
    {
        if (spriteRenderer is null) return;
        if (updateOffset) UpdateOffset();
        // The minus gives lower things a higher order: with a multiplier of 10, a height of 1.27
        // gives -12 and -0.5 gives 5. The cast drops the fraction.
        spriteRenderer.Order = -(int)(GetCorrectedYPosition() * distanceMultiplier);
    }

    public float GetCorrectedYPosition() => (positionReference ?? Object).Position.Y + yOffset;

    void UpdateOffset() => yOffset = (spriteRenderer?.Bounds.Extents.Y ?? 0) * yOffsetRelative;
}
