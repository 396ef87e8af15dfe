namespace Match3Base;

/// <summary>The board as one set of bits for each colour, so that a shape is tried on all cells at once. Bit x + y × width is a cell.</summary>
sealed class Colours
{
    readonly int width, height;
    readonly int[] cells;
    readonly List<int> values = [];
    readonly List<UInt128> boards = [];
    readonly UInt128[]?[,] windows;

    public Colours(int width, int height)
    {
        if (width * height > 128) throw new ArgumentOutOfRangeException(nameof(width), "a board has at most 128 cells");
        (this.width, this.height) = (width, height);
        cells = new int[width * height];
        windows = new UInt128[]?[width + 1, height + 1];
    }

    public int this[int x, int y]
    {
        get => cells[x + y * width];
        set
        {
            int at = x + y * width;
            if (cells[at] == value) return;
            if (cells[at] >= 1) boards[values.IndexOf(cells[at])] &= ~(UInt128.One << at);
            cells[at] = value;
            if (value < 1) return;
            int colour = values.IndexOf(value);
            if (colour < 0)
            {
                colour = values.Count;
                values.Add(value);
                boards.Add(0);
            }
            boards[colour] |= UInt128.One << at;
        }
    }

    public int[] Copy() => [.. cells];

    public void Restore(int[] copy)
    {
        for (int at = 0; at < copy.Length; at++)
            if (cells[at] != copy[at]) this[at % width, at / width] = copy[at];
    }

    /// <summary>All cells of the window on which the shape's corner can lie so that it covers one colour.</summary>
    public UInt128 Placements(Shape shape, UInt128 window)
    {
        UInt128 all = 0;
        if (!shape.CanFit) return all;
        foreach (var board in boards)
        {
            var fits = window;
            foreach (var cell in shape.Cells)
            {
                fits &= board >> cell.x + cell.y * width;
                if (fits == 0) break;
            }
            all |= fits;
        }
        return all;
    }

    /// <summary>The topmost of them, and of these the leftmost.</summary>
    public GridPosition First(UInt128 placements)
    {
        int at = (int)UInt128.TrailingZeroCount(placements);
        return new(at % width, at / width);
    }

    /// <summary>Where the shape's corner may lie so that its box covers the cell; anywhere on the board for a negative one.</summary>
    public UInt128 Window(Shape shape, int x, int y) => shape.Width > width || shape.Height > height ? 0
        : (windows[shape.Width, shape.Height] ??= MakeWindows(shape.Width, shape.Height))[x < 0 || y < 0 ? cells.Length : x + y * width];

    UInt128[] MakeWindows(int shapeWidth, int shapeHeight)
    {
        var made = new UInt128[cells.Length + 1];
        for (int y = 0; y + shapeHeight <= height; y++)
            for (int x = 0; x + shapeWidth <= width; x++)
            {
                var corner = UInt128.One << x + y * width;
                made[cells.Length] |= corner;
                for (int j = 0; j < shapeHeight; j++)
                    for (int i = 0; i < shapeWidth; i++)
                        made[x + i + (y + j) * width] |= corner;
            }
        return made;
    }
}
