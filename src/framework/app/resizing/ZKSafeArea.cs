using System.Numerics;

namespace ZKQuorl;

/// <summary>Fits its rectangle into the part of the canvas above it that no notch covers.</summary>
public sealed class ZKSafeArea : Component
{
    const float ReferenceHeight = 1080, Largest = 1.6f;

    Rect? parent;

    /// <summary>In a window higher than the reference all in it is larger, as long as so much width is left.</summary>
    public float? LeastWidth { get; init; }

    protected override void OnCreated()
    {
        ResolveReferences();
        ZKApp.ForceScreenResizeEvent();
    }

    protected override void OnEnabled()
    {
        ResolveReferences();
        ZKApp.ScreenSizeChangedEvent += UpdateDimensions;
        ZKApp.ForceScreenResizeEvent();
    }

    protected override void OnDisabled() => ZKApp.ScreenSizeChangedEvent -= UpdateDimensions;
    protected override void OnParentChanged() => ResolveReferences();

    void ResolveReferences()
    {
        if (Object.Parent is not { } above) throw new ArgumentNullException("Parent transform is null");
        if (above.Get<Canvas>() is null) throw new ArgumentNullException("Must have Parent Canvas");
        parent = above.Rect;
    }

    public void UpdateDimensions()
    {
        if (parent is null) return;
        var (safe, screen, rect) = (Screen.SafeArea, new Vector2(Screen.Width, Screen.Height), Object.Rect);
        rect.Pivot = rect.AnchorMin = rect.AnchorMax = rect.AnchoredPosition = Vector2.Zero;
        rect.OffsetMin = new Vector2(safe.X, safe.Y) / screen * parent.Size;
        var room = safe.Size / screen * parent.Size;
        float size = LeastWidth is { } least ? Math.Clamp(MathF.Min(room.Y / ReferenceHeight, room.X / least), 1, Largest) : 1;
        rect.SizeDelta = room / size;
        Object.LocalScale = new(size);
    }

    /// <summary>What the machine keeps for itself on each side, in whole pixels.</summary>
    public static (int Left, int Right, int Top, int Bottom) GetSafeAreaOffsets()
    {
        var safe = Screen.SafeArea;
        int left = (int)safe.X, bottom = (int)safe.Y;
        return (left, (int)(Screen.Width - safe.Width - left), (int)(Screen.Height - safe.Height - bottom), bottom);
    }
}
