namespace Match3Base;

public interface IPattern
{
    int CountOfRelevantElements();
    void PrecalculateRotations();
}

/// <summary>A shape of cells that must all hold one colour.</summary>
public abstract class PatternBase : Asset, IPattern
{
    public MultiBoolArray Grid = new(3, 3);
    public bool ShouldRotate90Degrees;
    public bool ShouldRotate180Degrees;
    public bool ShouldRotate270Degrees;

    /// <summary>Stored, but no search looks at it.</summary>
    public bool ShouldMirror;

    /// <summary>The special piece this shape makes; Default for none.</summary>
    public DestroyMethod DestroyType = DestroyMethod.Default;

    /// <summary>The shapes really searched, in this order.</summary>
    public List<MultiBoolArray> Rotations { get; private set; } = [];

    internal Shape[] Shapes { get; private set; } = [];

    public int CountOfRelevantElements()
    {
        int count = 0;
        for (int y = 0; y < Grid.Height; y++)
            for (int x = 0; x < Grid.Width; x++)
                if (Grid[x, y]) count++;
        return count;
    }

    public virtual void PrecalculateRotations()
    {
        if (Grid.Width == 0) Log.Error("PatternBase: grid has 0 Width", Name);
        if (Grid.Height == 0) Log.Error("PatternBase: grid has 0 Height", Name);
        Rotations = [Grid];
        foreach (int turns in Turns()) Rotations.Add(Turned(Grid, turns));
        Shapes = [.. Rotations.Select(grid => new Shape(grid))];
    }

    /// <summary>How many quarter turns each further shape has made.</summary>
    protected IEnumerable<int> Turns()
    {
        if (ShouldRotate90Degrees) yield return 1;
        if (ShouldRotate180Degrees) yield return 2;
        if (ShouldRotate270Degrees) yield return 3;
    }

    /// <summary>Where a cell of the shape is after these quarter turns.</summary>
    protected GridPosition Turned(GridPosition point, int turns)
    {
        for (int turn = 0; turn < turns; turn++)
            point = new((turn % 2 == 0 ? Grid.Height : Grid.Width) - 1 - point.y, point.x);
        return point;
    }

    static MultiBoolArray Turned(MultiBoolArray grid, int turns)
    {
        for (; turns > 0; turns--)
        {
            var turned = new MultiBoolArray(grid.Height, grid.Width);
            for (int y = 0; y < grid.Height; y++)
                for (int x = 0; x < grid.Width; x++)
                    turned[grid.Height - 1 - y, x] = grid[x, y];
            grid = turned;
        }
        return grid;
    }
}
