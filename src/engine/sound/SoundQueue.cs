namespace Engine;

/// <summary>Computes sounds one after the other on another thread, first what somebody wants to hear now.</summary>
static class SoundQueue
{
    static readonly Lock entry = new();
    static readonly LinkedList<AudioClip> waiting = new();
    static AudioClip? current;

    public static void Add(AudioClip clip, bool atOnce)
    {
        lock (entry)
        {
            if (clip == current) return;
            bool known = waiting.Contains(clip);
            if (known && !atOnce) return;
            if (known) waiting.Remove(clip);
            if (atOnce) waiting.AddFirst(clip);
            else waiting.AddLast(clip);
            if (current is null) Task.Run(Work);
            current ??= clip;
        }
    }

    static void Work()
    {
        while (Next() is { } clip)
        {
            try { clip.Compute(); }
            catch (Exception e) { MainThread.Run(() => Log.Error("It can't be computed", clip, e)); }
        }
    }

    static AudioClip? Next()
    {
        lock (entry)
        {
            current = waiting.First?.Value;
            if (current is not null) waiting.RemoveFirst();
            return current;
        }
    }
}
