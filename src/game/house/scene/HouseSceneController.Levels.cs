using Lunvik.Catalogue;
using Lunvik.Levels;

namespace Lunvik.House;

/// <summary>The way from the house into the next level.</summary>
public sealed partial class HouseSceneController
{
    const string HardLevel = "HardLevel";

    NextLevel Next => new(gameStatus);

    void UpdateMatch3Button(Match3StageEvent? stage)
    {
        var levels = gameStatus.ProgressionSystem.match3System;
        bool isAvailable = levels.IsCurrentMatch3LevelAvailable();
        PlayButton?.SetButtonState(isAvailable);
        PlayButton?.SetMatch3LevelText(levels.GetMatch3Level() + 1);
        var skins = SkinManager.instance;
        if (skins.IsSkinGroupActive(HardLevel)) skins.DeactivateSkinGroup(HardLevel);
        if (isAvailable && Next.IsHard) skins.ActivateSkinGroup(HardLevel);
    }

    public void OnClickPregameButton()
    {
        if (Onboarding.GetCurrentIntroStep() < OnboardingIntroSteps.INTRO_PRESENT_PREGAME_BUTTON) return;
        PivotCamera.SavePivotCameraState();
        UpdateLivesAmount();
        Next.Open(Flow);
    }

    void OnOpenNotEnoughCoins(ZKMachinaScreenBase? screen)
    {
        if (screen is Match3NotEnoughCoinView popup) popup.OnClosePopup += plays =>
        {
            if (plays) OnClickPregameButton();
            else Flow.DispatchTrigger(ZKMachinaTriggers.BackKey);
        };
    }

    public void UpdateLivesAmount() => eventManager.DispatchEvent(new LivesAmountChangeEvent
    {
        CurrentLives = gameStatus.CreditsSystem.GetCreditAmount(ZKCreditType.Lives),
        CurrentInfinityLivesDuration = gameStatus.CreditsSystem.GetCreditAmount(ZKCreditType.infinity_lives),
    });

    void OnContentOver(bool isMatch3) => Flow.ScheduleTrigger(ZKMachinaStates.HOUSE, ZKMachinaTriggers.ContentOver, new ContentOverParams { isMatch3 = isMatch3 });
}
