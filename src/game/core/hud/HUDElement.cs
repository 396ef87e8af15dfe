using System.Numerics;

namespace Lunvik.HUD;

/// <summary>A part of the display that slides in from the edge of the screen and out again.</summary>
public class HUDElement : Component
{
    /// <summary>While this is set, no screen shows the element.</summary>
    public bool IsDeactivated { get; set; }
    public bool IsShown { get; private set; }

    /// <summary>Its places, counted from its anchors.</summary>
    public Vector3 HiddenPosition { get; set; }
    public Vector3 ShownPosition { get; set; }

    public event Action? OnShowRequest, OnHideRequest, OnShowTweenCompleted, OnHideTweenCompleted;

    Rect Place => Object.Rect;

    /// <summary>Beside a notch an element has to go further to be out of sight.</summary>
    protected override void OnStarted()
    {
        if (Object.GetInParents<ZKSafeArea>() is null || Place.Canvas is not { } canvas) return;
        var (left, right, top, bottom) = ZKSafeArea.GetSafeAreaOffsets();
        HiddenPosition += new Vector3(
            Further(ShownPosition.X, HiddenPosition.X, left, right),
            Further(ShownPosition.Y, HiddenPosition.Y, bottom, top), 0) / canvas.Scale;
        if (!IsShown) StayAway();
    }

    static float Further(float shown, float hidden, float low, float high) => hidden < shown ? -low : hidden > shown ? high : 0;

    public void Show(Ease ease, float time)
    {
        if (IsDeactivated) return;
        IsShown = true;
        OnShowRequest?.Invoke();
        Object.Active = true;
        Slide(ShownPosition, ease, time, () => OnShowTweenCompleted?.Invoke());
    }

    public void Hide(Ease ease, float time)
    {
        IsShown = false;
        if (IsDeactivated)
        {
            KillCurrentTween();
            StayAway();
            return;
        }
        OnHideRequest?.Invoke();
        Slide(HiddenPosition, ease, time, () =>
        {
            OnHideTweenCompleted?.Invoke();
            Object.Active = false;
        });
    }

    void StayAway() => Place.AnchoredPosition = new(HiddenPosition.X, HiddenPosition.Y);

    void Slide(Vector3 to, Ease ease, float time, Action then)
    {
        KillCurrentTween();
        Place.SlideTo(new(to.X, to.Y), time).Ease(ease).Unscaled().OnComplete(then).Play();
    }

    public void KillCurrentTween() => Tween.KillOf(Place);
    public void BringToFront() => Object.ToFront();
    public void UpdateHiddenPosition() => HiddenPosition = new(Place.AnchoredPosition, 0);
    public void UpdateShownPosition() => ShownPosition = new(Place.AnchoredPosition, 0);
}

public static class HUDPlacing
{
    /// <summary>Makes a widget an element that rests so far from a corner or edge, and goes there from it.</summary>
    public static SceneObject OnDisplay(this SceneObject widget, Vector2 corner, float x, float y, Vector2 away)
    {
        widget.Hold(corner);
        return widget.With(_ => new HUDElement { ShownPosition = new(x, y, 0), HiddenPosition = new(x + away.X, y + away.Y, 0) });
    }
}
