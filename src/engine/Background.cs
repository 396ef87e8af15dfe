namespace Engine;

/// <summary>Work on other threads. Its result comes back with the main thread's queue.</summary>
public static class Background
{
    public static Promise<T> Run<T>(Func<T> work) => World.Current.Works.Begin(work);

    /// <summary>Waits until all that has begun is over, for runs that must go the same way each time.</summary>
    public static void Finish() => World.Current.Works.Finish();
}

sealed class Works(MainThreadQueue queue)
{
    readonly List<Task> begun = [];

    public Promise<T> Begin<T>(Func<T> work)
    {
        var promise = new Promise<T>();
        begun.RemoveAll(static w => w.IsCompleted);
        begun.Add(Task.Run(() =>
        {
            try
            {
                var result = work();
                queue.Add(() => promise.Resolve(result));
            }
            catch (Exception e) { queue.Add(() => promise.Reject(e)); }
        }));
        return promise;
    }

    public bool IsIdle => begun.TrueForAll(static w => w.IsCompleted);

    public void Finish() => Task.WaitAll([.. begun]);
}
