/*
 * Keeps a rectangle on the safe part of the screen, in the units of the canvas right above it.
 * Creation and enabling both look up the parent's rectangle and ask for a resize event, and while
 * the component is enabled that event runs UpdateDimensions. GetSafeAreaOffsets stands apart from
 * this and answers in screen pixels.
 */
using System.Numerics;

namespace ZKQuorl;

/// <summary>Fits its rectangle into the part of the canvas above it that no notch covers.</summary>
public sealed class ZKSafeArea : Component
{
    Rect? parent;

    protected override void OnCreated()
    {
        ResolveReferences();
        ZKApp.ForceScreenResizeEvent();
    }

    protected override void OnEnabled()
    {
        ResolveReferences();
        ZKApp.ScreenSizeChangedEvent += UpdateDimensions;
        // Asked for after subscribing, so that the handler is in place however soon the event
        // comes.
        ZKApp.ForceScreenResizeEvent();
    }

    protected override void OnDisabled() => ZKApp.ScreenSizeChangedEvent -= UpdateDimensions;
    protected override void OnParentChanged() => ResolveReferences();

    void ResolveReferences()
    {
        if (Object.Parent is not { } above) throw new ArgumentNullException("Parent transform is null");
        // The canvas must be on the direct parent; one further up isn't looked for.
        if (above.Get<Canvas>() is null) throw new ArgumentNullException("Must have Parent Canvas");
        parent = above.Rect;
    }

    public void UpdateDimensions()
    {
        if (parent is null) return;
        var (safe, screen, rect) = (Screen.SafeArea, new Vector2(Screen.Width, Screen.Height), Object.Rect);
        rect.Pivot = rect.AnchorMin = rect.AnchorMax = rect.AnchoredPosition = Vector2.Zero;
        // Pixels become a share of the screen, then canvas units: 100 of 2000 pixels under a
        // parent 1000 high gives 50.
        rect.OffsetMin = new Vector2(safe.X, safe.Y) / screen * parent.Size;
        rect.SizeDelta = safe.Size / screen * parent.Size;
    }

    /// <summary>What the machine keeps for itself on each side, in whole pixels.</summary>
    public static (int Left, int Right, int Top, int Bottom) GetSafeAreaOffsets()
    {
        var safe = Screen.SafeArea;
        int left = (int)safe.X, bottom = (int)safe.Y;
        return (left, (int)(Screen.Width - safe.Width - left), (int)(Screen.Height - safe.Height - bottom), bottom);
    }
}
