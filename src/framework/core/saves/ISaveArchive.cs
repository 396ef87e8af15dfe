namespace ZKQuorl;

public interface ISaveArchive
{
    /// <summary>Everybody writes now what belongs into a save.</summary>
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
