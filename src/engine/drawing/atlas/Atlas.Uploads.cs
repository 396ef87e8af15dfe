using System.Numerics;

namespace Engine;

sealed partial class Atlas
{
    const int BytesPerFrame = 2 << 20;

    /// <summary>Textures for pages to come.</summary>
    readonly Stack<Texture> spare = [];

    /// <summary>A picture on its way into a texture.</summary>
    sealed class Job(Cut cut, Task<Pixels> painting)
    {
        public readonly Cut Cut = cut;
        public readonly Task<Pixels> Painting = painting;
        public Page? Page;
        public Texture? Texture;
        public int X, Y, Written;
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
            // Without a graphics card, room for a large picture can take half a frame by itself.
            if (!Waits && job.Cut.IsAlone && job.Texture is null)
            {
                if (left == BytesPerFrame) Place(job);
                break;
            }
            if (!Upload(job, ref left)) continue;
            jobs.RemoveAt(i--);
        }
        if (!Waits && IsIdle && left == BytesPerFrame) Reserve();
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

    /// <summary>Without a graphics card, a new page takes most of a frame: one is made ahead, while nothing else is painted.</summary>
    public void Reserve()
    {
        if (spare.Count == 0) spare.Push(graphics.Texture(PageWidth, PageHeight));
    }

    Page Turn()
    {
        Reserve();
        var page = new Page(spare.Pop());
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
}
