using System.Numerics;

namespace Engine;

sealed partial class Atlas
{
    const int PageWidth = 1024, PageHeight = 576;

    /// <summary>In frames: what hasn't been seen for so long goes.</summary>
    const int ForgetAfter = 900, SweepEvery = 60;

    readonly List<Page> pages = [];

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

    /// <summary>Gives what was painted its place in a texture, and waits for it if it must.</summary>
    void Place(Cut cut)
    {
        var pixels = Wait(cut);
        int x = 0, y = 0;
        if (!cut.IsAlone)
        {
            cut.Page = pages.Find(p => p.Find(pixels.Width, pixels.Height, out x, out y));
            if (cut.Page is null) (cut.Page = Turn()).Find(pixels.Width, pixels.Height, out x, out y);
        }
        var t = cut.Page?.Texture ?? graphics.Texture(pixels.Width, pixels.Height, cut.Repeats);
        t.Write(x, y, pixels);
        (x, y) = (x + cut.Rim, y + cut.Rim);
        cut.Patch = new(t, new((float)x / t.Width, (float)(y + cut.Height) / t.Height), new((float)(x + cut.Width) / t.Width, (float)y / t.Height), cut.Width, cut.Height);
    }

    Pixels Wait(Cut cut)
    {
        painting.Remove(cut);
        try { return cut.Painting!.GetAwaiter().GetResult(); }
        catch (Exception e) when (cut.Sprite is { } broken)
        {
            broken.Break(e);
            return cut.Paint();
        }
        // The texture has it now: a copy would take as much memory once more.
        finally { cut.Painting = null; }
    }

    Page Turn()
    {
        pages.Add(new(graphics.Texture(PageWidth, PageHeight)));
        return pages[^1];
    }

    /// <summary>Lets go what hasn't been seen for long. A page that is mostly empty by then is given up, and the rest of it painted elsewhere.</summary>
    void Sweep()
    {
        foreach (var cut in cuts.FindAll(c => c is { IsReady: true, Sprite: not { Stays: true } } && frame - c.LastSeen >= ForgetAfter)) Forget(cut);
        for (int i = pages.Count - 1; i >= 0; i--)
        {
            var page = pages[i];
            var left = cuts.FindAll(c => c.Page == page);
            if (left.Count == 0)
            {
                page.Texture.Dispose();
                pages.RemoveAt(i);
            }
            // The last one is still being filled.
            else if (!page.Retired && page != pages[^1] && left.Sum(static c => c.Width * c.Height) < PageWidth * PageHeight / 4)
            {
                page.Retired = true;
                // Until it has its new place, it's seen in the old one.
                left.ForEach(Paint);
            }
        }
    }

    void Forget(Cut cut)
    {
        cut.IsGone = true;
        cut.Sprite?.Cuts?.All.Remove(cut);
        cuts.Remove(cut);
        if (cut.IsAlone) cut.Patch.Texture.Dispose();
    }
}
