using System.Numerics;

namespace ZKQuorl;

/// <param name="resolution">The height of the screens it was drawn for, in pixels.</param>
public sealed record ImageByResolution(int resolution, Sprite image, float aspectRatio, float scaleFactor = 1);

/// <summary>Shows the picture that was drawn for the nearest screen, as high as the camera sees.</summary>
public sealed class ChangeSpriteByResolution : Component
{
    const float NearEnough = 2000;

    public required List<ImageByResolution> images { get; init; }
    public required Camera sceneCamera { get; init; }
    public float epsilon { get; init; } = 1.2e-7f;
    public float lastAspectRatio { get; private set; }

    protected override void OnStarted() => AdjustByAspectRatio();

    public void AdjustByAspectRatio()
    {
        lastAspectRatio = (float)Screen.Width / Screen.Height;
        if (Object.Get<SpriteRenderer>() is not { } renderer) return;
        float best = NearEnough;
        foreach (var image in images)
            if (CloseEnough(lastAspectRatio, image.aspectRatio) && Math.Abs(image.resolution - Screen.Height) < best)
            {
                renderer.Sprite = image.image;
                best = Math.Abs(image.resolution - Screen.Height);
            }
        if (renderer.Sprite is null) return;
        Object.LocalScale = Vector3.One;
        Object.LocalScale = new(new Vector2(2 * 2 * sceneCamera.HalfHeight / renderer.Bounds.Size.Y), 0);
    }

    /// <summary>Signed on purpose: a picture may be wider than the screen, never narrower.</summary>
    public bool CloseEnough(float a, float b) => a - b < epsilon;
}
