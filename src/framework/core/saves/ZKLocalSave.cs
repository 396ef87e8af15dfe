namespace ZKQuorl;

/// <summary>A save slot on this machine. Two with the same file are the same.</summary>
public sealed class SaveFileInfo : IEquatable<SaveFileInfo>
{
    public SaveFileInfo(string gameInformation, string path)
    {
        gameInformation.ThrowIfNull(nameof(gameInformation));
        path.ThrowIfNullOrEmpty(nameof(path));
        (GameInformation, ArchivePath) = (gameInformation, path);
    }

    public string GameInformation { get; }
    public string ArchivePath { get; }

    public bool Equals(SaveFileInfo? other) => other?.ArchivePath == ArchivePath;
    public override bool Equals(object? other) => Equals(other as SaveFileInfo);
    public override int GetHashCode() => ArchivePath.GetHashCode();
}

public interface IZKLocalSave
{
    IReadOnlyCollection<SaveFileInfo> GetSaveFiles();
    SaveFileInfo Save();
    void Load(SaveFileInfo saveFileInfo);
}

/// <summary>Saves as files in a folder.</summary>
public sealed class ZKLocalSave(ISaveArchive saveArchive, ISaveFileEncoder fileEncoder, string saveFilesPath) : IZKLocalSave, IZKAppComponent
{
    const string Ending = ".zksavearchive";

    readonly ISaveArchive saveArchive = saveArchive ?? throw new ArgumentNullException(nameof(saveArchive));
    readonly string saveFilesPath = saveFilesPath ?? throw new ArgumentNullException(nameof(saveFilesPath));
    readonly ISaveFileEncoder fileEncoder = fileEncoder ?? throw new ArgumentNullException(nameof(fileEncoder));
    readonly HashSet<SaveFileInfo> saveFilePathsByFileInfo = [];

    public IReadOnlyCollection<SaveFileInfo> GetSaveFiles() => saveFilePathsByFileInfo;

    public SaveFileInfo Save()
    {
        var save = saveArchive.CreateSave();
        var content = fileEncoder.Encode(save);
        var path = Path.Combine(saveFilesPath, save.Header.CloudSaveID!.RemoveInvalidFileNameCharacters() + Ending);
        Directory.CreateDirectory(saveFilesPath);
        Replacement.WriteWhole(path, content);
        var info = new SaveFileInfo(save.Header.GameInformationText!, path);
        saveFilePathsByFileInfo.Add(info);
        return info;
    }

    public void Load(SaveFileInfo saveFileInfo)
    {
        if (!saveFilePathsByFileInfo.Contains(saveFileInfo)) throw new ArgumentException("FileInfo corresponding file do not exist.");
        try { saveArchive.RestoreSave(Read(saveFileInfo.ArchivePath)); }
        catch (Exception e)
        {
            this.LogError("{0} can't be restored: {1}", saveFileInfo.ArchivePath, e.Message);
            throw;
        }
    }

    public void Initialize()
    {
        saveFilePathsByFileInfo.Clear();
        if (!Directory.Exists(saveFilesPath)) return;
        foreach (var path in Directory.EnumerateFiles(saveFilesPath, "*" + Ending))
            try { saveFilePathsByFileInfo.Add(new(Read(path).Header.GameInformationText!, path)); }
            catch (Exception e) { this.LogWarning("{0} is no save and is passed over: {1}", path, e.Message); }
    }

    SaveFile Read(string path) => fileEncoder.Decode(File.ReadAllBytes(path));
}
