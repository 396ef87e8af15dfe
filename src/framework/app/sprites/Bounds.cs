/*
 * Answers with the box of a renderer, a sprite or a collider, depending on the subclass.
 * GetBoundBox logs and returns Box, which the subclasses read from their component at each call,
 * so nothing is stored here.
 */
namespace ZKQuorl;

/// <summary>Knows the box that a thing fills in the world.</summary>
public interface IBoundsGenerator
{
    Bounds GetBoundBox();
}

public abstract class BoundsGenerator : Component, IBoundsGenerator
{
    private protected abstract Bounds Box { get; }

    public Bounds GetBoundBox()
    {
        // Box is evaluated twice, for the log and for the result, so an override should be cheap
        // and without side effects.
        ZKDebug.Log(Box);
        return Box;
    }
}

public sealed class BoundsGeneratorFromMeshRenderer : BoundsGenerator
{
    public required Renderer meshRenderer { get; init; }
    private protected override Bounds Box => meshRenderer.Bounds;
}

public sealed class BoundsGeneratorFromSprite : BoundsGenerator
{
    public required SpriteRenderer spriteRenderer { get; init; }
    private protected override Bounds Box => spriteRenderer.Bounds;
}

public sealed class BoundsGeneratorFromBoxCollider : BoundsGenerator
{
    public required BoxCollider boxCollider { get; init; }
    private protected override Bounds Box => boxCollider.Bounds;
}
