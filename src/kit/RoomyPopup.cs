using System.Numerics;

namespace Engine;

/// <summary>Where the window is higher than the reference, what lies over it is larger, as far as its width allows.</summary>
sealed class RoomyPopup : Component
{
    const float ReferenceHeight = 1080, Above = 260, Beside = 230, Largest = 1.6f;

    Rect? panel;

    /// <summary>What has no panel needs so much.</summary>
    public float Width { get; init; }

    protected override void OnEnabled() => Fit();
    protected override void OnLateUpdate() => Fit();

    void Fit()
    {
        if (Object.Parent?.Rect is not { } around) return;
        var room = around.Size;
        float size = MathF.Max(1, Width > 0 ? MathF.Min(room.Y / ReferenceHeight, room.X / Width) : SizeOfPanel(room));
        if (Object.Rect.Size == room / size) return;
        // It still covers the window: all of it is larger, so there is less of it.
        Object.Hold(Anchor.Middle).Sized(room.X / size, room.Y / size);
        Object.LocalScale = new(size);
    }

    float SizeOfPanel(Vector2 room)
    {
        panel ??= Object.Below("Panel").Rect;
        return MathF.Min(Largest, MathF.Min(room.Y / MathF.Max(ReferenceHeight, panel.Height + Above), room.X / (panel.Width + Beside)));
    }
}
