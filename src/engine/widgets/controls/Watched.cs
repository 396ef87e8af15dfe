namespace Engine;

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
