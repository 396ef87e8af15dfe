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
