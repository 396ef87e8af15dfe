/*
 * Keeps values as text in one JSON object, which is read from its file on first use. Set changes
 * only that object and marks it as changed; Write then turns the whole of it into text and queues
 * it for the disk. Finish does the same and waits until the queue is done.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Engine;

/// <summary>Small things that this machine remembers: flags, numbers, short texts.</summary>
public static class Preferences
{
    static PreferenceFile File => World.Current.Preferences;

    /// <summary>What was set last, or <paramref name="otherwise"/> when there is nothing or something of another type.</summary>
    public static T Get<T>(string key, T otherwise) where T : IParsable<T> =>
        T.TryParse(File.Values[key]?.ToString(), CultureInfo.InvariantCulture, out var value) ? value : otherwise;

    /// <summary>
    /// Written without regard to the system's language, as Get parses it: 0.5 never becomes "0,5".
    /// </summary>
    public static void Set<T>(string key, T value) where T : IParsable<T> =>
        File.Change(v => v[key] = string.Create(CultureInfo.InvariantCulture, $"{value}"));
}

/// <summary>Writes the changes of a frame together, on another thread, and never half of them.</summary>
sealed class PreferenceFile(string path)
{
    static readonly JsonSerializerOptions readable = new() { WriteIndented = true };
    /// <summary>
    /// A key that is there twice makes parsing fail, so the file is handled as broken.
    /// </summary>
    static readonly JsonDocumentOptions strict = new() { AllowDuplicateProperties = false };

    Task written = Task.CompletedTask;
    JsonObject? values;
    bool changed;

    public JsonObject Values => values ??= Read();

    public void Change(Action<JsonObject> change)
    {
        change(Values);
        changed = true;
    }

    JsonObject Read()
    {
        // No file, or JSON that isn't an object, such as [1], gives an empty set without a report.
        try { return File.Exists(path) ? JsonNode.Parse(File.ReadAllBytes(path), documentOptions: strict) as JsonObject ?? [] : []; }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Error("The preferences can't be read and start anew", path, e);
            // The next write replaces the file, so its broken text is kept beside it.
            if (e is JsonException) File.Copy(path, path + ".broken", true);
            return [];
        }
    }

    public void Write()
    {
        // The text is made here, before the other thread starts, so later changes can't disturb
        // it.
        if (changed) Send(Values.ToJsonString(readable));
        changed = false;
    }

    /// <summary>
    /// Each write waits for the one before: older text can't land on newer, and two never share the
    /// ".new" file.
    /// </summary>
    void Send(string text) => written = written.ContinueWith(_ => Write(text), TaskScheduler.Default);

    void Write(string text)
    {
        try
        {
            using (var file = new FileStream(path + ".new", FileMode.Create))
            {
                file.Write(System.Text.Encoding.UTF8.GetBytes(text));
                file.Flush(flushToDisk: true);
            }
            // Only a file that is complete and flushed takes the old one's place.
            File.Move(path + ".new", path, true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Error("The preferences can't be written", path, e); }
    }

    public void Finish()
    {
        Write();
        written.Wait();
    }
}
