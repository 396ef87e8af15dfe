namespace ZKQuorl;

public static class SaveFileBuilder
{
    const string Engine = "quorl";

    public static SaveFile CreateSaveFile(
        ICollection<string> filePaths, int gameFixtureVersion, int libraryFixtureVersion, string gameInformationText, string saveId)
    {
        ArgumentNullException.ThrowIfNull(filePaths);
        if (filePaths.Count == 0) throw new ArgumentException("The list of paths is empty.");

        Dictionary<string, byte[]> files = [];
        foreach (var path in filePaths) files.Add(path, Read(path));
        var header = new SaveFileHeader
        {
            FilesOrder = filePaths,
            FileSizes = files.ToDictionary(file => file.Key, file => file.Value.Length),
            GameFixtureVersion = gameFixtureVersion,
            LibraryFixtureVersion = libraryFixtureVersion,
            GameInformationText = gameInformationText,
            CloudSaveID = saveId,
            UtcTimestamp = Time.UtcNow,
        };
        ComplementHeaderWithDefaultValues(header);
        return new() { Header = header, FilesInSave = files };
    }

    public static void ComplementHeaderWithDefaultValues(SaveFileHeader header)
    {
        if (string.IsNullOrEmpty(header.GameEngine)) header.GameEngine = Engine;
    }

    // The databases stay open, so others may still write.
    static byte[] Read(string path)
    {
        using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        var content = new byte[file.Length];
        file.ReadExactly(content);
        return content;
    }
}
