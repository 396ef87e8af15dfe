/*
 * Implements three analytics interfaces that end in one Write, which adds a line with the time,
 * the service and the details as JSON. File access goes through Try: the first failure drops the
 * file, and from then on events vanish quietly while the game goes on.
 */
using System.Globalization;
using System.Text;
using System.Text.Json;
using ZKQuorl.Services;

namespace Local;

/// <summary>Writes what the three analytics services would hear side by side into one file.</summary>
public sealed class EventLog : IAppEvents, IPlayerEvents, IAttribution, IDisposable
{
    /// <summary>
    /// 1,048,576 bytes, compared only at the start, so a file can grow beyond it during a run.
    /// </summary>
    const int LongestFile = 1 << 20;

    readonly string path;
    StreamWriter? file;

    public EventLog(string folder)
    {
        path = Path.Combine(folder, "events.log");
        Try(() =>
        {
            // Has to come before the file is opened. One old file is kept, and the next move
            // overwrites it.
            if (new FileInfo(path) is { Exists: true, Length: > LongestFile }) File.Move(path, path + ".old", overwrite: true);
            file = new(path, append: true, Encoding.UTF8) { AutoFlush = true };
        });
    }

    /// <summary>What is only written down for later must stop nothing: not the start, and no save in which it's told.</summary>
    void Try(Action write)
    {
        try { write(); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Engine.Log.Warning($"Events aren't written any more: {e.Message}", path);
            // Turns later writes into nothing, so the warning doesn't come again for each event.
            file = null;
        }
    }

    void Write(string service, string what, object? details = null)
    {
        // The service is padded to nine characters, so "app" gets six spaces and the names of the
        // events line up.
        string line = string.Create(CultureInfo.InvariantCulture, $"{Time.UtcNow:HH:mm:ss.fff} {service,-9} {what}")
            + (details is null ? "" : " " + JsonSerializer.Serialize(details));
        Try(() => file?.WriteLine(line));
    }

    public bool IsInitialized { get; private set; }
    public bool Collects { get; set; }

    public void Initialize(Action done)
    {
        IsInitialized = true;
        done();
    }

    public void ActivateApp() => Write("app", "activated");
    void IAppEvents.Log(string name, IReadOnlyDictionary<string, object> parameters) => Write("app", name, parameters);
    public void LogPurchase(float amount, string currency) => Write("app", "purchase", new { amount, currency });

    /// <summary>
    /// A list of pairs becomes a JSON array of objects with Key and Value, which keeps order and
    /// repeated names. The dictionaries of the other two become one object.
    /// </summary>
    void IPlayerEvents.Log(string name, IReadOnlyList<KeyValuePair<string, object>> parameters) => Write("player", name, parameters);
    public void SetUserProperty(string name, string value) => Write("player", $"{name} = {value}");
    public void SetScreen(string screen, string screenClass) => Write("player", $"sees {screenClass} in {screen}");

    // The key stays out of the file.
    void IAttribution.Start(bool debug, string developerKey, string application, string receiver, string pushSender) =>
        Write("source", "started", new { debug, application, receiver, pushSender });
    void IAttribution.Log(string name, IReadOnlyDictionary<string, string> parameters) => Write("source", name, parameters);

    public void Dispose() => Try(() => file?.Dispose());
}
