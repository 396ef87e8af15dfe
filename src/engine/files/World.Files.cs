namespace Engine;

public sealed partial class World
{
    ContentFolder? content;
    string? data;

    internal ResourceCache Loaded { get; } = new();

    public ContentFolder Content { get => content ??= ContentFolder.Find(); init => content = value; }

    /// <summary>The player's files. A world that isn't given a folder gets an empty one that goes with the program.</summary>
    public string Data { get => data ??= Passing(); init => data = Directory.CreateDirectory(value).FullName; }

    static string Passing()
    {
        var folder = Directory.CreateTempSubdirectory("world").FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) =>
        {
            try { Directory.Delete(folder, true); }
            catch (IOException) { }
        };
        return folder;
    }
}
