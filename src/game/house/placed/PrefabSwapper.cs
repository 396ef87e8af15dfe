/*
 * Shows one child at a time, keeping those already built in a dictionary so that returning to a
 * state only switches it on again.
 */
namespace Lunvik.House;

/// <summary>Shows one of several states of a thing. Each is built when it's first wanted.</summary>
public sealed class PrefabSwapper : Component
{
    readonly Dictionary<int, SceneObject> instatiatedStates = [];
    int currentState;

    public required List<Template> PrefabStateList { get; init; }

    protected override void OnCreated() => Show(0);

    /// <summary>
    /// Wraps round: with three states, 2 leads to (2 + 1) % 3 = 0.
    /// </summary>
    public void SwitchState() => GoToState((currentState + 1) % PrefabStateList.Count);

    public void GoToState(int state)
    {
        if (state == currentState) return;
        // Relies on OnCreated having put state 0 into the dictionary.
        instatiatedStates[currentState].Active = false;
        Show(state);
    }

    void Show(int state)
    {
        currentState = state;
        if (!instatiatedStates.TryGetValue(state, out var shown)) shown = instatiatedStates[state] = ZKApp.InstanceManager.Instantiate(PrefabStateList[state], Object);
        shown.Active = true;
    }
}
