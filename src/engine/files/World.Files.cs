namespace Engine;

public sealed partial class World
{
    ContentFolder? content;
    string? data;
    HttpClient? client;
    PreferenceFile? preferences;
    Terms? terms;

    internal ResourceCache Loaded { get; } = new();
    internal Works Works { get; }
    internal HttpClient Client => client ??= new(Network ?? new SocketsHttpHandler()) { Timeout = Timeout.InfiniteTimeSpan };
    internal PreferenceFile Preferences => preferences ??= new(System.IO.Path.Combine(Data, "preferences.json"));

    internal Terms Terms => terms ??= new(Content);

    public ContentFolder Content { get => content ??= ContentFolder.Find(); init => content = value; }

    /// <summary>The player's files. A world that isn't given a folder gets an empty one that goes with the program.</summary>
    public string Data { get => data ??= Passing(); init => data = Directory.CreateDirectory(value).FullName; }

    /// <summary>Answers web requests in place of the real network.</summary>
    public HttpMessageHandler? Network { get; init; }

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
