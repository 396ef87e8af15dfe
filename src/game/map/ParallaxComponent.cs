using System.Numerics;

namespace Lunvik.Map;

/// <summary>A layer behind a list that moves with it, the less the farther it is. It must be wider than the window.</summary>
public sealed class ParallaxComponent : Component
{
    Rect rectTransform = null!;
    Vector2 initialPosition;

    public required ScrollView scrollRect { get; init; }
    public required Rect backgroundCanvasRect { get; init; }

    /// <summary>From 0, as near as the list, to 1, which stands still.</summary>
    public float distance { get; init; }

    float MaxDisplacement => (rectTransform.Width - backgroundCanvasRect.Width) * (1 - distance);

    protected override void OnStarted()
    {
        rectTransform = Get<Rect>()!;
        initialPosition = rectTransform.AnchoredPosition;
        scrollRect.Changed += Follow;
    }

    protected override void OnDestroyed() => scrollRect.Changed -= Follow;

    void Follow(Vector2 at)
    {
        float hidden = MathF.Max(scrollRect.Content.Width - scrollRect.Viewport.Width, 0);
        rectTransform.AnchoredPosition = initialPosition - new Vector2(at.X * MathF.Min(MaxDisplacement, hidden), 0);
    }
}
