namespace ZKQuorl;

/// <summary>Takes actions from any thread and runs them in order in the next frame.</summary>
public sealed class QuorlMainThread : ZKSingleton<QuorlMainThread>
{
    readonly Lock entry = new();
    readonly Queue<Action> executingActions = [];
    readonly List<Action> queuedActions = [];

    public void QueueEvent(Action action)
    {
        lock (entry) queuedActions.Add(action);
    }

    protected override void OnUpdate()
    {
        lock (entry)
        {
            foreach (var action in queuedActions) executingActions.Enqueue(action);
            queuedActions.Clear();
        }
        // After an error the rest stays for the next frame.
        while (executingActions.TryDequeue(out var action)) action();
    }
}
