namespace Engine;

/// <summary>A texture that many small pictures share, two clear pixels apart. Each is put where it ends highest up.</summary>
sealed class Page
{
    const int Gap = 2;

    /// <summary>Plain areas take their white from here, so they need no texture of their own.</summary>
    public const int White = 4;

    /// <summary>From X to the next step, everything is taken down to this row.</summary>
    readonly record struct Step(int X, int Row);

    readonly List<Step> steps = [new(0, White + Gap), new(White + Gap, 0)];

    public Texture Texture { get; }

    /// <summary>Too little of it is still seen: it takes nothing new and goes when it's empty.</summary>
    public bool Retired;

    public Page(Texture texture)
    {
        Texture = texture;
        var white = new byte[White * White * 4];
        Array.Fill<byte>(white, 255);
        Texture.Write(0, 0, new(white, White, White));
    }

    public bool Find(int width, int height, out int x, out int y)
    {
        (x, y) = (0, Texture.Height);
        if (Retired) return false;
        int first = 0;
        for (int i = 0; i < steps.Count; i++)
            if (RowFrom(i, width) is var row && row < y) (first, x, y) = (i, steps[i].X, row);
        if (y + height > Texture.Height) return false;
        Take(first, x + width + Gap, y + height + Gap);
        return true;
    }

    /// <summary>The first row that is free for something that wide.</summary>
    int RowFrom(int first, int width)
    {
        int end = steps[first].X + width, row = 0;
        if (end > Texture.Width) return Texture.Height;
        for (int i = first; i < steps.Count && steps[i].X < end + Gap; i++) row = Math.Max(row, steps[i].Row);
        return row;
    }

    void Take(int first, int end, int row)
    {
        int last = first, x = steps[first].X;
        while (last + 1 < steps.Count && steps[last + 1].X <= end) last++;
        int rest = steps[last].Row;
        steps.RemoveRange(first, last - first + 1);
        steps.Insert(first, new(x, row));
        if (end < Texture.Width) steps.Insert(first + 1, new(end, rest));
    }
}
