using ZKQuorl.Flow;

namespace Match3Base;

/// <summary>After a lost level: the same again, or back home.</summary>
public class RetryPopup : PreGamePopup
{
    readonly IZKMachina? screens = Surroundings.Screens;
    readonly ZKBackKeyAction leaving = new(static () => Surroundings.Screens?.DispatchTrigger(ZKMachinaTriggers.Match3ReturnFromMatch3));

    protected override void Setup()
    {
        base.Setup();
        CloseButton.SetTrigger(ZKMachinaTriggers.Match3ReturnFromMatch3);
        ZKBackKeyManager.Instance.PushAction(leaving);
        // Its own, wherever it stands by then: others may have asked for the key since.
        screens?.AddStateListener(ZKMachinaStates.RETRY, StateCallback.OnExit, GiveBackKey, Object.Name);
    }

    void GiveBackKey(ZKMachinaScreenBase? screen) => ZKBackKeyManager.Instance.RemoveAction(leaving);

    protected override Match3SceneParams OverrideMatch3SceneParams(Match3SceneParams sceneParams)
    {
        sceneParams.Reload = true;
        return sceneParams;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        screens?.RemoveAllListeners(ZKMachinaStates.RETRY, Object.Name);
    }
}
