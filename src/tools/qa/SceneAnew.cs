using System.Collections;

namespace Lunvik.QA;

/// <summary>Begins a scene once more, whatever lies over it.</summary>
static class SceneAnew
{
    /// <param name="prepare">Called when everything that lay over the scene has closed and done its last work.</param>
    public static void Open(ZKMachinaStates state, ZKMachinaLoadSceneParams scene, Action? prepare = null) => ZKApp.CoroutineManager.Run(Begin(state, scene, prepare));

    static IEnumerator Begin(ZKMachinaStates state, ZKMachinaLoadSceneParams scene, Action? prepare)
    {
        var flow = ZKMachina.Instance;
        // The flow ignores a call while one screen makes way for another.
        yield return Wait.Until(() => flow.IsIdle);
        // A scene that waits at the back would only come to the front, and not begin anew.
        while (flow.StateStack.Skip(1).Any(waiting => waiting.GetStateEnum() == state))
        {
            flow.ForceStageDebugOnly(state);
            yield return Wait.Until(() => flow.IsIdle);
        }
        prepare?.Invoke();
        flow.ForceStageDebugOnly(state, scene);
    }
}
