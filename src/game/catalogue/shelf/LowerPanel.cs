namespace Lunvik.Catalogue;

/// <summary>A panel along the lower edge: as wide as the window lets it, and in a high window larger, as popups are.</summary>
sealed class LowerPanel : Component
{
    const float Beside = 20, ReferenceHeight = 1080, Largest = 1.6f;

    public required float Widest { get; init; }

    /// <summary>So much hangs out of it on the left.</summary>
    public float Outside { get; init; }

    protected override void OnEnabled() => Fit();
    protected override void OnLateUpdate() => Fit();

    void Fit()
    {
        if (Object.Parent?.Rect.Size is not { } room) return;
        float size = Math.Clamp(room.Y / ReferenceHeight, 1, Largest), width = MathF.Min(Widest, room.X / size - 2 * Beside - Outside);
        var (rect, aside) = (Object.Rect, Outside / 2 * size);
        if ((Object.LocalScale.X, rect.Width, rect.AnchoredPosition.X) == (size, width, aside)) return;
        (Object.LocalScale, rect.Width, rect.AnchoredPosition) = (new(size), width, rect.AnchoredPosition with { X = aside });
    }
}
