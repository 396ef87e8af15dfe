using System.Numerics;

namespace Engine;

/// <summary>Keeps sprites painted at the sizes in which they're seen, packed into a few textures. Other threads paint, this one uploads a slice per frame.</summary>
sealed class Atlas(IGraphics graphics, IPainter painter)
{
    const int PageSize = 2048, Largest = 4096;
    const int BytesPerFrame = 4 << 20;
    const int SweepEvery = 120, ForgetAfter = 900;
    const int Spares = 3;

    sealed class Job(Cut cut, Task<Pixels> painting)
    {
        public readonly Cut Cut = cut;
        public readonly Task<Pixels> Painting = painting;
        public Page? Page;
        public Texture? Texture;
        public int X, Y, Written;
    }

    readonly List<Page> pages = [];
    readonly Stack<Texture> spare = [];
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
        var middle = new Vector2(Page.White / 2f / PageSize);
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

    void Paint(Cut cut) => jobs.Add(new(cut, Task.Run(() => Pixels(cut))));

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

    /// <summary>Before anything is drawn in a frame: uploads what has been painted meanwhile.</summary>
    public void Step()
    {
        if (++frame % SweepEvery == 0) Sweep();
        int left = Waits ? int.MaxValue : BytesPerFrame;
        for (int i = 0; i < jobs.Count && left > 0; i++)
        {
            var job = jobs[i];
            if (!Waits && !job.Painting.IsCompleted) continue;
            if (!Upload(job, ref left)) continue;
            jobs.RemoveAt(i--);
        }
    }

    bool Upload(Job job, ref int left)
    {
        var cut = job.Cut;
        Pixels pixels;
        try { pixels = job.Painting.GetAwaiter().GetResult(); }
        catch (Exception e)
        {
            cut.Sprite!.Break(e);
            pixels = Pixels(cut);
        }
        if (job.Texture is null) Place(job);
        int rows = Math.Min(pixels.Height - job.Written, Math.Max(1, left / (pixels.Width * 4)));
        job.Texture!.Write(job.X, job.Y + job.Written, pixels, job.Written, rows);
        job.Written += rows;
        left -= rows * pixels.Width * 4;
        if (job.Written < pixels.Height) return false;
        Finish(job);
        return true;
    }

    void Place(Job job)
    {
        var cut = job.Cut;
        if (cut.IsAlone)
        {
            job.Texture = graphics.Texture(cut.Width, cut.Height, cut.Repeats);
            return;
        }
        var (width, height) = (cut.Width + 2 * cut.Rim, cut.Height + 2 * cut.Rim);
        job.Page = pages.Find(p => p.Find(width, height, out job.X, out job.Y));
        if (job.Page is null) (job.Page = Turn()).Find(width, height, out job.X, out job.Y);
        job.Texture = job.Page.Texture;
    }

    /// <summary>Without a graphics card, a new page takes longer than a frame may: they're made ahead, while something loads.</summary>
    public void Reserve()
    {
        while (spare.Count < Spares) spare.Push(graphics.Texture(PageSize, PageSize));
    }

    Page Turn()
    {
        var page = new Page(spare.TryPop(out var texture) ? texture : graphics.Texture(PageSize, PageSize));
        page.Start();
        pages.Add(page);
        return page;
    }

    void Finish(Job job)
    {
        var (cut, t) = (job.Cut, job.Texture!);
        var (x, y) = (job.X + cut.Rim, job.Y + cut.Rim);
        cut.Page = job.Page;
        cut.Patch = new(t,
            new((float)x / t.Width, (float)(y + cut.Height) / t.Height),
            new((float)(x + cut.Width) / t.Width, (float)y / t.Height), cut.Width, cut.Height);
        cut.IsReady = true;
    }

    /// <summary>Lets go what hasn't been seen for long. A page that is mostly empty by then is given up, and the rest of it painted elsewhere.</summary>
    void Sweep()
    {
        for (int i = cuts.Count - 1; i >= 0; i--)
        {
            var cut = cuts[i];
            if (!cut.IsReady || frame - cut.LastSeen < ForgetAfter) continue;
            Forget(cut);
        }
        for (int i = pages.Count - 1; i > 0; i--)
        {
            var page = pages[i];
            if (jobs.Exists(j => j.Page == page)) continue;
            var left = cuts.FindAll(c => c.Page == page);
            if (left.Count == 0)
            {
                if (spare.Count < Spares) spare.Push(page.Texture);
                else page.Texture.Dispose();
                pages.RemoveAt(i);
            }
            else if (!page.Retired && left.Sum(c => c.Bytes) < PageSize * PageSize)
            {
                page.Retired = true;
                foreach (var cut in left)
                    if (cut.Sprite is null) Forget(cut);
                    else Paint(cut);
            }
        }
    }

    void Forget(Cut cut)
    {
        cut.IsGone = true;
        cut.Sprite?.Cuts?.All.Remove(cut);
        cuts.Remove(cut);
        if (cut.Page is null) cut.Patch.Texture.Dispose();
    }
}
