using System.Collections;

namespace Engine;

/// <summary>Small pictures of templates, each made once while the game runs.</summary>
sealed class Portraits(World world)
{
    const int Most = 160;

    /// <summary>While one is drawn, others are built and lit.</summary>
    const int AtOnce = 3;

    sealed class Entry
    {
        public Texture? Picture;
        public int LastSeen;
    }

    readonly Dictionary<(Template Of, int Width, int Height), Entry> all = [];
    readonly Queue<(Template Of, int Width, int Height)> waiting = new();
    int busy;

    public bool AreMade => busy == 0;

    /// <summary>Nothing until it's made.</summary>
    public Texture? Find(Template of, int width, int height)
    {
        var key = (of, width, height);
        if (!all.TryGetValue(key, out var entry))
        {
            if (all.Count >= Most) ForgetOldest();
            all[key] = entry = new();
            waiting.Enqueue(key);
            if (busy < AtOnce)
            {
                busy++;
                world.Run(Make());
            }
        }
        entry.LastSeen = Time.Frame;
        return entry.Picture;
    }

    IEnumerator Make()
    {
        while (waiting.TryDequeue(out var key))
        {
            if (!all.TryGetValue(key, out var entry)) continue;
            using var sitting = new Sitting(world, key.Of, key.Width, key.Height);
            yield return sitting.Prepare();
            while (sitting.Refine()) yield return null;
            entry.Picture = sitting.Take();
        }
        busy--;
    }

    void ForgetOldest()
    {
        var (key, entry) = all.MinBy(e => e.Value.LastSeen);
        entry.Picture?.Dispose();
        all.Remove(key);
    }
}
