using System.Collections;

namespace ZKQuorl.Flow;

/// <summary>Takes the place of a screen that isn't built: it tells its name and offers every way on.</summary>
sealed class StandInScreen : ZKMachinaScreenBase
{
    ZKMachinaState state = null!;
    bool isKeyUsed;

    bool IsScene => state.Layer == ZKMachinaLayer.Scene;
    bool CanGoBack => state.ShouldReturnToPreviousState || state.HasBackKeyTrigger();

    public override void Initialize()
    {
        state = ZKMachina.Instance.GetState(ScreenName)!;
        UsesDefaultModal = !IsScene;
        base.Initialize();
        if (!state.HasSpecialBackKey) return;
        OnShow += TakeBackKey;
    }

    protected override IEnumerator? LoseFocusAnimation() => IsScene ? null : base.LoseFocusAnimation();

    void TakeBackKey()
    {
        var own = new ZKBackKeyAction(CanGoBack ? GoBack : static () => { }, shouldPopAutomatically: CanGoBack);
        ZKBackKeyManager.Instance.PushAction(own);
        state.Once(StateCallback.OnExit, () =>
        {
            // A way of its own for the key has put another action in the place of the used one.
            if (isKeyUsed && state.HasBackKeyTrigger()) ZKBackKeyManager.DeRegisterBackKeyEvent();
            else ZKBackKeyManager.Instance.RemoveAction(own);
        });
    }

    void GoBack()
    {
        isKeyUsed = true;
        ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.BackKey);
    }
}
