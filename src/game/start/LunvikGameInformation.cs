namespace Lunvik.Start;

/// <summary>Says which files hold a player's progress.</summary>
public sealed class LunvikGameInformation : IGameSaveManager
{
    public ICollection<string> GetFilesPathsToSave() => [GameDatabase.FilePath, LibraryDatabase.FilePath];

    public string GetGameInformation() =>
        string.Concat(ZKPlayerPrefs.GetAllUserPrefs().Select(p => "[ {0}, {1} ]\n".FormatInvariant(p.id, p.data)));

    /// <summary>Nobody is asked when only this machine has been played on, nor in the middle of a level that began meanwhile.</summary>
    public Promise<CloudSaveConflictResult> ResolveSaveConflict(ISaveFileHeader local, ISaveFileHeader remote)
    {
        if (CloudSaveServices.Knows(remote)) return Decided(CloudSaveConflictSolution.Local);
        if (!FollowingSave.MayTakeOver) return Decided(CloudSaveConflictSolution.Cancel);
        // It was made a moment ago, for this question. Its file changes only when somebody plays here.
        local.UtcTimestamp = File.GetLastWriteTimeUtc(GameDatabase.FilePath);
        return Template.At("CloudSaveConflict")!.Copy().Get<CloudSaveConflictManualSolver>()!.RequestSolution(local, remote);
    }

    static Promise<CloudSaveConflictResult> Decided(CloudSaveConflictSolution solution) =>
        Promise<CloudSaveConflictResult>.Resolved(new(solution, SolutionByUser: false));
}
