using Lunvik.Economy;
using Lunvik.HUD;

namespace Lunvik.Levels;

/// <summary>The counter of lives. Below it hangs when the next one comes; lives without end count down in the counter itself.</summary>
public sealed class EnergyHolderView : Component, IDisposable
{
    EnergyHolderController? energyHolderController;

    public required Text timerTxt { get; init; }
    public required LocalisedText fullEnergyTxt { get; init; }
    public required SceneObject numberText { get; init; }
    public required Image infinityLivesImage { get; init; }
    public required Text infinityTimerTxt { get; init; }
    public required SceneObject plus { get; init; }

    protected override void OnCreated() => energyHolderController = new(this, GameStatus.Instance.LivesSystem);
    protected override void OnDestroyed() => Dispose();
    public void Dispose() => energyHolderController?.Dispose();

    public void SetActiveFullEnergyText(bool active) => fullEnergyTxt.Object.Active = active;
    public void SetActiveTimerText(bool active) => timerTxt.Object.Active = active;

    public void SetActiveInfinityLivesText(bool active)
    {
        infinityLivesImage.Object.Active = infinityTimerTxt.Object.Active = active;
        numberText.Active = plus.Active = Get<Button>()!.Interactable = !active;
        // The pill below the counter tells when the next life comes.
        timerTxt.Object.Parent!.Active = !active;
    }

    public void UpdateTime(string time) => timerTxt.Value = infinityTimerTxt.Value = time;

    [Template("HUD/Lives")]
    static SceneObject Build()
    {
        const float Width = 216;
        var counter = Kit.Counter("icons/heart", "0", Width);
        counter.Get<Button>()!.Colours = ControlColours.Usual with { Off = default };
        counter.Below("Amount").Add(new CurrencyDisplay { CreditType = ZKCreditType.Lives });
        var endless = Kit.Picture("icons/endless", 78).Named("Endless").Hold(Anchor.Middle, 0, 4);
        counter.Below("Icon").Add(endless);
        var longTime = Kit.Number("", 38).Named("EndlessTime").Fitting(104).Round(151, 43);
        var (time, full) = (Kit.Number("", 34).Named("Time"), Kit.Title("lives_full", 34).Named("Full"));
        var hanging = Kit.Plate(34, time, full).Named("Hanging").Hold(Anchor.UpperLeft, 120, -70);
        counter.With(longTime, hanging);
        hanging.ToBack();
        return counter
            .With(c => new EnergyHolderView
            {
                timerTxt = time.Get<Text>()!, fullEnergyTxt = full.Get<LocalisedText>()!, numberText = c.Below("Amount"),
                infinityLivesImage = endless.Get<Image>()!, infinityTimerTxt = longTime.Get<Text>()!, plus = c.Below("Plus"),
            })
            .With(c => new HUDElementAnimation { Icon = c.Image("Icon") })
            .With(_ => new ZKMachinaTriggerButton(ZKMachinaTriggers.GetMoreLives))
            .OnDisplay(Anchor.UpperLeft, 34, -26, new(0, 220));
    }
}

/// <summary>Keeps the counter of lives up to date.</summary>
public sealed class EnergyHolderController : IDisposable
{
    const int Minute = 60, Hour = 60 * Minute;

    readonly EnergyHolderView view;
    readonly ILivesSystem livesSystem;
    readonly IEventManager eventManager = GameServices.GetService<IEventManager>()!;
    readonly Countdown timer;
    int heldBackSeconds;

    public EnergyHolderController(EnergyHolderView view, ILivesSystem livesSystem)
    {
        (this.view, this.livesSystem) = (view, livesSystem);
        timer = new(seconds => view.UpdateTime(TimeFormatter.GetFormattedRemaingTimeText(seconds,
            seconds >= Hour ? TimeFormatter.TimeFormat.HMS : TimeFormatter.TimeFormat.MS)));
        livesSystem.OnUpdateLivesTimer += ShowState;
        eventManager.AddEventListener<RewardHeldBackEvent>(HoldBack);
        eventManager.AddEventListener<RewardSeenEvent>(ShowAll);
        ShowState();
    }

    public void Dispose()
    {
        livesSystem.OnUpdateLivesTimer -= ShowState;
        eventManager.RemoveEventListener<RewardHeldBackEvent>(HoldBack);
        eventManager.RemoveEventListener<RewardSeenEvent>(ShowAll);
        timer.Stop();
    }

    void HoldBack(RewardHeldBackEvent? held) => HoldBack(held!.Reward.Rewards.OfType<TimeBasedReward>().Sum(static r => r.Amount) * Minute);
    void ShowAll(RewardSeenEvent? seen) => HoldBack(0);

    void HoldBack(int seconds)
    {
        if (heldBackSeconds == seconds) return;
        heldBackSeconds = seconds;
        ShowState();
    }

    int EndlessSeconds => livesSystem.GetInfinityLifeRemainingTime() - heldBackSeconds;

    void ShowState()
    {
        bool isEndless = EndlessSeconds > 0, canReceive = livesSystem.CanReceiveLives();
        timer.Stop();
        view.SetActiveInfinityLivesText(isEndless);
        view.SetActiveFullEnergyText(!isEndless && !canReceive);
        view.SetActiveTimerText(isEndless || canReceive);
        if (isEndless) timer.Start(() => EndlessSeconds);
        else if (canReceive) timer.Start(livesSystem.GetRemainingTimeForNextLife);
    }
}
