using ZKMatch3Base;

namespace Match3Base;

/// <summary>The tools beside the board. It tells the match which one is in hand.</summary>
public sealed class BoosterView : Component, IBoosterView
{
    Func<Match3BoosterBase, bool> isBoosterLocked = static _ => false;
    ICanSelectBooster? canSelectBooster;
    Action<Match3BoosterBase>? onNotEnoughBooster;
    IEventManager? gameEvents;

    public required InGameBoosterButton[] inGameBoostersButton { get; init; }

    /// <summary>Taken last.</summary>
    public InGameBoosterButton? selectedBoosterButton { get; private set; }

    public event Action<InGameBoosterButton>? SelectedInGameBoosterButton;
    public event Action? UnselectedInGameBoosterButton;

    public void Init(Match3BoosterController controller, Match3Context context, ICanSelectBooster? canSelectBooster)
    {
        isBoosterLocked = context.IsBoosterLocked;
        this.canSelectBooster = canSelectBooster;
        onNotEnoughBooster = context.OnNotEnoughBooster;
        SelectedInGameBoosterButton += controller.SelectInGameBooster;
        UnselectedInGameBoosterButton += controller.UnselectInGameBooster;
        foreach (var button in inGameBoostersButton)
        {
            button.boosterView = this;
            button.Init(isBoosterLocked, canSelectBooster);
            button.NotEnoughBoosterEvent += OnNotEnoughBoosterEvent;
        }
        gameEvents = context.ExternalEventManager;
        gameEvents.AddEventListener<SpotlightSetupBoosters>(AllowSuggested);
        gameEvents.AddEventListener<SpotlightDestroyEvent>(AllowAll);
    }

    public void SelectInGameBooster(InGameBoosterButton button)
    {
        if (!button.Toggle.IsOn || !button.CanSelect())
        {
            button.Deselect();
            return;
        }
        SelectedInGameBoosterButton?.Invoke(button);
        selectedBoosterButton = button;
    }

    public void UnselectInGameBooster(InGameBoosterButton button, bool force)
    {
        if (AreAllBoostersDeselected() && (force || button.CanSelect())) UnselectedInGameBoosterButton?.Invoke();
    }

    public bool AreAllBoostersDeselected() => Array.TrueForAll(inGameBoostersButton, static b => !b.Toggle.IsOn);

    void OnNotEnoughBoosterEvent(Match3BoosterBase booster) => onNotEnoughBooster?.Invoke(booster);

    void AllowSuggested(SpotlightSetupBoosters? signal)
    {
        foreach (var button in inGameBoostersButton) button.Toggle.Interactable = canSelectBooster?.CanSelectBooster(button.Booster) != false;
    }

    void AllowAll(SpotlightDestroyEvent? signal)
    {
        foreach (var button in inGameBoostersButton) button.Toggle.Interactable = !isBoosterLocked(button.Booster);
    }

    protected override void OnDestroyed()
    {
        foreach (var button in inGameBoostersButton) button.NotEnoughBoosterEvent -= OnNotEnoughBoosterEvent;
        gameEvents?.RemoveEventListener<SpotlightSetupBoosters>(AllowSuggested);
        gameEvents?.RemoveEventListener<SpotlightDestroyEvent>(AllowAll);
    }
}
