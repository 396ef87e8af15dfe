using System.Collections.Concurrent;

namespace ZKQuorl.Ads.Networks;

/// <summary>Brings what other threads report to the main thread, once a frame and in order.</summary>
sealed class UpdateQueue
{
    readonly ConcurrentQueue<Action> executionQueue = [];

    public UpdateQueue(IQuorlEventProxy quorlEventProxy) => quorlEventProxy.UpdateEvent += Drain;

    public void Add(Action action) => executionQueue.Enqueue(action);

    /// <summary>What an action adds runs in the same frame. After an error the rest waits for the next.</summary>
    void Drain()
    {
        while (executionQueue.TryDequeue(out var action)) action();
    }
}
