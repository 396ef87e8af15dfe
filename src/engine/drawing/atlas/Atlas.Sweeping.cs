namespace Engine;

sealed partial class Atlas
{
    // In frames. What is large is soon painted anew, measured by the room it takes.
    const int SweepEvery = 60, ForgetAfter = 900, ForgetLargeAfter = 240, ForgetReplacedAfter = 30;

    /// <summary>When its pages are as large as so many windows, small pictures are soon forgotten, too.</summary>
    const int Roomy = 4;

    /// <summary>So many empty pages are kept for others.</summary>
    const int MostSpare = 5;

    /// <summary>Lets go what hasn't been seen for long. A page that is mostly empty by then is given up, and the rest of it painted elsewhere.</summary>
    void Sweep()
    {
        int small = pages.Count * PageWidth * PageHeight > Roomy * Screen.Width * Screen.Height ? ForgetLargeAfter : ForgetAfter;
        for (int i = cuts.Count - 1; i >= 0; i--)
        {
            var cut = cuts[i];
            int after = !cut.IsAlone ? small : cut.Sprite?.Cuts?.HaveNewer(cut) == true ? ForgetReplacedAfter : ForgetLargeAfter;
            if (cut.IsReady && frame - cut.LastSeen >= after) Forget(cut);
        }
        for (int i = pages.Count - 1; i >= 0; i--)
        {
            var page = pages[i];
            if (IsWrittenTo(page)) continue;
            int left = BytesOn(page);
            if (left == 0)
            {
                if (spare.Count < MostSpare) spare.Push(page.Texture);
                else page.Texture.Dispose();
                pages.RemoveAt(i);
            }
            // The last one is still being filled.
            else if (!page.Retired && page != pages[^1] && left < PageWidth * PageHeight) Retire(page);
        }
    }

    bool IsWrittenTo(Page page)
    {
        foreach (var job in jobs)
            if (job.Page == page) return true;
        return false;
    }

    int BytesOn(Page page)
    {
        int bytes = 0;
        foreach (var cut in cuts)
            if (cut.Page == page) bytes += cut.Bytes;
        return bytes;
    }

    void Retire(Page page)
    {
        page.Retired = true;
        foreach (var cut in cuts.FindAll(c => c.Page == page))
            if (cut.Sprite is null) Forget(cut);
            else Paint(cut);
    }

    void Forget(Cut cut)
    {
        cut.IsGone = true;
        cut.Sprite?.Cuts?.All.Remove(cut);
        cuts.Remove(cut);
        if (cut.Page is null) cut.Patch.Texture.Dispose();
    }
}
