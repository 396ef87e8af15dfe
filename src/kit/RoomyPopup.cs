using System.Numerics;

namespace Engine;

/// <summary>Where the window is higher than the reference, a popup is larger, as far as its width allows.</summary>
sealed class RoomyPopup : Component
{
    const float ReferenceHeight = 1080, Above = 260, Beside = 230, Largest = 1.6f;

    Rect? panel;

    protected override void OnEnabled() => Fit();
    protected override void OnLateUpdate() => Fit();

    void Fit()
    {
        if (Object.Parent?.Rect is not { } around) return;
        var room = around.Size;
        panel ??= Object.Below("Panel").Rect;
        float size = Math.Clamp(MathF.Min(room.Y / MathF.Max(ReferenceHeight, panel.Height + Above), room.X / (panel.Width + Beside)), 1, Largest);
        if (Object.Rect.Size == room / size) return;
        // It still covers the window: all of it is larger, so there is less of it.
        Object.Hold(Anchor.Middle).Sized(room.X / size, room.Y / size);
        Object.LocalScale = new(size);
    }
}
