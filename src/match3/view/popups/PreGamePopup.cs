using ZKMatch3Base;
using ZKQuorl.Flow;

namespace Match3Base;

/// <summary>Before a level: what it asks for, what to take along, and Play.</summary>
public class PreGamePopup : Component
{
    readonly List<Match3StageBoosters> preGameBoosters = [];

    protected PreGamePopupParams? preGamePopupParams { get; private set; }
    protected Match3Context? match3Context => preGamePopupParams?.Match3Context;

    /// <summary>Another finger was faster: what it has asked for leads away from here.</summary>
    static bool IsLeaving => Surroundings.Screens is { IsIdle: false };

    /// <summary>Play has sent the player on.</summary>
    public event Action? PlayMatch3Event;

    public required ZKMachinaTriggerButton CloseButton { get; init; }
    public required LevelRibbon LevelStage { get; init; }
    public required StageGoalHolderUI GoalsHolder { get; init; }
    public required List<BoosterButton> BoosterButtons { get; init; }
    public required Button playButton { get; init; }

    /// <summary>What the level pays.</summary>
    public required Text Reward { get; init; }

    /// <summary>Says what Play does. Without one it does nothing.</summary>
    public PreGameBehavior? behavior { get; init; }

    protected override void OnStarted() => Setup();

    protected virtual void Setup()
    {
        preGamePopupParams = Get<ZKMachinaScreenBase>()?.ScreenParams as PreGamePopupParams;
        if (preGamePopupParams is not { } level)
        {
            ZKDebug.LogError("Assertion Failed!");
            Surroundings.Screens?.DispatchTrigger(ZKMachinaTriggers.BackKey);
            return;
        }
        AddPlayButtonAction();
        preGameBoosters.Clear();
        LevelStage.Show(level.StageIndex, SkinManager.instance.IsSkinGroupActive("HardLevel"));
        GoalsHolder.Init(level.StageConfig, withAmount: true);
        var bonus = level.Match3Context.BonusStrategy;
        Reward.Value = "+{0}".FormatInvariant(bonus.GetStageClearReward());
        if (bonus.GetHardLevelReward() is > 0 and var more) Reward.Object.Parent!.WithExtra("+{0}".FormatInvariant(more));
        foreach (var button in BoosterButtons)
        {
            button.Init(level.Match3Context.IsBoosterLocked, null);
            button.OnToggleChange += Choose;
            button.NotEnoughBoosterEvent += OnNotEnoughBooster;
        }
        level.PregameTutorial?.HandlePregameTutorial(BoosterButtons);
    }

    protected void AddPlayButtonAction() => behavior?.AddPlayButtonAction(playButton, Play);

    void Choose(bool isOn, BoosterButton button) => SelectBooster(button.Toggle);

    /// <summary>The level begins with what is chosen, in the order of choice.</summary>
    protected virtual void SelectBooster(Toggle boosterButton)
    {
        if (boosterButton.Get<PreGameBoosterButton>()?.Booster is not Match3StageBoosters booster) return;
        if (!boosterButton.IsOn) preGameBoosters.Remove(booster);
        else if (!preGameBoosters.Contains(booster)) preGameBoosters.Add(booster);
    }

    void OnNotEnoughBooster(Match3BoosterBase booster)
    {
        if (!IsLeaving) match3Context!.OnNotEnoughBooster(booster);
    }

    public void Play()
    {
        if (preGamePopupParams is not { } level || IsLeaving) return;
        var match = OverrideMatch3SceneParams(new() { Context = level.Match3Context, Stage = level.StageConfig, StageIndex = level.StageIndex, PreGameBoosters = [.. preGameBoosters] });
        Surroundings.Screens?.DispatchTrigger(ZKMachinaTriggers.Match3PreGameAccepted, match);
        PlayMatch3Event?.Invoke();
    }

    protected virtual Match3SceneParams OverrideMatch3SceneParams(Match3SceneParams sceneParams) => sceneParams;

    public void SetInteractable(bool isInteractable) => ZKBackKeyManager.EnableHandleBackKey(isInteractable);

    protected override void OnDestroyed()
    {
        foreach (var button in BoosterButtons) button.NotEnoughBoosterEvent -= OnNotEnoughBooster;
        playButton.RemoveListeners();
    }
}
