namespace ZKQuorl;

public interface ISaveArchive
{
    /// <summary>A save is about to be made: everybody writes what belongs into it.</summary>
    event Action? ArchiveStarting;
    /// <summary>The files are about to be replaced: the application has to end.</summary>
    event Action? SaveRestoring;
    /// <summary>The application has to start again; with the old files, if the new ones couldn't take their places.</summary>
    event Action? SaveRestored;

    string GetCurrentSaveId();
    bool CheckCompatibility(SaveFileHeader? saveFileHeader);
    void RestoreSave(SaveFile saveFile);
    SaveFile CreateSave();
}

/// <summary>What the game adds to saves.</summary>
public interface IGameSaveManager
{
    string GetGameInformation();
    ICollection<string> GetFilesPathsToSave();
    Promise<CloudSaveConflictResult> ResolveSaveConflict(ISaveFileHeader local, ISaveFileHeader remote);
}

public enum CloudSaveConflictSolution { Cancel, Local, Remote }

public readonly record struct CloudSaveConflictResult(CloudSaveConflictSolution Solution, bool SolutionByUser);

/// <summary>Makes saves of all that the player has reached, and puts them back.</summary>
public sealed class ZKSaveArchive(
    IGameSaveManager gameSaveManager, IFixtureVersionsProvider fixtureVersionsProvider, ICollection<string> libraryFilePaths) : ISaveArchive, IZKAppComponent
{
    const string CURRENT_SAVE_ID = "zk_currentSaveId";

    readonly ICollection<string> libraryPaths = libraryFilePaths ?? throw new ArgumentNullException(nameof(libraryFilePaths));
    readonly IGameSaveManager gameSaveManager = gameSaveManager ?? throw new ArgumentNullException(nameof(gameSaveManager));
    readonly IFixtureVersionsProvider fixtureVersionsProvider = fixtureVersionsProvider ?? throw new ArgumentNullException(nameof(fixtureVersionsProvider));

    public event Action? ArchiveStarting, SaveRestoring, SaveRestored;

    /// <summary>Made once for an installation. It goes into saves and comes back with them.</summary>
    public string GetCurrentSaveId()
    {
        if (ZKPlayerPrefs.Instance.TryGet(CURRENT_SAVE_ID, out string? id)) return id!;
        id = Services.ZKAnalytics.GenerateUniqueString();
        ZKPlayerPrefs.Set(CURRENT_SAVE_ID, id);
        return id;
    }

    /// <summary>False for a save from a newer version of the game.</summary>
    public bool CheckCompatibility(SaveFileHeader? saveFileHeader) =>
        saveFileHeader is not null
        && saveFileHeader.GameFixtureVersion <= fixtureVersionsProvider.GameFixtureVersion
        && saveFileHeader.LibraryFixtureVersion <= fixtureVersionsProvider.ZKFixtureVersion;

    List<string> FilePaths
    {
        get
        {
            var gameFilePaths = gameSaveManager.GetFilesPathsToSave();
            gameFilePaths.ThrowIfNull(nameof(gameFilePaths));
            return [.. gameFilePaths.Union(libraryPaths)];
        }
    }

    public SaveFile CreateSave()
    {
        var paths = FilePaths;
        ArchiveStarting?.Invoke();
        // Asked before the files are read: an identifier that is made now must be in them.
        var id = GetCurrentSaveId();
        ZKDatabase.CompleteFiles();
        return SaveFileBuilder.CreateSaveFile(
            paths, fixtureVersionsProvider.GameFixtureVersion, fixtureVersionsProvider.ZKFixtureVersion, gameSaveManager.GetGameInformation(), id);
    }

    public void RestoreSave(SaveFile saveFile)
    {
        saveFile.ThrowIfNull(nameof(saveFile));
        if (!CheckCompatibility(saveFile.Header)) throw new InvalidOperationException("Save file not compatible.");
        // A save says what it holds, but only the game says what belongs into one.
        var files = FilePaths.Where(saveFile.FilesInSave.ContainsKey).ToDictionary(path => path, path => saveFile.FilesInSave[path]);
        if (files.Count == 0) throw new InvalidDataException("The save holds nothing of the game.");
        try
        {
            saveFile.ThrowIfDamaged();
            Replace(files);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            World.Current.Platform.Tell(Disk.Explain(World.Current.Data));
            throw;
        }
    }

    void Replace(Dictionary<string, byte[]> files)
    {
        try
        {
            SaveRestoring?.Invoke();
            Replacement.Write(files);
        }
        finally { SaveRestored?.Invoke(); }
    }
}

public static class ZKSaveArchiveFactory
{
    public static ZKSaveArchive Create(
        IGameSaveManager gameSaveManager, IFixtureVersionsProvider fixtureVersionsProvider, ICollection<string> libraryFilePaths) =>
        new(gameSaveManager, fixtureVersionsProvider, libraryFilePaths);
}
