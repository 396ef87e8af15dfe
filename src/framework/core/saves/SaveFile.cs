namespace ZKQuorl;

/// <summary>Files of the player with a header that tells where they come from.</summary>
public sealed class SaveFile
{
    public SaveFileHeader Header { get; set; } = new();

    /// <summary>Contents by full path; by path within the data folder once the archive has been encoded.</summary>
    public Dictionary<string, byte[]> FilesInSave { get; set; } = [];

    internal void ThrowIfDamaged()
    {
        foreach (var (path, content) in FilesInSave)
            if (Path.GetExtension(path) == ".db" && !ZKDatabase.IsSound(content)) throw new InvalidDataException($"{Path.GetFileName(path)} is damaged in this save.");
    }
}

/// <summary>What a player needs to choose between two saves.</summary>
public interface ISaveFileHeader
{
    DateTime UtcTimestamp { get; set; }
    string? GameInformationText { get; set; }
}

/// <summary>Written as JSON in this order.</summary>
public sealed class SaveFileHeader : ISaveFileHeader
{
    [ZKSerializeName("engine")] public string? GameEngine { get; set; }
    /// <summary>The files as they follow the header.</summary>
    [ZKSerializeName("order")] public ICollection<string>? FilesOrder { get; set; }
    [ZKSerializeName("sizes")] public Dictionary<string, int>? FileSizes { get; set; }
    [ZKSerializeName("metadataVersion")] public int ArchiveFixtureVersion { get; set; }
    [ZKSerializeName("contentsVersion")] public int GameFixtureVersion { get; set; }
    [ZKSerializeName("zkVersion")] public int LibraryFixtureVersion { get; set; }
    [ZKSerializeName("gameInformationText")] public string? GameInformationText { get; set; }
    /// <summary>Tells which installation made the save.</summary>
    [ZKSerializeName("cloudSaveID")] public string? CloudSaveID { get; set; }
    [ZKSerializeName("timestamp")] public DateTime UtcTimestamp { get; set; }
}
