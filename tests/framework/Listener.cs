/*
 * Subscribes to the engine's log when made and unsubscribes on Dispose, keeping the text of each
 * line under a lock so that writing and searching on different threads can't collide.
 */
namespace Framework.Tests;

/// <summary>Hears what is logged while it is there.</summary>
sealed class Listener : IDisposable
{
    readonly List<string> lines = [];

    public Listener() => Engine.Log.Written += Note;

    void Note(LogLine line)
    {
        lock (lines) lines.Add(line.Text);
    }

    public bool Heard(string text)
    {
        lock (lines) return lines.Exists(line => line.Contains(text));
    }

    public void Dispose() => Engine.Log.Written -= Note;
}
