/*
 * Shows and hides its object without any motion, and raises an event at the beginning and end of
 * each. ScreenTracker is fed by listeners on the shown and hidden events, so a subclass with its
 * own Show and Hide must raise them too, or its screens go unreported.
 */
using ZKQuorl.Flow;

namespace ZKQuorl;

/// <summary>A screen that comes and goes at once.</summary>
public class ZKScreenBase : Component
{
    public string ScreenName { get; set; } = "";
    public bool IsShowing { get; protected set; }

    public event Action? OnShow, OnHide, OnBeginShow, OnBeginHide;

    protected override void OnCreated()
    {
        // The name is read when the event fires, so it can be set after creation, but it must not
        // change while the screen shows, or RemovePopup won't find it.
        OnShow += () => ScreenTracker.AddPopup(ScreenName);
        OnHide += () => ScreenTracker.RemovePopup(ScreenName);
    }

    public virtual void Show(Action? callback = null)
    {
        RaiseBeginShow();
        IsShowing = true;
        Object.Active = true;
        callback?.Invoke();
        RaiseShow();
    }

    public virtual void Hide(Action? callback = null)
    {
        RaiseBeginHide();
        IsShowing = false;
        ZKApp.InstanceManager.Destroy(Object);
        callback?.Invoke();
        RaiseHide();
    }

    private protected void RaiseBeginShow() => Raise(OnBeginShow);
    private protected void RaiseShow() => Raise(OnShow);
    private protected void RaiseBeginHide() => Raise(OnBeginHide);
    private protected void RaiseHide() => Raise(OnHide);

    private protected static void Raise(Action? listeners) => ZKMachinaUtils.Each(listeners, static l => l());
}
