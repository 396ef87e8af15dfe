namespace Engine;

/// <summary>A texture that many small pictures share. They stand in rows of about the same height, two clear pixels apart.</summary>
sealed class Page(Texture texture)
{
    const int Gap = 2;

    /// <summary>Plain areas take their white from here, so they need no texture of their own.</summary>
    public const int White = 4;

    sealed record Row(int Y, int Height) { public int End; }

    readonly List<Row> rows = [new(0, White) { End = White + Gap }];
    int top = White + Gap;

    public Texture Texture { get; } = texture;

    /// <summary>Too little of it is still seen: it takes nothing new and goes when it's empty.</summary>
    public bool Retired;

    public void Start()
    {
        var white = new byte[White * White * 4];
        Array.Fill<byte>(white, 255);
        Texture.Write(0, 0, new(white, White, White), 0, White);
    }

    public bool Find(int width, int height, out int x, out int y)
    {
        (x, y) = (0, 0);
        if (Retired) return false;
        var row = rows.Find(r => r.Height >= height && r.Height <= height * 5 / 4 + 4 && r.End + width <= Texture.Width);
        if (row is null)
        {
            int high = (height + 7) & ~7;
            if (top + high > Texture.Height) high = height;
            if (top + high > Texture.Height || width > Texture.Width) return false;
            rows.Add(row = new(top, high));
            top += high + Gap;
        }
        (x, y) = (row.End, row.Y);
        row.End += width + Gap;
        return true;
    }
}
