namespace Engine;

/// <summary>Calls what the engine calls: an error is logged with its source, and everything else goes on, also the other handlers of an event.</summary>
static class Guard
{
    public static void Call(Action action, object? source = null)
    {
        if (!action.HasSingleTarget) foreach (var one in Delegate.EnumerateInvocationList(action)) Call(one, source);
        else
            try { action(); }
            catch (Exception e) { Log.Error("An error in a handler", source ?? action.Target, e); }
    }

    public static void Call<T>(Action<T> action, T value, object? source = null)
    {
        if (!action.HasSingleTarget) foreach (var one in Delegate.EnumerateInvocationList(action)) Call(one, value, source);
        else
            try { action(value); }
            catch (Exception e) { Log.Error("An error in a handler", source ?? action.Target ?? value, e); }
    }
}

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
