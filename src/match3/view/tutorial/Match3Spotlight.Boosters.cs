using ZKMatch3Base;

namespace Match3Base;

public sealed partial class Match3Spotlight
{
    bool lockBoosterUse, lockAllBoosters, isShowingBoosterSpotlight, isBoosterSelected;
    InGameBoosterButton? boosterButton;

    /// <summary>The player is to take a booster, or has it in hand.</summary>
    bool IsBoosterStepOpen => isShowingBoosterSpotlight || boosterButton is not null;

    void SetupBooster()
    {
        if (stageConfig?.DefinesSpotlightBoosterInfo() != true)
        {
            lockAllBoosters = true;
            return;
        }
        events.AddEventListener<Match3OnSelectInGameBoosterEvent>(OnMatch3SelectBooster);
        events.AddEventListener<Match3OnApplyInGameBooster>(OnApplyInGameBooster);
        isShowingBoosterSpotlight = lockBoosterUse = true;
        SpotlightVisual!.SetBoardMaskActive(false);
        ShowSuggestion();
        ShowStep();
        gameEvents.DispatchEvent<SpotlightSetupBoosters>();
    }

    void ShowSuggestion()
    {
        SpotlightVisual!.ShowBoosterSpotlight(stageConfig!.GetSpotlightBoosterType());
        gameEvents.DispatchEvent(new SpotlightUIAgentEvent { Id = Info?.BoosterSpotlightTag ?? "", TextPosition = SpotlightTextPosition.DOWN });
    }

    /// <summary>The suggested booster is in hand, and stays there until it's used.</summary>
    void OnMatch3SelectBooster(Match3OnSelectInGameBoosterEvent? e)
    {
        if (e?.InGameBoosterButton is not InGameBoosterButton button || boosterButton is not null) return;
        boosterButton = button;
        button.Toggle.Interactable = false;
        CallCurrentUIAgent();
        isShowingBoosterSpotlight = false;
        SpotlightVisual!.ShowMatch3Masks();
        lockAllBoosters = true;
    }

    void OnApplyInGameBooster(Match3OnApplyInGameBooster? signal)
    {
        if (isDestroyed || boosterButton is null) return;
        spotlightStatistics?.RegisterSuggestedBoosterUsage();
        Advance();
        lockAllBoosters = true;
        FreeBooster();
        Hide();
        // The board has come to rest before this was told, so nobody else shows the next step.
        if (hasSettled) ShowCurrentSpotlight();
    }

    /// <summary>Lights the board while a booster is in hand, in every level.</summary>
    void OnSelectBooster(Match3OnSelectInGameBoosterEvent? e)
    {
        if (e?.InGameBoosterButton?.Booster is not Match3DestroyTileBooster booster)
        {
            if (isBoosterSelected) SpotlightVisual!.DisableBoardFocus();
            if (boosterButton is not null) gameEvents.DispatchEvent<SpotlightHideEvent>();
            SpotlightVisual!.HideBoosterDescriptions();
            isBoosterSelected = false;
            return;
        }
        if (!isBoosterSelected && !IsBoosterStepOpen) SpotlightVisual!.EnableBoardFocus();
        SpotlightVisual!.HideBoosterButtonSpotlight();
        SpotlightVisual.ShowBoosterSpotlight(booster.BoosterDestructionBoosterType);
        if (!IsBoosterStepOpen) SpotlightVisual.ShowBoosterDescription(booster);
        isBoosterSelected = true;
    }

    void FreeBooster()
    {
        if (boosterButton is null) return;
        boosterButton.Toggle.Interactable = true;
        boosterButton.ForceDeselect();
        boosterButton = null;
    }

    void FreeBoosters()
    {
        lockBoosterUse = lockAllBoosters = isShowingBoosterSpotlight = false;
        FreeBooster();
    }

    void ForgetBoosterStep()
    {
        events.RemoveEventListener<Match3OnSelectInGameBoosterEvent>(OnMatch3SelectBooster);
        events.RemoveEventListener<Match3OnApplyInGameBooster>(OnApplyInGameBooster);
    }

    public bool CanSelectBoosters() => !lockAllBoosters;

    public bool CanSelectBooster(Match3BoosterBase booster) =>
        !lockAllBoosters && (!lockBoosterUse || booster is not Match3DestroyTileBooster tool || tool.BoosterDestructionBoosterType == stageConfig!.GetSpotlightBoosterType());
}
