/*
 * The world's share of files, settings, texts and network. Most of it is made on first use, so
 * whatever is set at construction counts before anything is read from it.
 */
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
    /// <summary>
    /// The client has no time limit of its own, as each WebCall brings its own through its token.
    /// </summary>
    internal HttpClient Client => client ??= new(Network ?? new SocketsHttpHandler()) { Timeout = Timeout.InfiniteTimeSpan };
    internal PreferenceFile Preferences => preferences ??= new(System.IO.Path.Combine(Data, "preferences.json"));

    internal Terms Terms => terms ??= new(Content, Platform.Language);

    public ContentFolder Content { get => content ??= ContentFolder.Find(); init => content = value; }

    /// <summary>The player's files.</summary>
    public string Data { get => data ??= Directory.CreateDirectory(Platform.DataFolder).FullName; init => data = Directory.CreateDirectory(value).FullName; }

    /// <summary>Answers web requests in place of the real network.</summary>
    public HttpMessageHandler? Network { get; init; }
}
