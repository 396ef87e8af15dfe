using static ZKQuorl.TryParseWithDefault;

namespace Tools.Player;

/// <summary>Stages that the computer plays one after the other, each as its own settings say.</summary>
public sealed partial class BatchAutomaticPlayerManager : Component
{
    public const int MAX_INTELLIGENCE = 20;

    BatchSelectedStage? selectedStage;

    public required Text SelectedStageLabel { get; init; }
    public required TextField NumberOfMovesInput { get; init; }
    public required Text NumberOfMovesLabel { get; init; }
    public required Toggle MissingFruitToggle { get; init; }
    public required Toggle DoubleFruitToggle { get; init; }
    public required TextField DelayMoves { get; init; }
    public required TextField MovesThrehold { get; init; }
    public required TextField NumberOfAttemps { get; init; }
    public required DropDown PlayerProfiles { get; init; }
    public required Slider IntelligenceSlider { get; init; }
    public required Toggle TenMoreMovesToggle { get; init; }
    public required TextField MinimumProbability { get; init; }
    public required Button RunAndAbortButton { get; init; }
    public required Text RunAndAbortText { get; init; }
    public required Toggle PauseToggle { get; init; }
    /// <summary>Says where the report lies.</summary>
    public required Text ReportText { get; init; }
    public required BatchStageList BatchStageList { get; init; }

    /// <summary>In the order in which they are played.</summary>
    public List<BatchSelectedStage> chosenStages { get; } = [];

    /// <summary>The one whose settings are shown and changed.</summary>
    public BatchSelectedStage? SelectedStage
    {
        get => selectedStage;
        set
        {
            selectedStage?.ResetState();
            value?.SetSelected();
            selectedStage = value;
            UpdateStageUI();
        }
    }

    Control[] ParameterElements => [MissingFruitToggle, MovesThrehold, DelayMoves, DoubleFruitToggle, NumberOfAttemps, PlayerProfiles, IntelligenceSlider, TenMoreMovesToggle, MinimumProbability];

    protected override void OnCreated()
    {
        runner = Object.Add(new AutomaticPlayerRunner());
        PlayerProfiles.Options = [.. Resources.LoadAll<AutomaticPlayerProfile>(AutomaticPlayerManager.PLAYER_PROFILE_LOAD_PATH).Select(static p => p.Name)];
        PlayerProfiles.Value = PlayerProfiles.Options.ToList().IndexOf(BatchSelectedStage.DEFAULT_PLAYER_PROFILE);
        InitParameterElements();
        EnableRunButton();
        UpdateStageUI();
        UpdateRunButtonState();
    }

    /// <summary>What is changed belongs to the selected stage.</summary>
    void InitParameterElements()
    {
        NumberOfMovesInput.Changed += text => selectedStage?.NumberOfMoves = ToInt32(text, 0);
        MissingFruitToggle.Changed += on => selectedStage?.MissingFruit = on;
        DoubleFruitToggle.Changed += on => selectedStage?.DoubleFruit = on;
        MovesThrehold.Ended += text => selectedStage?.ThresholdMoves = ToInt32(text, 0);
        DelayMoves.Ended += text => selectedStage?.DelayMoves = ToInt32(text, 0);
        NumberOfAttemps.Ended += text => selectedStage?.NumberofAttempts = ToInt32(text, 0);
        PlayerProfiles.Changed += place => { if (place >= 0) selectedStage?.PlayerProfile = PlayerProfiles.Shown; };
        IntelligenceSlider.Changed += value => selectedStage?.IntelligenceSliderValue = value;
        TenMoreMovesToggle.Changed += on => selectedStage?.TenMoreMoves = on;
        MinimumProbability.Ended += text => selectedStage?.MinimumProbability = ToInt32(text, 0);
    }

    void UpdateStageUI()
    {
        foreach (var control in ParameterElements) control.Interactable = selectedStage is not null;
        SelectedStageLabel.Value = selectedStage?.StageConfig.Name ?? "Press a stage to set it up";
        if (selectedStage is not { } stage) return;
        NumberOfMovesLabel.Value = $"{stage.StageConfig.NumberOfMoves}";
        NumberOfMovesInput.Value = $"{stage.NumberOfMoves}";
        MissingFruitToggle.IsOn = stage.MissingFruit;
        DoubleFruitToggle.IsOn = stage.DoubleFruit;
        TenMoreMovesToggle.IsOn = stage.TenMoreMoves;
        DelayMoves.Value = $"{stage.DelayMoves}";
        MovesThrehold.Value = $"{stage.ThresholdMoves}";
        NumberOfAttemps.Value = $"{stage.NumberofAttempts}";
        PlayerProfiles.Value = PlayerProfiles.Options.ToList().IndexOf(stage.PlayerProfile);
        IntelligenceSlider.Value = stage.IntelligenceSliderValue;
        MinimumProbability.Value = $"{stage.MinimumProbability}";
    }

    public void AddStage(BatchSelectedStage stage)
    {
        chosenStages.Add(stage);
        Refresh();
    }

    public void RemoveStage(BatchSelectedStage stage)
    {
        chosenStages.Remove(stage);
        SelectedStage = null;
        Refresh();
    }

    public void RemoveAllStages()
    {
        chosenStages.Clear();
        SelectedStage = null;
        Refresh();
    }

    void Refresh()
    {
        UpdateRunButtonState();
        ResetSelectedStages();
    }

    void UpdateRunButtonState() => RunAndAbortButton.Interactable = chosenStages.Count > 0;

    void ResetSelectedStages()
    {
        foreach (var stage in chosenStages) stage.ResetState();
    }
}
