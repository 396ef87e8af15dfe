using System.Collections;

namespace Engine;

/// <summary>Takes work from any thread and runs it in the next update, in order, never inside the call.</summary>
public static class MainThread
{
    public static void Run(Action action) => World.Current.Queue.Add(action);

    public static void Run(IEnumerator routine)
    {
        var world = World.Current;
        world.Queue.Add(() => world.Run(routine));
    }
}

sealed class MainThreadQueue
{
    readonly Lock entry = new();
    List<Action> waiting = [], running = [];

    public void Add(Action action)
    {
        lock (entry) waiting.Add(action);
    }

    public void Run()
    {
        lock (entry) (waiting, running) = (running, waiting);
        foreach (var action in running) Guard.Call(action);
        running.Clear();
    }
}
