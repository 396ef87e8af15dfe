using System.Collections.Concurrent;

namespace Engine;

/// <summary>Threads that only paint, so that they can leave the processor to whoever draws the frame.</summary>
sealed class Painters : TaskScheduler
{
    readonly BlockingCollection<Task> waiting = [];

    public Painters(int count)
    {
        for (int i = 0; i < count; i++)
            new Thread(Work) { Name = IPainter.Helper, IsBackground = true }.Start();
    }

    void Work()
    {
        foreach (var task in waiting.GetConsumingEnumerable()) TryExecuteTask(task);
    }

    protected override void QueueTask(Task task) => waiting.Add(task);
    protected override bool TryExecuteTaskInline(Task task, bool wasQueued) => false;
    protected override IEnumerable<Task> GetScheduledTasks() => waiting;
}
