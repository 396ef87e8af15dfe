using System.Text;
using Tools.Editor;

namespace Tools.Player;

/// <summary>Every stage there is, to be chosen for a batch, and the batches that were saved.</summary>
public sealed class BatchStageList : Component
{
    const string SAVED_BATCHES_DIRECTORY = "SavedBatches", New = "New";

    readonly List<SceneObject> stages = [];

    public BatchAutomaticPlayerManager BatchManager { get; set; } = null!;
    public required Func<string, SceneObject> TileStagePrefab { get; init; }
    public required Func<BatchAutomaticPlayerManager, StageConfig, BatchSelectedStage> TileStageSelectedPrefab { get; init; }
    public required CanvasGroup CollectPanel { get; init; }
    public required SceneObject CollectPanelContent { get; init; }
    /// <summary>Holds the chosen stages in their order.</summary>
    public required SceneObject CollectPanelChoosen { get; init; }
    public required TextField SearchField { get; init; }
    public required DropDown SavedBatchesDropdown { get; init; }
    public required Button SaveButton { get; init; }

    /// <summary>"New" for a batch that was never saved.</summary>
    public string BatchToLoadFileName => SavedBatchesDropdown.Shown;

    protected override void OnCreated()
    {
        LoadStages();
        SearchField.Changed += FilterStages;
        SavedBatchesDropdown.Options = [New];
        SavedBatchesDropdown.Value = 0;
        LoadSavedBatches();
        SavedBatchesDropdown.Changed += _ => LoadBatch();
        SaveButton.Clicked += SaveCurrentBatch;
    }

    /// <summary>Lists all stages anew, with those that were saved a moment ago.</summary>
    public void LoadStages()
    {
        foreach (var button in stages) button.Destroy();
        stages.Clear();
        foreach (var stage in StageFiles.All(SearchOption.AllDirectories))
        {
            var button = TileStagePrefab(stage.Name);
            button.Get<Button>()!.Clicked += () => StageSelected(stage);
            CollectPanelContent.Add(button);
            stages.Add(button);
        }
        FilterStages(SearchField.Value);
    }

    public void FilterStages(string filter)
    {
        foreach (var button in stages) button.Active = button.Name.Contains(filter);
    }

    /// <summary>Adds the stage to the batch, again and again if it's wanted.</summary>
    public void StageSelected(StageConfig stage)
    {
        var (tile, balancing) = (Add(stage), stage.DynamicBalancing);
        tile.NumberOfMoves = stage.NumberOfMoves;
        tile.DelayMoves = balancing.DelayedMovesThreshold;
        tile.ThresholdMoves = balancing.MovesThreshold;
        tile.MinimumProbability = balancing.MinimumDropProbability;
        tile.DoubleFruit = balancing.DoubleFruitEnabled;
        tile.MissingFruit = balancing.MissingFruitEnabled;
    }

    BatchSelectedStage Add(StageConfig stage)
    {
        var tile = TileStageSelectedPrefab(BatchManager, stage);
        CollectPanelChoosen.Add(tile.Object);
        return tile;
    }

    /// <summary>To save is locked, too: a new batch is loaded from its file at once, and what is being played would go.</summary>
    public void SetPanelLock(bool isOpen) => CollectPanel.Interactable = SavedBatchesDropdown.Interactable = SaveButton.Interactable = isOpen;

    void LoadSavedBatches()
    {
        if (Directory.Exists(SAVED_BATCHES_DIRECTORY))
            SavedBatchesDropdown.Options = [New, .. Directory.GetFiles(SAVED_BATCHES_DIRECTORY, "*.csv").Select(static f => Path.GetFileName(f)).Order(StringComparer.Ordinal)];
    }

    public void SaveCurrentBatch()
    {
        string path = BatchToLoadFileName == New ? CsvReport.FirstFree(SAVED_BATCHES_DIRECTORY, "saved_batch") : Path.Combine(SAVED_BATCHES_DIRECTORY, BatchToLoadFileName);
        Replacement.WriteWhole(path, Encoding.UTF8.GetBytes(SavedBatch.Write(BatchManager.chosenStages)));
        LoadSavedBatches();
        SavedBatchesDropdown.Value = SavedBatchesDropdown.Options.ToList().IndexOf(Path.GetFileName(path));
    }

    void LoadBatch()
    {
        foreach (var tile in CollectPanelChoosen.Children.ToArray()) tile.Destroy();
        BatchManager.RemoveAllStages();
        if (BatchToLoadFileName == New) return;
        string[] lines = File.ReadAllLines(Path.Combine(SAVED_BATCHES_DIRECTORY, BatchToLoadFileName));
        if (lines.Length == 0) ZKDebug.LogError("BatchStageList: Empty file");
        var known = StageFiles.All(SearchOption.AllDirectories);
        foreach (string line in lines.Skip(1)) SavedBatch.Read(line, known, Add);
    }
}
