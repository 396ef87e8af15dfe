namespace ZKQuorl;

/// <summary>Where a file is looked for: in what comes with the game, among the player's files, beside the program.</summary>
public enum BaseFolder { StreamingAssets, PersistentDataPath, DataPath }

public static partial class Utils
{
    public static string TranslateBaseFolder(BaseFolder folder) => folder switch
    {
        BaseFolder.StreamingAssets => World.Current.Content.Root,
        BaseFolder.PersistentDataPath => World.Current.Data,
        BaseFolder.DataPath => AppContext.BaseDirectory,
        _ => "",
    };

    /// <summary>Joins two parts with one separator, whether or not they bring theirs.</summary>
    public static string MergePath(string first, string second)
    {
        char separator = Path.DirectorySeparatorChar;
        if (first.EndsWith(separator)) first = first[..^1];
        return first + separator + (second.StartsWith(separator) ? second[1..] : second);
    }

    public static string CombinePath(params string[]? parts) => parts is null ? "" : Path.Combine(parts);

    public static string GetParentFolder(string folderPath) => Path.GetDirectoryName(folderPath) ?? "";

    public static void CreateFolderStructure(string folderPath) => Directory.CreateDirectory(folderPath);

    /// <summary>Reads a file of that folder. With a full path the folder doesn't matter.</summary>
    public static string ReadTextFile(string relativePath, BaseFolder folder) => File.ReadAllText(Path.Combine(TranslateBaseFolder(folder), relativePath));

    /// <summary>The player's copy, made from the given one when there is none yet.</summary>
    public static string ReadCachedTextFile(string relativePath, BaseFolder fallback, BaseFolder cache)
    {
        if (!File.Exists(In(cache, relativePath))) RestoreFileFromDefault(relativePath, relativePath, fallback, cache);
        return ReadTextFile(relativePath, cache);
    }

    public static void RestoreFileFromDefault(
        string sourceFile, string destinationFile, BaseFolder sourceFolder, BaseFolder destinationFolder, Action? completed = null)
    {
        var destination = In(destinationFolder, destinationFile);
        CreateFolderStructure(GetParentFolder(destination));
        Replacement.WriteWhole(destination, File.ReadAllBytes(In(sourceFolder, sourceFile)));
        completed?.Invoke();
    }

    public static void isFileInStreamingAssets(string filePath, Action<bool> callback) => callback(File.Exists(In(BaseFolder.StreamingAssets, filePath)));

    public static void ReadFileInStreamingAssets(string filePath, Action<string> callback) => callback(ReadTextFile(filePath, BaseFolder.StreamingAssets));

    static string In(BaseFolder folder, string path) => MergePath(TranslateBaseFolder(folder), path);
}
