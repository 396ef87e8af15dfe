/*
 * Passes its own enabling and disabling on through DebugUILogsStatusEvent, with IsEnabled true or
 * false. The handlers are kept in a PerWorld value, so the event needs its own add and remove;
 * without handlers nothing is raised.
 */
namespace ZKQuorl;

public sealed class DebugUIEventArgs(bool isEnabled) : EventArgs
{
    public bool IsEnabled { get; } = isEnabled;
}

/// <summary>Tells the game when the log lies over it.</summary>
public sealed class ZKDebugUILogs : Component
{
    static readonly PerWorld<EventHandler<DebugUIEventArgs>?> listeners = new(static () => null);

    public static event EventHandler<DebugUIEventArgs>? DebugUILogsStatusEvent
    {
        add => listeners.Value += value;
        remove => listeners.Value -= value;
    }

    public SceneObject background => Object;

    protected override void OnEnabled() => listeners.Value?.Invoke(this, new(true));
    protected override void OnDisabled() => listeners.Value?.Invoke(this, new(false));
}
