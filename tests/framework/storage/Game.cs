using ZKQuorl;

namespace Framework.Tests;

/// <summary>A game with files to save.</summary>
sealed class Game(params string[] files) : IGameSaveManager, IFixtureVersionsProvider
{
    public int GameFixtureVersion { get; set; } = 10;
    public int ZKFixtureVersion => 1;
    public string GetGameInformation() => "12 coins";
    public ICollection<string> GetFilesPathsToSave() => files;
    public Promise<CloudSaveConflictResult> ResolveSaveConflict(ISaveFileHeader local, ISaveFileHeader remote) => throw new NotImplementedException();
}
