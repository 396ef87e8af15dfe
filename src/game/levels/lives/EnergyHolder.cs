using Lunvik.Economy;
using Lunvik.HUD;

namespace Lunvik.Levels;

/// <summary>The counter of lives. Below it hangs when the next one comes, or how long they have no end.</summary>
public sealed class EnergyHolderView : Component, IDisposable
{
    EnergyHolderController? energyHolderController;

    public required Text timerTxt { get; init; }
    public required LocalisedText fullEnergyTxt { get; init; }
    public required SceneObject numberText { get; init; }
    public required Image infinityLivesImage { get; init; }
    public required SceneObject plus { get; init; }

    protected override void OnCreated() => energyHolderController = new(this, GameStatus.Instance.LivesSystem);
    protected override void OnDestroyed() => Dispose();
    public void Dispose() => energyHolderController?.Dispose();

    public void SetActiveFullEnergyText(bool active) => fullEnergyTxt.Object.Active = active;
    public void SetActiveTimerText(bool active) => timerTxt.Object.Active = active;

    public void SetActiveInfinityLivesText(bool active)
    {
        infinityLivesImage.Object.Active = active;
        numberText.Active = plus.Active = Get<Button>()!.Interactable = !active;
    }

    public void UpdateTime(string time) => timerTxt.Value = time;

    [Template("HUD/Lives")]
    static SceneObject Build()
    {
        const float Width = 216;
        var counter = Kit.Counter("icons/heart", "0", Width);
        counter.Get<Button>()!.Colours = ControlColours.Usual with { Off = default };
        counter.Below("Amount").Add(new CurrencyDisplay { CreditType = ZKCreditType.Lives });
        var endless = Kit.Picture("icons/endless", 92).Named("Endless").Round(148, 43);
        var (time, full) = (Kit.Number("", 34).Named("Time"), Kit.Title("lives_full", 34).Named("Full"));
        var hanging = Kit.Plate(34, time, full).Named("Hanging").Hold(Anchor.UpperLeft, 120, -70);
        counter.With(endless, hanging);
        hanging.ToBack();
        return counter
            .With(c => new EnergyHolderView
            {
                timerTxt = time.Get<Text>()!, fullEnergyTxt = full.Get<LocalisedText>()!, numberText = c.Below("Amount"),
                infinityLivesImage = endless.Get<Image>()!, plus = c.Below("Plus"),
            })
            .With(c => new HUDElementAnimation { Icon = c.Image("Icon") })
            .With(_ => new ZKMachinaTriggerButton(ZKMachinaTriggers.GetMoreLives))
            .OnDisplay(Anchor.UpperLeft, 34, -26, new(0, 220));
    }
}

/// <summary>Keeps the counter of lives up to date.</summary>
public sealed class EnergyHolderController : IDisposable
{
    const int Minute = 60;

    readonly EnergyHolderView view;
    readonly ILivesSystem livesSystem;
    readonly IEventManager eventManager = GameServices.GetService<IEventManager>()!;
    readonly Countdown timer;
    int heldBackSeconds;

    public EnergyHolderController(EnergyHolderView view, ILivesSystem livesSystem)
    {
        (this.view, this.livesSystem) = (view, livesSystem);
        timer = new(seconds => view.UpdateTime(seconds >= TimeLeft.Hour ? TimeLeft.InWords(seconds) : TimeFormatter.GetFormattedRemaingTimeText(seconds, TimeFormatter.TimeFormat.MS)));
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
