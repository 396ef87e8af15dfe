using System.Collections;

namespace Engine;

/// <summary>Pictures of templates, each made once while the game runs.</summary>
sealed class Portraits(World world)
{
    /// <summary>So many pixels are kept, and more only while they're seen.</summary>
    const int Most = 8_000_000;

    /// <summary>While one is drawn, others are built and lit.</summary>
    const int AtOnce = 3;

    // A window that somebody drags to another size isn't worth a picture in each frame.
    const int FramesOfRest = 20;

    sealed class Entry
    {
        public readonly int FirstSeen = Time.Frame;
        public int LastSeen;
        public bool IsOrdered;
        public Texture? Picture;

        public bool IsSeen => LastSeen >= Time.Frame - 1;
    }

    readonly Dictionary<Pose, Entry> all = [];
    readonly Queue<Pose> waiting = new();
    int busy;

    public bool AreMade
    {
        get
        {
            foreach (var entry in all.Values)
                if (entry is { Picture: null, IsSeen: true }) return false;
            return busy == 0;
        }
    }

    /// <summary>While it is being made one of another size; nothing when there is none yet.</summary>
    public Texture? Find(in Pose pose)
    {
        if (!all.TryGetValue(pose, out var entry))
        {
            MakeRoom(pose.Pixels);
            all[pose] = entry = new();
        }
        entry.LastSeen = Time.Frame;
        if (entry.Picture is not null) return entry.Picture;
        var other = Other(pose.Of);
        if (!entry.IsOrdered && (other is null || world.WaitsForLoads || Time.Frame - entry.FirstSeen >= FramesOfRest)) Order(pose, entry);
        return other;
    }

    Texture? Other(Template of)
    {
        Texture? latest = null;
        foreach (var (pose, entry) in all)
            if (pose.Of == of) latest = entry.Picture ?? latest;
        return latest;
    }

    void Order(Pose pose, Entry entry)
    {
        entry.IsOrdered = true;
        waiting.Enqueue(pose);
        if (busy == AtOnce) return;
        busy++;
        world.Run(Make());
    }

    IEnumerator Make()
    {
        while (waiting.TryDequeue(out var pose))
        {
            if (!all.TryGetValue(pose, out var entry)) continue;
            using var sitting = new Sitting(world, pose);
            yield return sitting.Prepare();
            while (sitting.Refine()) yield return null;
            entry.Picture = sitting.Take();
        }
        busy--;
    }

    /// <summary>What is being made stays: somebody waits for it.</summary>
    void MakeRoom(int pixels)
    {
        foreach (var pose in all.Keys) pixels += pose.Pixels;
        foreach (var (pose, entry) in all.Where(static e => !e.Value.IsSeen && e.Value.IsOrdered == (e.Value.Picture is not null)).OrderBy(static e => e.Value.LastSeen).ToArray())
        {
            if (pixels <= Most) return;
            entry.Picture?.Dispose();
            all.Remove(pose);
            pixels -= pose.Pixels;
        }
    }
}
