using System.Collections;
using System.Numerics;

namespace Lunvik.Core;

/// <summary>How cells shrink and fade on their way out of a carousel's middle.</summary>
public sealed record ScrollCellParams(bool ScalableScroll, float MinCellAlpha, float FlatAreaStart, float FlatAreaEnd, float MinCellScale = .7f, float MaxModalOpacity = 0);

/// <summary>A cell of a carousel that scrolls sideways. Places are half windows from its left edge, so 1 is the middle.</summary>
public class ScrollCell : Component
{
    ScrollView? scrollView;
    float originalLocalX, scrollSize, extend;
    bool isInFlatArea;

    public StateMachine? animator { get; set; }
    public CanvasGroup? CanvasGroup { get; set; }
    /// <summary>What grows and shrinks.</summary>
    public required Rect contentCell { get; init; }
    public bool scalableScroll { get; set; }
    public float minCellScale { get; set; } = .7f;
    public float minCellAlpha { get; set; } = .3f;
    public float maxModalOpacity { get; set; }
    public float flatAreaStart { get; set; } = .7f;
    public float flatAreaEnd { get; set; } = 1.3f;
    public bool isSnappable { get; set; } = true;
    public bool canSnap { get; private set; }

    /// <summary>The middle is entered once; being in it or out of it is told with every move.</summary>
    public event Action? OnCellEnterFlatArea, OnCellInFlatArea, OnCellOutOfFlatArea;

    protected override void OnStarted() => scrollView ??= Object.GetInParents<ScrollView>();
    protected override void OnDestroyed() => RemoveListeners();

    protected override void OnParentChanged()
    {
        RemoveListeners();
        if (Object.Parent is null) return;
        scrollView = Object.GetInParents<ScrollView>();
        Listen();
    }

    public void RemoveListeners()
    {
        if (scrollView is not null) scrollView.Changed -= ScrollChangeEvent;
    }

    void Listen()
    {
        if (scrollView is not null) scrollView.Changed += ScrollChangeEvent;
    }

    public void SetupCellParams(ScrollCellParams cell)
    {
        scalableScroll = cell.ScalableScroll;
        minCellScale = cell.MinCellScale;
        minCellAlpha = cell.MinCellAlpha;
        flatAreaStart = cell.FlatAreaStart;
        flatAreaEnd = cell.FlatAreaEnd;
        maxModalOpacity = cell.MaxModalOpacity;
    }

    /// <summary>Waits until the carousel has laid out its cells.</summary>
    public IEnumerator DelayedCellTransformUpdate()
    {
        yield return Wait.EndOfFrame;
        CellTransformUpdate();
    }

    public void CellTransformUpdate()
    {
        scrollView ??= Object.GetInParents<ScrollView>();
        if (scrollView is not { } view) return;
        UpdateLayoutValues(view);
        UpdateCell(view.HorizontalPosition);
        RemoveListeners();
        Listen();
        canSnap = true;
    }

    public void UpdateLayoutValues(ScrollView view)
    {
        originalLocalX = Object.LocalPosition.X + Object.Rect.Area.Centre.X - view.Content.Area.X;
        scrollSize = view.Content.Width - view.Viewport.Width;
        extend = view.Viewport.Width / 2;
    }

    public virtual void ScrollChangeEvent(Vector2 normalised) => UpdateCell(normalised.X);

    public virtual void UpdateCell(float normalised)
    {
        float place = (originalLocalX - normalised * scrollSize) / extend;
        // How far it is from the middle to the edge of the window.
        float away = place <= flatAreaStart ? 1 - place / flatAreaStart : place >= flatAreaEnd ? (place - flatAreaEnd) / (2 - flatAreaEnd) : 0;
        bool entered = place > flatAreaStart && place < flatAreaEnd;
        if (entered && !isInFlatArea) OnCellEnterFlatArea?.Invoke();
        isInFlatArea = entered;
        contentCell.Object.LocalScale = new(scalableScroll ? 1 - away * (1 - minCellScale) : 1);
        if (CanvasGroup is not null) CanvasGroup.Alpha = MathF.Max(1 - away, minCellAlpha);
        animator?.Set("Alpha", 1 - MathF.Min(away, maxModalOpacity));
        (entered ? OnCellInFlatArea : OnCellOutOfFlatArea)?.Invoke();
    }

    /// <summary>Brings it to the middle.</summary>
    public Tween? SnapPosition(bool smooth, float duration)
    {
        if (scrollView is null) return null;
        UpdateLayoutValues(scrollView);
        var view = scrollView;
        // Where all cells find room there is nothing to scroll.
        float to = scrollSize > 0 ? Math.Clamp((originalLocalX - extend) / scrollSize, 0, 1) : 0;
        return Tween.To(() => view.HorizontalPosition, x => view.HorizontalPosition = x, to, smooth ? duration : 0, view).Play();
    }
}
