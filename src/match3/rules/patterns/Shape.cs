namespace Match3Base;

/// <summary>One turned pattern, ready to be laid on a board.</summary>
sealed class Shape
{
    public readonly int Width, Height;

    /// <summary>Its cells column by column, each from the top.</summary>
    public readonly GridPosition[] Cells;

    public Shape(MultiBoolArray grid)
    {
        (Width, Height) = (grid.Width, grid.Height);
        var cells = new List<GridPosition>();
        for (int x = 0; x < Width; x++)
            for (int y = 0; y < Height; y++)
                if (grid[x, y]) cells.Add(new(x, y));
        Cells = [.. cells];
    }

    /// <summary>A shape whose first column is empty is never found.</summary>
    public bool CanFit => Cells.Length > 0 && Cells[0].x == 0;
}
