using System.Text.Json;
using Tools;

namespace Lunvik.QA;

/// <summary>Starts the game from a prepared save. In a working copy, testers also make them: they come with the next build.</summary>
public sealed class QASaveTool : Component
{
    const string SAVE_MANIFEST = "savesManifest.json", SAVE_DIRECTORY = "SAVES";

    public required Template savedStatePanelPrefab { get; init; }
    public required SceneObject rows { get; init; }
    public required TextField saveStateNameField { get; init; }
    public required Button createSaveButton { get; init; }

    public static string SaveFilePath => Path.Combine(World.Current.Content.Root, SAVE_DIRECTORY);
    public static string SaveFileManifestPath => Path.Combine(World.Current.Content.Root, SAVE_MANIFEST);

    /// <summary>A game that is given away has its content beside it, and leaves it as it is.</summary>
    static bool IsWorkingCopy => !Directory.Exists(Path.Combine(AppContext.BaseDirectory, "content"));

    protected override void OnStarted()
    {
        foreach (string name in ReadManifest()) CreateLoadButton(name);
        createSaveButton.Object.Active = saveStateNameField.Object.Active = IsWorkingCopy;
        createSaveButton.Clicked += CreateSave;
        createSaveButton.Interactable = false;
        saveStateNameField.Changed += name => createSaveButton.Interactable = name != "";
    }

    static string[] ReadManifest()
    {
        try { return JsonSerializer.Deserialize<string[]>(File.ReadAllText(SaveFileManifestPath)) ?? []; }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or JsonException)
        {
            ZKDebug.LogError($"{SaveFileManifestPath} can't be read: {e.Message}");
            return [];
        }
    }

    /// <summary>Keeps the game as it is now under the name in the field.</summary>
    public void CreateSave()
    {
        if (!IsWorkingCopy)
        {
            ZKDebug.LogWarning("Cant create save on device!");
            return;
        }
        string name = saveStateNameField.Value;
        if (name == "") ZKDebug.LogError("Cant save with empty name!");
        else if (FolderOf(name) is not { } folder) return;
        else if (Directory.Exists(folder)) ZKDebug.LogError("Cant create save with same !");
        else
        {
            Directory.CreateDirectory(folder);
            WriteManifest();
            SaveGame(name);
            CreateLoadButton(name);
        }
    }

    static void WriteManifest() =>
        File.WriteAllText(SaveFileManifestPath, ZKObjectSerializer.Instance.SerializeToJson(Directory.GetDirectories(SaveFilePath).Select(Path.GetFileName).Order(StringComparer.Ordinal).ToList()));

    public static void SaveGame(string saveName)
    {
        if (FolderOf(saveName) is not { } folder) return;
        if (!Directory.Exists(folder))
        {
            ZKDebug.LogError("Cant save on null directory!");
            return;
        }
        foreach (var (file, content) in NewBeginning.Copy()) Replacement.WriteWhole(Path.Combine(folder, Path.GetFileName(file)), content);
    }

    public void CreateLoadButton(string saveName)
    {
        var row = ZKApp.InstanceManager.InstantiateAs<QASavedState>(savedStatePanelPrefab, rows)!;
        row.Object.Name = row.SavedGameName.Value = saveName;
        row.DeleteButton.Object.Active = row.OverwriteButton.Object.Active = IsWorkingCopy;
        row.LoadButton.Clicked += () => LoadGame(saveName);
        row.OverwriteButton.Clicked += () =>
        {
            SaveGame(saveName);
            row.OverwriteButton.Object.GetInChildren<Text>()!.Value = "Done";
        };
        row.DeleteButton.Clicked += () =>
        {
            if (!IsWorkingCopy) return;
            DeleteSave(saveName);
            row.Object.Destroy();
        };
    }

    public static void DeleteSave(string saveName)
    {
        if (FolderOf(saveName) is not { } folder || !Directory.Exists(folder)) return;
        Directory.Delete(folder, true);
        WriteManifest();
    }

    /// <summary>All of it is read before anything of the player's is touched.</summary>
    public static void LoadGame(string saveName)
    {
        if (FolderOf(saveName) is not { } folder) return;
        try { NewBeginning.With(NewBeginning.Files.ToDictionary(static file => file, file => File.ReadAllBytes(Path.Combine(folder, Path.GetFileName(file))))); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { ZKDebug.LogError($"{saveName} can't be loaded: {e.Message}"); }
    }

    static string? FolderOf(string saveName) => FileName.IsPlain(saveName) ? Path.Combine(SaveFilePath, saveName) : null;

    [Template("QATools/House/Saves")]
    static SceneObject Build()
    {
        var (name, create) = (Plain.Field("", 560, 72, "name of a new save"), QALook.Key("Save", 240, Plain.Green));
        var list = Plain.List(QALook.Width, 810, 12);
        return QALook.Tool(Kit.Row(24, name, create), list).With(_ => new QASaveTool
        {
            savedStatePanelPrefab = Template.At("QATools/SavedState")!, rows = list.Below("Content"), saveStateNameField = name.Get<TextField>()!, createSaveButton = create.Get<Button>()!,
        });
    }
}

/// <summary>One prepared save.</summary>
public sealed class QASavedState : Component
{
    public required Text SavedGameName { get; init; }
    public required Button OverwriteButton { get; init; }
    public required Button DeleteButton { get; init; }
    public required Button LoadButton { get; init; }

    [Template("QATools/SavedState")]
    static SceneObject Build()
    {
        var (load, overwrite, delete) = (QALook.Key("Load", 130, Plain.Green), QALook.Key("Overwrite", 190), QALook.Key("Delete", 140, Plain.Red));
        var line = QALook.Line("", overwrite, delete, load);
        return line.With(_ => new QASavedState { SavedGameName = line.Text("What"), OverwriteButton = overwrite.Get<Button>()!, DeleteButton = delete.Get<Button>()!, LoadButton = load.Get<Button>()! });
    }
}
