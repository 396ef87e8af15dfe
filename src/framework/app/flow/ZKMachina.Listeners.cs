/*
 * Lets code add callbacks to a state's events and take them away again by tag. Each is held twice,
 * in the state's record and in stateEventsListeners; the wider removals all end in
 * RemoveStateListener, which clears both.
 */
namespace ZKQuorl.Flow;

public sealed partial class ZKMachina
{
    /// <summary>
    /// Compared by value, so a key built anew finds its list. Tags must match exactly: a removal
    /// leaves callbacks under other tags alone.
    /// </summary>
    readonly record struct StateEvent(ZKMachinaStates State, StateCallback StateEventCallback, string tag);

    /// <summary>Listeners from outside the flow, who can be removed by their tag.</summary>
    readonly Dictionary<StateEvent, List<StateChangeEvent>> stateEventsListeners = [];

    public void AddStateListener(ZKMachinaStates state, StateCallback callbackType, StateChangeEvent callback, string tag = "")
    {
        if (GetState(state) is not { } record) return;
        record.Add(callbackType, callback);
        stateEventsListeners.Ensure(new(state, callbackType, tag), static () => []).Add(callback);
    }

    public void RemoveStateListener(ZKMachinaStates state, StateCallback callbackType, StateChangeEvent callback, string tag = "")
    {
        if (stateEventsListeners.TryGetValue(new(state, callbackType, tag), out var listeners)) listeners.Remove(callback);
        GetState(state)?.Remove(callbackType, callback);
    }

    public void RemoveAllExternalCallbacksFromStateEvent(ZKMachinaStates state, StateCallback callbackType, string tag = "")
    {
        if (!stateEventsListeners.TryGetValue(new(state, callbackType, tag), out var listeners)) return;
        // Runs over a copy, because RemoveStateListener takes entries out of this same list, and
        // changing it during the loop would throw.
        foreach (var callback in listeners.ToArray()) RemoveStateListener(state, callbackType, callback, tag);
    }

    public void RemoveAllListeners(ZKMachinaStates state, string tag = "")
    {
        foreach (var kind in Enum.GetValues<StateCallback>()) RemoveAllExternalCallbacksFromStateEvent(state, kind, tag);
    }
}
