using ZKQuorl;
using ZKQuorl.Services;

namespace Lunvik.Start;

/// <summary>Says which files hold a player's progress.</summary>
public sealed class LunvikGameInformation : IGameSaveManager
{
    public ICollection<string> GetFilesPathsToSave() => [Path.Combine(World.Current.Data, "GameDB.db"), Path.Combine(World.Current.Data, "ZKDatabase.db")];

    public string GetGameInformation() =>
        string.Concat(ZKPlayerPrefs.GetAllUserPrefs().Select(p => "[ {0}, {1} ]\n".FormatInvariant(p.id, p.data)));

    /// <summary>Nobody is asked when only this machine has been played on.</summary>
    public Promise<CloudSaveConflictResult> ResolveSaveConflict(ISaveFileHeader local, ISaveFileHeader remote) =>
        CloudSaveServices.Knows(remote)
            ? Promise<CloudSaveConflictResult>.Resolved(new(CloudSaveConflictSolution.Local, SolutionByUser: false))
            : Template.At("CloudSaveConflict")!.Copy().Get<CloudSaveConflictManualSolver>()!.RequestSolution(local, remote);
}
