namespace Engine;

/// <summary>Calls what the engine calls: an error is logged with its source, and everything else goes on.</summary>
static class Guard
{
    public static void Call(Action action, object? source = null)
    {
        try { action(); }
        catch (Exception e) { Log.Error("An error in a handler", source ?? action.Target, e); }
    }

    public static void Call<T>(Action<T> action, T value, object? source = null)
    {
        try { action(value); }
        catch (Exception e) { Log.Error("An error in a handler", source ?? action.Target ?? value, e); }
    }
}

/// <summary>The handlers of an event that must not fall with one of them.</summary>
sealed class Handlers
{
    readonly List<Action> actions = [];

    public void Add(Action? action) { if (action is not null) actions.Add(action); }

    public void Remove(Action? action)
    {
        int at = action is null ? -1 : actions.LastIndexOf(action);
        if (at >= 0) actions.RemoveAt(at);
    }

    public void Call()
    {
        for (int i = 0; i < actions.Count; i++) Guard.Call(actions[i]);
    }
}
