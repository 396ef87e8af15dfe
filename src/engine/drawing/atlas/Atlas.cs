using System.Numerics;

namespace Engine;

/// <summary>Keeps sprites painted at the sizes in which they're seen, packed into a few textures. Other threads paint, this one uploads a slice per frame.</summary>
sealed partial class Atlas(IGraphics graphics, IPainter painter)
{
    const int PageWidth = 1024, PageHeight = 576, Largest = 4096;

    // Without a graphics card the frame that is shown meanwhile needs most of the processor.
    static readonly TaskFactory painters = new(new Painters(Math.Max(1, Environment.ProcessorCount / 4)));

    readonly List<Page> pages = [];
    readonly List<Cut> cuts = [];
    readonly List<Job> jobs = [];
    int frame;

    /// <summary>Waits for all that was begun before this frame, so that the same steps give the same pictures.</summary>
    public bool Waits { get; set; }

    public bool IsIdle => jobs.Count == 0;

    /// <summary>A white texel that needs no other texture than the one in use, if possible.</summary>
    public Patch White(Texture? inUse)
    {
        if (pages.Count == 0) Turn();
        var page = pages[0];
        foreach (var p in pages)
            if (p.Texture == inUse) page = p;
        var middle = new Vector2(Page.White / 2f) / new Vector2(PageWidth, PageHeight);
        return new(page.Texture, middle, middle, 1, 1);
    }

    /// <param name="seen">Its size on the screen in pixels.</param>
    /// <param name="rest">The size it will probably have when its motion ends: a picture that pops up starts at nothing.</param>
    public bool TryFind(Sprite sprite, Vector2 seen, Vector2 rest, bool repeats, out Patch patch)
    {
        if (sprite.Cuts?.Atlas != this) sprite.Cuts = new(this);
        var own = sprite.Cuts;
        var (width, height) = (Whole(seen.X), Whole(seen.Y));
        var best = own.Best(width, height, repeats);
        if (best is null || !best.Fits(width, height, repeats))
        {
            if (own.All.Count == 0) Order(sprite, Whole(MathF.Max(seen.X, rest.X)), Whole(MathF.Max(seen.Y, rest.Y)), repeats);
            else if (!own.Has(width, height, repeats) && own.Rests(width, height, frame)) Order(sprite, width, height, repeats);
        }
        patch = best?.Patch ?? default;
        if (best is null) return false;
        best.LastSeen = frame;
        return true;
    }

    public void Prepare(Sprite sprite, Vector2 size)
    {
        if (sprite.Cuts?.Atlas != this) sprite.Cuts = new(this);
        if (sprite.Cuts.All.Count == 0) Order(sprite, Whole(size.X), Whole(size.Y));
    }

    static int Whole(float pixels) => Math.Clamp((int)MathF.Ceiling(pixels - .01f), 1, Largest);

    public void Order(Sprite sprite, int width, int height, bool repeats = false)
    {
        var cut = new Cut(sprite, width, height, repeats) { LastSeen = frame };
        sprite.Cuts!.All.Add(cut);
        cuts.Add(cut);
        Paint(cut);
    }

    void Paint(Cut cut) => jobs.Add(new(cut, painters.StartNew(() => Pixels(cut))));

    Pixels Pixels(Cut cut)
    {
        var pixels = cut.Sprite!.Paint(painter, cut.Width, cut.Height);
        return cut.Rim > 0 ? pixels.Rimmed() : pixels;
    }

    /// <summary>Takes in what somebody else has painted, such as letters. Ask <see cref="See"/> before each use.</summary>
    public Cut Add(Pixels pixels)
    {
        var cut = new Cut(null, pixels.Width, pixels.Height, false) { LastSeen = frame };
        cuts.Add(cut);
        var job = new Job(cut, Task.FromResult(cut.Rim > 0 ? pixels.Framed() : pixels));
        int all = int.MaxValue;
        Upload(job, ref all);
        return cut;
    }

    /// <summary>False when it was forgotten meanwhile and must be added anew.</summary>
    public bool See(Cut cut)
    {
        cut.LastSeen = frame;
        return !cut.IsGone;
    }
}
