namespace Engine;

/// <summary>A result that comes later. It settles once; handlers run inside the settling call, or at once when attached later.</summary>
public sealed class Promise<T> : IWait
{
    enum State { Waiting, Resolved, Rejected }

    List<(Action<T> Done, Action<Exception> Failed)>? handlers = [];
    State state;
    T? value;
    Exception? error;
    bool handled;

    public bool IsSettled => state != State.Waiting;
    public bool IsResolved => state == State.Resolved;
    bool IWait.IsOver => IsSettled;

    public static Promise<T> Resolved(T value) { var p = new Promise<T>(); p.Resolve(value); return p; }
    public static Promise<T> Rejected(Exception error) { var p = new Promise<T>(); p.Reject(error); return p; }

    public void Resolve(T result)
    {
        if (IsSettled) return;
        (state, value) = (State.Resolved, result);
        foreach (var handler in Settle()) handler.Done(result);
    }

    public void Reject(Exception reason)
    {
        if (IsSettled) return;
        (state, error) = (State.Rejected, reason);
        foreach (var handler in Settle()) handler.Failed(reason);
        if (!handled) World.Current.Unhandled(reason, () => handled);
    }

    List<(Action<T> Done, Action<Exception> Failed)> Settle()
    {
        var waiting = handlers!;
        handlers = null;
        return waiting;
    }

    internal void Attach(Action<T> done, Action<Exception> failed)
    {
        handled = true;
        if (state == State.Resolved) done(value!);
        else if (state == State.Rejected) failed(error!);
        else handlers!.Add((done, failed));
    }

    /// <summary>The promise it returns is rejected when a handler throws or nobody handled the failure.</summary>
    public Promise<TNext> Then<TNext>(Func<T, TNext> done)
    {
        var next = new Promise<TNext>();
        Attach(v => next.Settle(() => done(v)), next.Reject);
        return next;
    }

    public Promise<TNext> Then<TNext>(Func<T, Promise<TNext>> done)
    {
        var next = new Promise<TNext>();
        Attach(v =>
        {
            try { done(v).Attach(next.Resolve, next.Reject); }
            catch (Exception e) { next.Reject(e); }
        }, next.Reject);
        return next;
    }

    /// <summary>With a failure handled, the promise it returns is still rejected: there is no value to go on with.</summary>
    public Promise<T> Then(Action<T> done, Action<Exception>? failed = null)
    {
        var next = new Promise<T>();
        Attach(v => next.Settle(() => { done(v); return v; }), e =>
        {
            next.handled = failed is not null;
            try { failed?.Invoke(e); }
            catch (Exception second) { (next.handled, e) = (false, second); }
            next.Reject(e);
        });
        return next;
    }

    public Promise<T> Catch(Action<Exception> failed) => Then(static _ => { }, failed);

    public Promise<T> Finally(Action always)
    {
        var next = new Promise<T>();
        Attach(v => next.Settle(() => { always(); return v; }), e => next.Settle(() => { always(); throw e; }));
        return next;
    }

    internal void Settle(Func<T> result)
    {
        T settled;
        try { settled = result(); }
        catch (Exception e) { Reject(e); return; }
        Resolve(settled);
    }
}

/// <summary>Something that will be over later, without a result.</summary>
public sealed class Promise : IWait
{
    readonly Promise<bool> inner;

    public Promise() : this(new Promise<bool>()) { }
    Promise(Promise<bool> inner) => this.inner = inner;

    public static Promise Resolved() => new(Promise<bool>.Resolved(true));
    public static Promise Rejected(Exception error) => new(Promise<bool>.Rejected(error));

    public bool IsSettled => inner.IsSettled;
    public bool IsResolved => inner.IsResolved;
    bool IWait.IsOver => IsSettled;

    public void Resolve() => inner.Resolve(true);
    public void Reject(Exception error) => inner.Reject(error);

    /// <summary>With a failure handled, the promise it returns resolves.</summary>
    public Promise Then(Action done, Action<Exception>? failed = null)
    {
        var next = new Promise();
        inner.Attach(_ => next.Settle(done), e => { if (failed is null) next.Reject(e); else next.Settle(() => failed(e)); });
        return next;
    }

    public Promise Then(Func<Promise> next) => new(inner.Then(_ => next().inner));
    public Promise<T> Then<T>(Func<Promise<T>> next) => inner.Then(_ => next());
    public Promise Catch(Action<Exception> failed) => Then(static () => { }, failed);
    public Promise Finally(Action always) => new(inner.Finally(always));

    void Settle(Action action) => inner.Settle(() => { action(); return true; });

    /// <summary>Resolves when all have; rejected with the first failure. All of nothing resolves at once.</summary>
    public static Promise All(params IReadOnlyCollection<Promise> promises)
    {
        var all = new Promise();
        int left = promises.Count;
        if (left == 0) all.Resolve();
        foreach (var promise in promises)
            promise.Then(() => { if (--left == 0) all.Resolve(); }, all.Reject);
        return all;
    }

    /// <summary>A task from outside; it settles on the main thread.</summary>
    public static Promise<T> Of<T>(Task<T> task)
    {
        var promise = new Promise<T>();
        var world = World.Current;
        task.ContinueWith(t => world.Queue.Add(() =>
        {
            if (t.IsCompletedSuccessfully) promise.Resolve(t.Result);
            else promise.Reject(t.Exception?.InnerException ?? new TaskCanceledException(t));
        }), TaskScheduler.Default);
        return promise;
    }
}
