using ZKQuorl.Flow;

namespace ZKQuorl.Tests;

/// <summary>Could be any screen of the game: it takes the back key where its state asks for that, and may offer every way on as a button.</summary>
sealed class AnyScreen : TweenPopupBase
{
    ZKMachinaState state = null!;
    bool isKeyUsed;

    public bool OffersWays { get; init; }

    bool IsScene => state.Layer == ZKMachinaLayer.Scene;
    bool CanGoBack => state.ShouldReturnToPreviousState || state.HasBackKeyTrigger();

    public override void Initialize()
    {
        state = ZKMachina.Instance.GetState(ScreenName)!;
        StackingAnimations = !IsScene;
        if (OffersWays)
        {
            var triggers = state.StateTransitions.All.Select(static t => t.Key).Except([ZKMachinaConstants.BACK_KEY_TRIGGER]);
            Object.Add(Kit.Popup(ScreenName, Kit.Grid(IsScene ? 5 : 3, new(330, 84), 14, [.. triggers.Select(Way)]), Way(ZKMachinaConstants.BACK_KEY_TRIGGER)).Below("Panel"));
            Object.Add(new PopupMotion());
        }
        base.Initialize();
        if (state.HasSpecialBackKey) OnShow += TakeBackKey;
    }

    static SceneObject Way(string trigger) => Kit.Button(trigger, Look.Blue, 330, 84).With(_ => new ZKMachinaTriggerButton(Enum.Parse<ZKMachinaTriggers>(trigger)));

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

    [Template("Test/Bare")] static SceneObject Bare() => new("Bare") { new AnyScreen() };
    [Template("Test/Ways")] static SceneObject Ways() => Kit.Over(Paint.Dark).With(_ => new AnyScreen { OffersWays = true });
}
