using System.Collections;

namespace Lunvik.QA;

/// <summary>Begins a scene once more, whatever lies over it.</summary>
static class SceneAnew
{
    /// <param name="prepare">Done when what lay over it has gone, with all that it still had to do.</param>
    public static void Open(ZKMachinaStates state, ZKMachinaLoadSceneParams scene, Action? prepare = null) => ZKApp.CoroutineManager.Run(Begin(state, scene, prepare));

    static IEnumerator Begin(ZKMachinaStates state, ZKMachinaLoadSceneParams scene, Action? prepare)
    {
        var flow = ZKMachina.Instance;
        // While one screen makes way for another, the flow hears nothing.
        yield return Wait.Until(() => flow.IsIdle);
        // To a scene that waits, the flow only leads back.
        while (flow.StateStack.Skip(1).Any(waiting => waiting.GetStateEnum() == state))
        {
            flow.ForceStageDebugOnly(state);
            yield return Wait.Until(() => flow.IsIdle);
        }
        prepare?.Invoke();
        flow.ForceStageDebugOnly(state, scene);
    }
}
