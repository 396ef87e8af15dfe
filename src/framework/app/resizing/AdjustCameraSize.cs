using System.Numerics;

namespace ZKQuorl;

/// <summary>Gives the main camera a size that follows how much wider the screen is than the reference.</summary>
public sealed class AdjustCameraSize : Component
{
    public required Vector2 referenceAspect { get; init; }
    public required float referenceSize { get; init; }
    public required float scaleFactor { get; init; }

    protected override void OnCreated()
    {
        if (Camera.Main is { } camera)
            camera.HalfHeight = referenceSize + scaleFactor * (camera.Aspect - referenceAspect.X / referenceAspect.Y);
    }
}
