namespace Engine;

/// <summary>Computes sounds on other threads: at once what somebody wants to hear now, one after the other what may be wanted soon. Forgets those not heard for longest.</summary>
static class SoundQueue
{
    /// <summary>The tunes of house and level, so that neither is computed again at each change, and the effects that go with them.</summary>
    const long MostBytes = 96 << 20;

    static readonly Lock entry = new();
    static readonly Queue<AudioClip> waiting = new();
    static readonly HashSet<AudioClip> underWay = [];
    static readonly List<AudioClip> kept = [];
    static bool works;
    static long bytes;

    /// <summary>It's wanted now, or soon.</summary>
    public static void Add(AudioClip clip, bool atOnce)
    {
        lock (entry)
        {
            // Heard again: the last to be forgotten.
            if (kept.Remove(clip)) kept.Add(clip);
            // A tune takes seconds, and a button can't wait for that.
            else if (atOnce) Task.Run(() => Make(clip));
            else
            {
                waiting.Enqueue(clip);
                if (!works) Task.Run(Work);
                works = true;
            }
        }
    }

    static void Work()
    {
        while (Next() is { } clip)
            // What is only made in advance drives nothing out.
            if (Interlocked.Read(ref bytes) + clip.Bytes <= MostBytes) Make(clip);
    }

    static AudioClip? Next()
    {
        lock (entry)
        {
            works = waiting.TryDequeue(out var next);
            return next;
        }
    }

    static void Make(AudioClip clip)
    {
        lock (entry)
            if (kept.Contains(clip) || !underWay.Add(clip)) return;
        try
        {
            clip.Compute();
            Keep(clip);
        }
        catch (Exception e) { MainThread.Run(() => Log.Error("It can't be computed", clip, e)); }
        lock (entry) underWay.Remove(clip);
    }

    static void Keep(AudioClip clip)
    {
        lock (entry)
        {
            kept.Add(clip);
            bytes += clip.Bytes;
            while (bytes > MostBytes && kept.Count > 1)
            {
                bytes -= kept[0].Bytes;
                kept[0].Forget();
                kept.RemoveAt(0);
            }
        }
    }
}
