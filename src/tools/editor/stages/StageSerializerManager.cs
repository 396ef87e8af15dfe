using System.Collections;

namespace Tools.Editor;

/// <summary>Turns what is painted and typed into a stage and back, and knows which stage is open.</summary>
public sealed partial class StageSerializerManager : EditorPart<StageSerializerManager>
{
    public const string NEW_STAGE_PRISTINE_NAME = "new", CONFIRMATION_TITLE = "Are you sure?";
    public const string NEW_STAGE_MESSAGE = "If you confirm, you will lose any unsaved changes.";
    public const string SAVE_STAGE_MESSAGE = "If you confirm, you will override the current stage or create a new one.";
    const string PUBLISH_MESSAGE = "If you confirm, the stage is saved and becomes a part of the game.";

    /// <summary>The preference that names the stage to open.</summary>
    public const string CurrentStage = "zkquorlmatch3_currentStage";

    const string TestStages = "TestResources/";

    bool isCommanded;

    /// <summary>A stage has been loaded; null stands for a new one.</summary>
    public event Action<StageConfig?>? StageSelected;

    public required Text LoadedStageNameLabel { get; init; }
    public required TileEditorManager TileEditorManager { get; init; }
    public required StageLoadPanel StageLoadPanel { get; init; }
    public required ConfirmationPopup ConfirmationPopup { get; init; }
    public required StageEditorPlayButton StagePlayButton { get; init; }
    public required SpotlightBoosterEditorController spotlightBoosterEditorController { get; init; }
    public required TextField tagsInput { get; init; }

    /// <summary>As it was loaded or saved last.</summary>
    public StageConfig? currentStage { get; private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        StagePlayButton.SetStageSerializerManager(this);
    }

    protected override void OnStarted() => Run(OpenLastStage());

    IEnumerator OpenLastStage()
    {
        // The panels fill their lists first.
        yield return null;
        LoadStage(Preferences.Get(CurrentStage, NEW_STAGE_PRISTINE_NAME));
        yield return Watch();
    }

    protected override void OnUpdate()
    {
        // A capital S in a field is a letter, but with Control it's a command everywhere.
        bool wasCommanded = isCommanded;
        isCommanded = Input.IsDown(Key.Control) && Input.IsDown(Key.S);
        if (isCommanded ? !wasCommanded : Input.IsDown(Key.Shift) && Input.IsDown(Key.S) && !Input.IsWriting) SaveStage();
    }

    public void SafeSaveStage() => ConfirmationPopup.Show(CONFIRMATION_TITLE, SAVE_STAGE_MESSAGE, () => SaveStage());
    public void SafeCreateNewStage() => ConfirmationPopup.Show(CONFIRMATION_TITLE, NEW_STAGE_MESSAGE, () => LoadStage(""));

    /// <summary>Players get a stage only from the game's own files, so this writes it there.</summary>
    public void SafePublish() => ConfirmationPopup.Show(CONFIRMATION_TITLE, PUBLISH_MESSAGE, () =>
    {
        if (!SaveStage()) return;
        try { StageFiles.Publish(currentStage!); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Refuse(e.Message); }
    });

    /// <summary>It asks first: every stage is opened for that, and what is on the board is lost.</summary>
    public void SafeReSaveAllStages() => ConfirmationPopup.Show(CONFIRMATION_TITLE, NEW_STAGE_MESSAGE, ReSaveAllStages);

    /// <summary>Null when there is no such file. Who copies or renames one names the stage with it.</summary>
    public static StageConfig? ParseStageInJsonPath(string jsonPath)
    {
        if (!File.Exists(jsonPath)) return null;
        var stage = StageJson.Read(File.ReadAllText(jsonPath));
        stage.Name = Path.GetFileNameWithoutExtension(jsonPath);
        return stage;
    }

    /// <summary>The small stages for tests come first, then the designers' files, then the game's own.</summary>
    public static StageConfig? GetStageConfig(int stageId)
    {
        string name = "Stage" + stageId;
        return Resources.Load<StageConfig>(TestStages + name) ?? ParseStageInJsonPath(StageFiles.PathOf(name)) ?? StageFiles.Find(name);
    }

    public static bool StageFileExists(string filename) => StageFiles.Find(filename) is not null || File.Exists(StageFiles.PathOf(filename));

    /// <summary>The first name from this number on that no stage has.</summary>
    public static string GetNewStageName(int index) => FirstFree("Stage", index);

    static string FirstFree(string name, int index)
    {
        while (StageFileExists(name + index)) index++;
        return name + index;
    }

    /// <summary>Gives every stage of the game a file of its own.</summary>
    public void ReSaveAllStages()
    {
        foreach (var stage in Resources.LoadAll<StageConfig>(StageFiles.BuiltIn))
        {
            LoadStage(stage.Name);
            // A file that can't be read stays as it is.
            if (currentStage is not null) SaveStage();
        }
    }
}
