using System.Collections;

namespace Engine;

/// <summary>A scene on its way in or out. A routine can yield it.</summary>
public sealed class SceneLoad : IEnumerator
{
    readonly Clock clock;
    readonly Action<SceneLoad> cancel;
    int doneIn = int.MaxValue;

    internal SceneLoad(Clock clock, Action<SceneLoad> cancel, string name, SceneStep step, Func<IEnumerable<SceneObject>>? build = null)
    {
        (this.clock, this.cancel) = (clock, cancel);
        (Name, Step, Build) = (name, step, build);
    }

    public string Name { get; }
    internal SceneStep Step { get; }
    internal Func<IEnumerable<SceneObject>>? Build { get; }

    /// <summary>While this is false the scene is ready but not there yet.</summary>
    public bool AllowActivation { get; set; } = true;

    /// <summary>From the frame after it came alive, when its first hooks have run.</summary>
    public bool IsDone => clock.Frame >= doneIn;

    public event Action<SceneLoad>? Completed;

    /// <summary>Nobody goes on with it: unless it has come alive, it never will.</summary>
    public void Cancel() => cancel(this);

    internal void Finish()
    {
        doneIn = clock.Frame + 1;
        if (Completed is { } completed) Guard.Call(completed, this, this);
    }

    bool IEnumerator.MoveNext() => !IsDone;
    object? IEnumerator.Current => null;
    void IEnumerator.Reset() => throw new NotSupportedException();
}

enum SceneStep { Replace, Add, Unload }
