namespace ZKQuorl;

/// <summary>Takes actions from any thread and runs them in order in the next frame.</summary>
public sealed class QuorlMainThread : ZKSingleton<QuorlMainThread>
{
    readonly Lock entry = new();
    readonly Queue<Action> executingActions = [];
    List<Action> queuedActions = [];

    public void QueueEvent(Action action)
    {
        lock (entry) queuedActions.Add(action);
    }

    protected override void OnUpdate()
    {
        List<Action> queued;
        lock (entry) (queued, queuedActions) = (queuedActions, []);
        foreach (var action in queued) executingActions.Enqueue(action);
        // After an error the rest stays for the next frame.
        while (executingActions.TryDequeue(out var action)) action();
    }
}
