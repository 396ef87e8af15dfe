using ZKQuorl;

namespace Lunvik.Start;

/// <summary>Says which files hold a player's progress.</summary>
public sealed class LunvikGameInformation : IGameSaveManager
{
    public ICollection<string> GetFilesPathsToSave() => [Path.Combine(World.Current.Data, "GameDB.db"), Path.Combine(World.Current.Data, "ZKDatabase.db")];

    public string GetGameInformation() =>
        string.Concat(ZKPlayerPrefs.GetAllUserPrefs().Select(p => "[ {0}, {1} ]\n".FormatInvariant(p.id, p.data)));

    public Promise<CloudSaveConflictResult> ResolveSaveConflict(ISaveFileHeader local, ISaveFileHeader remote) => throw new NotImplementedException();
}
