using System.Collections;

namespace Engine;

/// <summary>One behaviour of a scene object. A hook that isn't overridden costs nothing.</summary>
public abstract class Component
{
    SceneObject? owner;
    bool enabled = true;

    /// <summary>Where it lives. Asking before it was added to an object is a mistake.</summary>
    public SceneObject Object => owner ?? throw new InvalidOperationException($"{GetType().Name} is on no object yet");

    protected internal bool HasObject => owner is not null;
    internal Hooks Hooks { get; }
    internal List<Routine>? Routines { get; set; }
    internal bool Created, Running, Started, Leaving, Gone;

    protected Component() => Hooks = Hooks.Of(GetType());

    /// <summary>Its own switch; it runs while this is on and its object is active.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            if (Created && Object.ActiveInTree) World.Current.Life.Switch(this, value);
        }
    }

    /// <summary>Enabled, on an active object, and alive.</summary>
    public bool IsRunning => Running;

    /// <summary>Once, when the object first becomes active, before any sibling of the new tree is enabled.</summary>
    protected internal virtual void OnCreated() { }
    protected internal virtual void OnEnabled() { }
    /// <summary>Once, before its first update.</summary>
    protected internal virtual void OnStarted() { }
    protected internal virtual void OnUpdate() { }
    protected internal virtual void OnLateUpdate() { }
    protected internal virtual void OnDisabled() { }
    protected internal virtual void OnDestroyed() { }
    protected internal virtual void OnParentChanged() { }
    protected internal virtual void OnAppPaused(bool paused) { }
    protected internal virtual void OnAppFocused(bool focused) { }
    protected internal virtual void OnAppQuitting() { }

    /// <summary>Starts a routine that ends when this component is destroyed or its object deactivated.</summary>
    public Routine Run(IEnumerator steps) => World.Current.Routines.Run(this, steps);

    public void StopRoutines()
    {
        while (Routines is [.., var last]) last.Stop();
    }

    /// <summary>Removes it from its object at the end of the frame.</summary>
    public void Destroy() => World.Current.Life.Destroy(this);

    public T? Get<T>() where T : class => Object.Get<T>();

    internal void Join(SceneObject o)
    {
        if (owner is not null) throw new InvalidOperationException($"{GetType().Name} is already on {owner}");
        owner = o;
    }

    public override string ToString() => $"{GetType().Name} on {owner?.ToString() ?? "no object"}";
}
