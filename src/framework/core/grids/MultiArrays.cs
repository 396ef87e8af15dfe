namespace ZKQuorl;

/// <summary>A grid of numbers in one array. x is the column, y the row.</summary>
public sealed class MultiIntArray(int width, int height)
{
    readonly int[] values = new int[width * height];

    public MultiIntArray(int[,] cells) : this(cells.GetLength(0), cells.GetLength(1)) => Grid.Fill(values, cells);
    public MultiIntArray(MultiIntArray other) : this(other.Width, other.Height) => other.values.CopyTo(values, 0);

    public int Width => width;
    public int Height => height;
    public int this[int x, int y] { get => values[x + y * width]; set => values[x + y * width] = value; }
}

/// <summary>A grid of yes and no in one array. x is the column, y the row.</summary>
public sealed class MultiBoolArray(int width, int height)
{
    readonly bool[] values = new bool[width * height];

    public MultiBoolArray(bool[,] cells) : this(cells.GetLength(0), cells.GetLength(1)) => Grid.Fill(values, cells);

    /// <summary>Rows from the top, as files write them: "XX./..X".</summary>
    public static MultiBoolArray Parse(string text)
    {
        var rows = text.Split('/');
        var grid = new MultiBoolArray(rows[0].Length, rows.Length);
        for (int y = 0; y < grid.Height; y++)
            for (int x = 0; x < grid.Width; x++)
                grid[x, y] = rows[y].Length == grid.Width && rows[y][x] is 'X' or '.' ? rows[y][x] == 'X' : throw new FormatException();
        return grid;
    }

    public int Width => width;
    public int Height => height;
    public bool this[int x, int y] { get => values[x + y * width]; set => values[x + y * width] = value; }
}

static class Grid
{
    public static void Fill<T>(T[] values, T[,] cells)
    {
        int width = cells.GetLength(0);
        for (int x = 0; x < width; x++)
            for (int y = 0; y < cells.GetLength(1); y++)
                values[x + y * width] = cells[x, y];
    }
}
