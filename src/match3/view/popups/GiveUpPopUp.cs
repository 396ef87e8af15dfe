using ZKQuorl.Flow;

namespace Match3Base;

/// <summary>For the question whether to leave a running level.</summary>
public sealed class GiveUpParams : Asset
{
    public required IMatch3Statistics match3Statistics { get; init; }
}

/// <summary>Asks whether to leave a running level. The level stands still meanwhile.</summary>
public sealed class GiveUpPopUp : TweenPopupBase
{
    readonly IZKMachina? screens = Surroundings.Screens;
    bool isConfirmGiveUp;

    public required Button giveUpButton { get; init; }
    public required GoalHolder goalsHolder { get; init; }

    protected override void OnStarted()
    {
        if (ScreenParams is not GiveUpParams giveUpParams) return;
        goalsHolder.Setup(giveUpParams.match3Statistics);
        screens?.AddStateListener(ZKMachinaStates.MATCH3_GIVE_UP, StateCallback.OnExit, OnDismissPopup);
        screens?.AddStateListener(ZKMachinaStates.MATCH3_GIVE_UP, StateCallback.OnWillExit, OnWillGiveUp);
        Time.Scale = 0;
        giveUpButton.Clicked += OnGiveUpEvent;
    }

    public void OnGiveUpEvent()
    {
        if (isConfirmGiveUp) return;
        isConfirmGiveUp = true;
        // Won or lost in the moment of the question: what follows that waits behind it, and must not meet the next level.
        if (screens?.NextAfter(ZKMachinaStates.MATCH3) is null) Match3Services.Instance.GetService<IEventManager>()?.DispatchEvent<OnGiveUpEvent>();
        bool isGivenUp = ((GiveUpParams)ScreenParams!).match3Statistics.IsGiveUp();
        screens?.DispatchTrigger(isGivenUp ? ZKMachinaTriggers.Match3ReturnFromMatch3 : ZKMachinaTriggers.BackKey);
    }

    void OnWillGiveUp(ZKMachinaScreenBase? screen)
    {
        if (isConfirmGiveUp) Time.Scale = 1;
        screens?.RemoveStateListener(ZKMachinaStates.MATCH3_GIVE_UP, StateCallback.OnWillExit, OnWillGiveUp);
    }

    void OnDismissPopup(ZKMachinaScreenBase? screen)
    {
        Time.Scale = 1;
        screens?.RemoveStateListener(ZKMachinaStates.MATCH3_GIVE_UP, StateCallback.OnExit, OnDismissPopup);
    }

    protected override void OnDestroyed()
    {
        giveUpButton.RemoveListeners();
        base.OnDestroyed();
    }

    [Template("Screens/GiveUp")]
    static SceneObject Build()
    {
        SceneObject goals = GoalHolder.Tray(510), stake = Kit.Column(10, goals).Round(605, 292);
        if (Template.At("Levels/LifeAtStake")?.Copy() is { } life) stake.Add(life);
        return Kit.Popup("give_up_title", 920, 664,
                Kit.Hero("hazel", "thinking", 260).At(60, 162), stake,
                Kit.Button("give_up_yes", Look.Red, 340, 140, letters: 60).Named("GiveUp").At(60, 466),
                Kit.Button("give_up_no", Look.Green, 430, 140, letters: 72).Named("PlayOn").At(430, 466))
            .With(p => new GiveUpPopUp { goalsHolder = goals.Get<GoalHolder>()!, giveUpButton = p.Button("GiveUp") })
            .Leading("PlayOn", ZKMachinaTriggers.BackKey);
    }
}
