namespace ZKQuorl;

public static partial class ZKApp
{
    static readonly PerWorld<ZKScreenResizeWatcher> screenResizeWatcher = new(KeptObject<ZKScreenResizeWatcher>);
    static readonly PerWorld<Action?> screenSizeChanged = new(static () => null);

    /// <summary>The window or its safe area changed.</summary>
    public static event Action? ScreenSizeChangedEvent
    {
        add { _ = screenResizeWatcher.Value; screenSizeChanged.Value += value; }
        remove => screenSizeChanged.Value -= value;
    }

    /// <summary>Raises the event at the end of this frame's updates, for those who came late.</summary>
    public static void ForceScreenResizeEvent() => screenResizeWatcher.Value.ForceScreenResize = true;

    public static void OnScreenSizeChanged() => screenSizeChanged.Value?.Invoke();
}
