using System.Diagnostics;
using System.Numerics;

namespace Engine;

/// <summary>Keeps drawings and letters painted at the sizes in which they're seen, packed into a few textures.</summary>
/// <remarks>What has never been painted holds the frame up until it is, so that every picture is whole. Sharper ones are painted meanwhile.</remarks>
sealed partial class Atlas(IGraphics graphics, IPainter painter)
{
    const int Largest = 4096;

    static readonly TaskFactory painters = new(new Painters(Math.Max(1, Environment.ProcessorCount / 2)));

    readonly List<Cut> cuts = [];
    readonly List<Cut> painting = [], missing = [];
    int frame;

    /// <summary>Waits for all that was begun before this frame, so that the same steps give the same pictures.</summary>
    public bool Waits { get; set; }

    public bool IsIdle => painting.Count == 0;

    /// <summary>Seconds for which the last frame was held up.</summary>
    public float Held { get; private set; }

    /// <summary>A mask hides all of what is drawn at present: it's painted meanwhile, and no frame waits for it.</summary>
    public bool IsHidden { private get; set; }

    /// <param name="seen">Its size on the screen in pixels.</param>
    /// <param name="rest">The size it will probably have when its motion ends: a picture that pops up starts at nothing.</param>
    public bool TryFind(Sprite sprite, Vector2 seen, Vector2 rest, bool repeats, out Patch patch)
    {
        var own = CutsOf(sprite);
        var (width, height) = (Whole(seen.X), Whole(seen.Y));
        var best = own.Best(width, height, repeats);
        if (best is null) best = Order(sprite, Whole(MathF.Max(seen.X, rest.X)), Whole(MathF.Max(seen.Y, rest.Y)), repeats);
        else if (!own.Has(width, height, repeats) && own.Rests(width, height, frame)) Order(sprite, width, height, repeats);
        return TryUse(best, out patch);
    }

    /// <summary>False when it has yet to be painted. The frame is then drawn anew.</summary>
    public bool TryUse(Cut cut, out Patch patch)
    {
        cut.LastSeen = frame;
        if (!cut.IsReady && !IsHidden) missing.Add(cut);
        patch = cut.Patch;
        return cut.IsReady;
    }

    public void Prepare(Sprite sprite, Vector2 size)
    {
        if (CutsOf(sprite).All.Count == 0) Order(sprite, Whole(size.X), Whole(size.Y));
    }

    Cuts CutsOf(Sprite sprite) => sprite.Cuts?.Atlas == this ? sprite.Cuts : sprite.Cuts = new(this);

    static int Whole(float pixels) => Math.Clamp((int)MathF.Ceiling(pixels - .01f), 1, Largest);

    Cut Order(Sprite sprite, int width, int height, bool repeats = false)
    {
        var cut = new Cut(sprite, width, height, repeats, () => sprite.Paint(painter, width, height));
        sprite.Cuts!.All.Add(cut);
        return Order(cut);
    }

    /// <summary>Has something painted that isn't a sprite. Whoever finds it gone orders it anew.</summary>
    public Cut Order(Func<Pixels> paint) => Order(new Cut(null, 0, 0, false, paint));

    Cut Order(Cut cut)
    {
        cut.LastSeen = frame;
        cuts.Add(cut);
        Paint(cut);
        return cut;
    }

    void Paint(Cut cut)
    {
        cut.Painting = painters.StartNew(cut.Paint);
        painting.Add(cut);
    }

    /// <summary>Before anything is drawn in a frame: takes in what has been painted meanwhile.</summary>
    public void Step()
    {
        Held = 0;
        if (++frame % SweepEvery == 0) Sweep();
        for (int i = 0; i < painting.Count; i++)
            if (Waits || painting[i].Painting!.IsCompleted) Place(painting[i--]);
    }

    /// <summary>Has painted what the frame lacked. True when there was something, and it must be drawn anew.</summary>
    public bool Complete()
    {
        if (missing.Count == 0) return false;
        long start = Stopwatch.GetTimestamp();
        foreach (var cut in missing)
            if (!cut.IsReady) Place(cut);
        missing.Clear();
        Held += (float)Stopwatch.GetElapsedTime(start).TotalSeconds;
        return true;
    }
}
