/*
 * Keeps components in the order they joined and lets hooks add or remove them in mid-pass. Leaving
 * only blanks a slot, so no index shifts under the loop, and newcomers land behind the count taken
 * at its start.
 */
namespace Engine;

/// <summary>Components that are called each frame. One that joins or leaves during a pass doesn't disturb it.</summary>
sealed class Running
{
    readonly List<Component?> components = [];
    readonly Dictionary<Component, int> places = [];
    int holes;

    public void Set(Component component, bool on)
    {
        if (on && places.TryAdd(component, components.Count)) components.Add(component);
        else if (!on && places.Remove(component, out int place))
        {
            components[place] = null;
            holes++;
        }
    }

    public void Call(Action<Component> hook)
    {
        for (int i = 0, count = components.Count; i < count; i++)
            if (components[i] is { } component) Life.Call(component, hook);
        // Closed up only after the pass. With 5 slots, 5 / 2 gives 2, so the third hole sets it
        // off.
        if (holes > components.Count / 2) Close();
    }

    void Close()
    {
        components.RemoveAll(static c => c is null);
        for (int i = 0; i < components.Count; i++) places[components[i]!] = i;
        holes = 0;
    }
}
