using System.Text.Json;

namespace Tools.Editor;

/// <summary>All stages that can be opened: the designers' files, and those of the game.</summary>
public sealed class StageLoadPanel : Component
{
    const string SELECTED_STAGE_LABEL_PATTERN = "Selected stage: {0}";

    StageListItem? mSelectedStageItem;

    public event Action<StageListItem?>? OnSelectedStageChanged;

    public required SceneObject ScrollContent { get; init; }
    public required TextField SearchInput { get; init; }
    public required Func<string, SceneObject> ListItemPrefab { get; init; }
    public required Text SelectedStageLabel { get; init; }
    public required Button LoadButton { get; init; }

    /// <summary>Shows and hides this panel.</summary>
    public required Toggle StageLoadToggle { get; init; }

    public List<StageListItem> stageItems { get; } = [];

    public StageListItem? selectedStageItem
    {
        get => mSelectedStageItem;
        private set
        {
            mSelectedStageItem = value;
            OnSelectedStageChanged?.Invoke(value);
        }
    }

    protected override void OnCreated()
    {
        SearchInput.Changed += OnSearchFieldValueChanged;
        OnSelectedStageChanged += HandleOnSelectedStageChanged;
        LoadButton.Clicked += HandleOnLoadButtonClick;
        ReloadStages();
    }

    /// <summary>Whoever opens it chooses anew.</summary>
    protected override void OnEnabled()
    {
        selectedStageItem?.SetSelected(false);
        selectedStageItem = null;
    }

    public void ReloadStages()
    {
        SearchInput.Value = "";
        CleanStageList();
        FillStageList(StageFiles.All(SearchOption.TopDirectoryOnly));
    }

    public void CleanStageList()
    {
        foreach (var item in stageItems) item.Object.Destroy();
        stageItems.Clear();
    }

    public static List<StageConfig> LoadJsonSerializedStages(SearchOption folders)
    {
        List<StageConfig> stages = [];
        foreach (string file in Directory.EnumerateFiles(StageFiles.Folder, "*.json", folders))
        {
            try
            {
                if (StageSerializerManager.ParseStageInJsonPath(file) is { } stage) stages.Add(stage);
            }
            // One that can't be read must not hide the others.
            catch (Exception e) when (e is JsonException or InvalidOperationException or FormatException or IOException or UnauthorizedAccessException)
            {
                Log.Error($"{Path.GetFileName(file)} is no stage", null, e);
            }
        }
        return stages;
    }

    public void FillStageList(IEnumerable<StageConfig> stages)
    {
        foreach (var stage in stages) CreateNewStageListItem(stage);
    }

    public void CreateNewStageListItem(StageConfig stageConfig)
    {
        var row = ListItemPrefab(stageConfig.Name);
        row.Add(new StageListItem { SelectedBackground = row.Below("Lit"), SelectButton = row.Get<Button>()!, Text = row.GetInChildren<Text>()!, Stage = stageConfig });
        ScrollContent.Add(row);
        var item = row.Get<StageListItem>()!;
        item.OnSelect += OnItemSelected;
        stageItems.Add(item);
    }

    public void OnItemSelected(StageListItem item)
    {
        selectedStageItem?.SetSelected(false);
        item.SetSelected(true);
        selectedStageItem = item;
        SelectedStageLabel.Value = SELECTED_STAGE_LABEL_PATTERN.FormatInvariant(item.Stage.Name);
    }

    void HandleOnSelectedStageChanged(StageListItem? newValue) => LoadButton.Interactable = newValue is not null;

    void OnSearchFieldValueChanged(string searchTerm)
    {
        foreach (var item in stageItems) item.Object.Active = item.Text.Value.Contains(searchTerm, StringComparison.OrdinalIgnoreCase);
    }

    void HandleOnLoadButtonClick()
    {
        string name = selectedStageItem!.Stage.Name;
        StageLoadToggle.IsOn = false;
        StageSerializerManager.instance.OpenSafely(name);
    }
}

/// <summary>One stage in the list.</summary>
public sealed class StageListItem : Component
{
    public event Action<StageListItem>? OnSelect;

    public required SceneObject SelectedBackground { get; init; }
    public required Text Text { get; init; }
    public required Button SelectButton { get; init; }
    public required StageConfig Stage { get; init; }

    protected override void OnCreated()
    {
        SelectButton.Clicked += OnSelectButtonClick;
        SetSelected(false);
    }

    public void SetSelected(bool selected) => SelectedBackground.Active = selected;
    public void OnSelectButtonClick() => OnSelect?.Invoke(this);
}
