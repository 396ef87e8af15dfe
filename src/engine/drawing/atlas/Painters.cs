using System.Collections.Concurrent;

namespace Engine;

/// <summary>Threads that only paint, so that no picture waits for a load.</summary>
sealed class Painters : TaskScheduler
{
    readonly BlockingCollection<Task> waiting = [];

    public Painters(int count)
    {
        for (int i = 0; i < count; i++)
            new Thread(Work) { Name = "Painter", IsBackground = true }.Start();
    }

    void Work()
    {
        foreach (var task in waiting.GetConsumingEnumerable()) TryExecuteTask(task);
    }

    protected override void QueueTask(Task task) => waiting.Add(task);
    /// <summary>Who waits for a picture paints it, unless somebody has begun.</summary>
    protected override bool TryExecuteTaskInline(Task task, bool wasQueued) => TryExecuteTask(task);
    protected override IEnumerable<Task> GetScheduledTasks() => waiting;
}
