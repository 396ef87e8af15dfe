namespace Engine;

/// <summary>Something painted at one size, or about to be.</summary>
/// <param name="sprite">What it shows, unless it's a letter.</param>
sealed class Cut(Sprite? sprite, int width, int height, bool repeats, Func<Pixels> paint)
{
    public Sprite? Sprite { get; } = sprite;
    public int Width { get; private set; } = width;
    public int Height { get; private set; } = height;
    public bool Repeats { get; } = repeats;

    /// <summary>It has a texture to itself.</summary>
    public bool IsAlone => Repeats || IsLarge(Width, Height);

    static bool IsLarge(int width, int height) => Math.Max(width, height) >= 512;

    /// <summary>Packed among others, it has a row of pixels round it: a drawing its outermost ones once more, so that what lies edge to edge joins without a seam.</summary>
    public int Rim => IsAlone ? 0 : 1;

    /// <summary>Under way on another thread.</summary>
    public Task<Pixels>? Painting;
    public Patch Patch;
    /// <summary>The texture it shares, or none when it has one to itself.</summary>
    public Page? Page;
    public int LastSeen;
    /// <summary>It wasn't seen for long, and its place is taken.</summary>
    public bool IsGone;

    public bool IsReady => Patch.Texture is not null;

    /// <summary>On any thread.</summary>
    public Pixels Paint()
    {
        var pixels = paint();
        (Width, Height) = (pixels.Width, pixels.Height);
        return IsAlone ? pixels : Sprite is null ? pixels.Framed() : pixels.Rimmed();
    }

    public bool Fits(int width, int height) => Math.Abs(Width - width) <= 1 && Math.Abs(Height - height) <= 1;

    /// <summary>Drawn at that size, everybody would see that it was painted for another.</summary>
    public bool IsBlur(int width, int height) => Width * 2 + 2 < width || Height * 2 + 2 < height;

    /// <summary>A large one that is a little larger than it's seen looks as good, and to paint it anew would take time and room.</summary>
    public bool Does(int width, int height) => Fits(width, height) || IsAlone && IsLittleOver(Width, width) && IsLittleOver(Height, height);

    static bool IsLittleOver(int has, int wanted) => has >= wanted && has - wanted <= has / 12;
}

/// <summary>All that one sprite has in an atlas, and the sizes it was lately seen at but doesn't have.</summary>
sealed class Cuts(Atlas atlas)
{
    // So long a size must stay the same: a picture that grows or shrinks isn't painted anew in every frame.
    const int FramesOfRest = 6;

    struct Wish { public int Width, Height, Frame, Times; }

    readonly List<Wish> wishes = [];

    public Atlas Atlas { get; } = atlas;
    public List<Cut> All { get; } = [];

    /// <summary>The exact size when there is one, else the nearest that is larger, else the largest that isn't a blur, else one that is still being painted.</summary>
    public Cut? Best(int width, int height, bool repeats)
    {
        Cut? best = null;
        foreach (var cut in All)
        {
            if (cut.Repeats != repeats || cut.IsBlur(width, height)) continue;
            if (cut.IsReady && cut.Fits(width, height)) return cut;
            if (best is not { IsReady: true } || cut.IsReady && (cut.Width >= width ? best.Width < width || cut.Width < best.Width : best.Width < cut.Width)) best = cut;
        }
        return best;
    }

    public bool Has(int width, int height, bool repeats)
    {
        foreach (var cut in All)
            if (cut.Repeats == repeats && cut.Does(width, height)) return true;
        return false;
    }

    /// <summary>True when it has been seen at that size for some frames in a row.</summary>
    public bool Rests(int width, int height, int frame)
    {
        for (int i = wishes.Count - 1; i >= 0; i--)
        {
            var wish = wishes[i];
            if (wish.Frame < frame - 1) { wishes.RemoveAt(i); continue; }
            if (wish.Width != width || wish.Height != height) continue;
            if (wish.Frame == frame) return false;
            wish.Frame = frame;
            wish.Times++;
            wishes[i] = wish;
            if (wish.Times < FramesOfRest) return false;
            wishes.RemoveAt(i);
            return true;
        }
        wishes.Add(new() { Width = width, Height = height, Frame = frame, Times = 1 });
        return false;
    }
}
