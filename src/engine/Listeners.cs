namespace Engine;

/// <summary>Those who hear an event, in the order in which they came. Who joins or leaves meanwhile doesn't disturb it.</summary>
sealed class Listeners<T> where T : Delegate
{
    readonly List<T> present = [];
    T[]? all = [];

    public T[] All => all ??= [.. present];

    public void Add(T? listener)
    {
        if (listener is null) return;
        present.Add(listener);
        all = null;
    }

    public void Remove(T? listener)
    {
        int at = listener is null ? -1 : present.LastIndexOf(listener);
        if (at < 0) return;
        present.RemoveAt(at);
        all = null;
    }

    public void Clear()
    {
        present.Clear();
        all = [];
    }
}
