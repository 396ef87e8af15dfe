namespace ZKQuorl;

abstract class Listeners
{
    public abstract bool IsEmpty { get; }
    public abstract void Tell(ZKEvent? happened);
    public abstract void Clear();
}

/// <summary>
/// Who listens to one class of event. While it is told, a removal leaves an empty slot, so nobody is skipped
/// or called twice, and whoever is added is told, too.
/// </summary>
sealed class Listeners<T> : Listeners where T : ZKEvent
{
    readonly List<EventDelegate<T>?> slots = [];
    int dispatches;

    public override bool IsEmpty => slots.Count == 0;

    public void Add(EventDelegate<T> listener)
    {
        if (!slots.Contains(listener)) slots.Add(listener);
    }

    public void Remove(EventDelegate<T> listener)
    {
        int at = slots.IndexOf(listener);
        if (at < 0) return;
        slots[at] = null;
        Purge();
    }

    public override void Tell(ZKEvent? happened)
    {
        dispatches++;
        try
        {
            for (int i = 0; i < slots.Count; i++) slots[i]?.Invoke((T)happened!);
        }
        finally
        {
            dispatches--;
            Purge();
        }
    }

    public override void Clear() => slots.Clear();

    void Purge()
    {
        if (dispatches == 0) slots.RemoveAll(static slot => slot is null);
    }
}
