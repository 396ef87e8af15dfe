namespace Engine;

/// <summary>Those who hear an event, in the order in which they came. Who joins or leaves meanwhile doesn't disturb it.</summary>
sealed class Listeners<T> where T : Delegate
{
    public T[] All { get; private set; } = [];

    public void Add(T? listener) { if (listener is not null) All = [.. All, listener]; }

    public void Remove(T? listener)
    {
        int at = Array.LastIndexOf(All, listener);
        if (at >= 0) All = [.. All[..at], .. All[(at + 1)..]];
    }

    public void Clear() => All = [];
}

/// <summary>A value that tells when it really changes.</summary>
sealed class Watched<T>(Component owner, T value)
{
    int change;

    public T Value { get; private set; } = value;
    public Listeners<Action<T>> Listeners { get; } = new();

    public bool Set(T value)
    {
        if (EqualityComparer<T>.Default.Equals(value, Value)) return false;
        Value = value;
        int mine = ++change;
        foreach (var listener in Listeners.All)
        {
            Guard.Call(listener, value, owner);
            // It was changed again, and everybody has heard the newer value.
            if (mine != change) break;
        }
        return true;
    }
}
