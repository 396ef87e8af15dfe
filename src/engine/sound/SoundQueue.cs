namespace Engine;

/// <summary>Computes sounds one after the other on another thread, first what somebody wants to hear now, and forgets those not heard for longest.</summary>
static class SoundQueue
{
    /// <summary>A tune and the effects that go with it.</summary>
    const long MostBytes = 40 << 20;

    static readonly Lock entry = new();
    static readonly LinkedList<(AudioClip Clip, bool AtOnce)> waiting = new();
    static readonly List<AudioClip> kept = [];
    static AudioClip? current;
    static long bytes;

    /// <summary>It's wanted now, or soon.</summary>
    public static void Add(AudioClip clip, bool atOnce)
    {
        lock (entry)
        {
            if (clip == current) return;
            if (clip.IsReady)
            {
                // Heard again: the last to be forgotten.
                if (kept.Remove(clip)) kept.Add(clip);
                return;
            }
            bool waits = waiting.Any(w => w.Clip == clip);
            if (waits && !atOnce) return;
            if (waits) waiting.Remove(waiting.First(w => w.Clip == clip));
            if (atOnce) waiting.AddFirst((clip, true));
            else waiting.AddLast((clip, false));
            if (current is not null) return;
            current = clip;
            Task.Run(Work);
        }
    }

    static void Work()
    {
        while (Next() is var (clip, atOnce))
        {
            try
            {
                // What is only made in advance drives nothing out.
                if (!atOnce && Interlocked.Read(ref bytes) + clip.Bytes > MostBytes) continue;
                clip.Compute();
                Keep(clip);
            }
            catch (Exception e) { MainThread.Run(() => Log.Error("It can't be computed", clip, e)); }
        }
    }

    static (AudioClip Clip, bool AtOnce)? Next()
    {
        lock (entry)
        {
            var next = waiting.First?.Value;
            current = next?.Clip;
            if (next is not null) waiting.RemoveFirst();
            return next;
        }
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
