namespace ZKQuorl;

/// <summary>Something that happened. Listeners get the exact class they asked for, no derived one.</summary>
public abstract class ZKEvent;

public delegate void EventDelegate<in T>(T happened) where T : ZKEvent;

/// <summary>A bus: listeners are called at once, in the order in which they came.</summary>
public interface IEventManager
{
    /// <summary>The same listener is added once.</summary>
    void AddEventListener<T>(EventDelegate<T> listener) where T : ZKEvent;
    void RemoveEventListener<T>(EventDelegate<T> listener) where T : ZKEvent;
    void DispatchEvent(ZKEvent happened);
    /// <summary>Tells that it happened, without an object: listeners get null.</summary>
    void DispatchEvent<T>() where T : ZKEvent;
    bool HasListeners<T>() where T : ZKEvent;
    void Clear();
}

public sealed class ZKEventManager : IEventManager
{
    readonly Dictionary<Type, Listeners> delegates = [];

    public void AddEventListener<T>(EventDelegate<T> listener) where T : ZKEvent
    {
        ArgumentNullException.ThrowIfNull(listener);
        if (Of<T>() is not { } listeners) delegates[typeof(T)] = listeners = new();
        listeners.Add(listener);
    }

    public void RemoveEventListener<T>(EventDelegate<T> listener) where T : ZKEvent
    {
        if (Of<T>() is not { } listeners) return;
        listeners.Remove(listener);
        Forget(typeof(T), listeners);
    }

    public void DispatchEvent(ZKEvent happened)
    {
        ArgumentNullException.ThrowIfNull(happened);
        Dispatch(happened.GetType(), happened);
    }

    public void DispatchEvent<T>() where T : ZKEvent => Dispatch(typeof(T), null);

    public bool HasListeners<T>() where T : ZKEvent => delegates.ContainsKey(typeof(T));

    public void Clear()
    {
        foreach (var listeners in delegates.Values) listeners.Clear();
        delegates.Clear();
    }

    void Dispatch(Type type, ZKEvent? happened)
    {
        if (!delegates.TryGetValue(type, out var listeners)) return;
        try { listeners.Tell(happened); }
        finally { Forget(type, listeners); }
    }

    Listeners<T>? Of<T>() where T : ZKEvent => delegates.GetValueOrDefault(typeof(T)) as Listeners<T>;

    void Forget(Type type, Listeners listeners)
    {
        // After a Clear in the middle of a dispatch, the type may have other listeners.
        if (listeners.IsEmpty && delegates.GetValueOrDefault(type) == listeners) delegates.Remove(type);
    }
}
