using System.Collections;

namespace Tools.Player;

public sealed partial class BatchAutomaticPlayerManager
{
    AutomaticPlayerRunner runner = null!;

    /// <summary>The report of this run, or of the last one.</summary>
    string batchOutputFilePath = "";

    public bool IsPlaying { get; private set; }

    public void RunBatch()
    {
        batchOutputFilePath = GetNewFilePath();
        ReportText.Value = "Report: " + Path.GetFullPath(batchOutputFilePath);
        ResetSelectedStages();
        foreach (var stage in chosenStages) stage.ShowFigures(null);
        Run(BatchCoroutine());
        SwitchButton(isRunning: true);
    }

    public void AbortBatch()
    {
        runner.StopAutomaticPlayer();
        StopRoutines();
        EnableRunButton();
    }

    /// <summary>No run writes into the report of another.</summary>
    string GetNewFilePath()
    {
        string name = BatchStageList.BatchToLoadFileName.Replace(".csv", "");
        return CsvReport.FirstFree(CsvReport.CSV_REPORT_SAVE_DIRECTORY, "out_" + (name == "" ? "new" : name));
    }

    IEnumerator BatchCoroutine()
    {
        for (int i = 0; i < chosenStages.Count; i++) yield return RunAutomaticPlayer(chosenStages[i]);
        EnableRunButton();
    }

    IEnumerator RunAutomaticPlayer(BatchSelectedStage stage)
    {
        var settings = new RunSettings
        {
            // The designer may go on painting it meanwhile.
            StageToTest = stage.StageConfig.Copy(), NumberOfMovesToTest = stage.NumberOfMoves, NumberOfAttempts = stage.NumberofAttempts,
            PlayerProfile = Resources.Load<AutomaticPlayerProfile>(AutomaticPlayerManager.PLAYER_PROFILE_LOAD_PATH + stage.PlayerProfile),
            Balancing = new()
            {
                DoubleFruitEnabled = stage.DoubleFruit, MissingFruitEnabled = stage.MissingFruit, DelayedMovesThreshold = stage.DelayMoves,
                MovesThreshold = stage.ThresholdMoves, MinimumDropProbability = stage.MinimumProbability,
            },
            UseMoreMoves = stage.TenMoreMoves, Intelligence = stage.IntelligenceSliderValue, MaxIntelligence = MAX_INTELLIGENCE,
        };
        return AutomaticPlayerRunner.Watch(WithPauses(runner.RunAllAttempts(settings, done =>
        {
            stage.UpdateStatus(done);
            stage.ShowFigures(new(runner.Outputs, settings with { NumberOfAttempts = done }, stage.PlayerProfile));
        })), error => Finish(stage, settings, error));
    }

    /// <summary>A pause begins when the attempt that is being played is over.</summary>
    IEnumerator WithPauses(IEnumerator attempts)
    {
        while (true)
        {
            while (PauseToggle.IsOn) yield return null;
            if (!attempts.MoveNext()) yield break;
            yield return attempts.Current;
        }
    }

    /// <summary>A stage that fails has no line in the report, and the next one is played.</summary>
    void Finish(BatchSelectedStage stage, RunSettings settings, Exception? error)
    {
        try
        {
            if (error is null) new BatchAttemptRunOutput(runner.Outputs, settings, stage.PlayerProfile).AppendTo(batchOutputFilePath);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { error = e; }
        if (error is null) return;
        ZKDebug.LogError(error.ToString());
        stage.UpdateStatus(-1);
    }

    void EnableRunButton() => SwitchButton(isRunning: false);

    /// <summary>While the batch is played, no stage can be added or removed.</summary>
    void SwitchButton(bool isRunning)
    {
        IsPlaying = isRunning;
        RunAndAbortButton.RemoveListeners();
        RunAndAbortButton.Clicked += isRunning ? AbortBatch : RunBatch;
        RunAndAbortButton.Object.Get<Image>()!.Colour = isRunning ? AutomaticPlayerManager.redNegativeColor : AutomaticPlayerManager.greenPositiveColor;
        RunAndAbortText.Value = isRunning ? "Abort" : "Run";
        PauseToggle.Interactable = isRunning;
        PauseToggle.IsOn = false;
        foreach (var stage in chosenStages) stage.SetInteractable(!isRunning);
        BatchStageList.SetPanelLock(!isRunning);
    }
}
