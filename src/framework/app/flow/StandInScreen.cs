namespace ZKQuorl.Flow;

/// <summary>Takes the place of a screen that isn't built. A player reads what to expect of it; in test builds it tells its name and offers every way on.</summary>
public sealed class StandInScreen : TweenPopupBase
{
    ZKMachinaState state = null!;
    bool isKeyUsed;

    public bool OffersWays { get; init; } = true;

    bool IsScene => state.Layer == ZKMachinaLayer.Scene;
    bool CanGoBack => state.ShouldReturnToPreviousState || state.HasBackKeyTrigger();

    public override void Initialize()
    {
        state = ZKMachina.Instance.GetState(ScreenName)!;
        StackingAnimations = !IsScene;
        if (OffersWays) Build();
        base.Initialize();
        if (!state.HasSpecialBackKey) return;
        OnShow += TakeBackKey;
    }

    void Build()
    {
        var popup = BuildConfig.Get().DebugTools ? ForMakers() : Kit.Question(ScreenName, $"{ScreenName}_text", Kit.Hero("hazel", "thinking"),
            Kit.Button("ok", width: 336, height: 138).Named("OK").With(_ => new ZKMachinaTriggerButton(ZKMachinaTriggers.BackKey)));
        Object.Add(popup.Below("Panel"));
        Object.Add(new PopupMotion());
    }

    SceneObject ForMakers() => Kit.Popup(ScreenName,
        Kit.Grid(IsScene ? 5 : 3, new(330, 84), 14, [.. state.StateTransitions.All.Where(t => t.Key != ZKMachinaConstants.BACK_KEY_TRIGGER).Select(t => Way(t.Key, Look.Blue))]),
        Way(ZKMachinaConstants.BACK_KEY_TRIGGER, Look.Green));

    static SceneObject Way(string trigger, Look look) =>
        Kit.Button(trigger, look, 330, 84, letters: 28).Named(trigger).With(_ => new ZKMachinaTriggerButton(Enum.Parse<ZKMachinaTriggers>(trigger)));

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
