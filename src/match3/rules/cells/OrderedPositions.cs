using System.Collections;
using static Match3Base.Match3Constants;

namespace Match3Base;

/// <summary>A set of cells that keeps the order in which they came. A plain hash set would reuse freed places, and then the same seed would play another game.</summary>
public sealed class OrderedPositions : IReadOnlyCollection<GridPosition>
{
    readonly List<GridPosition> cells = [];
    readonly bool[] held = new bool[BOARD_WIDTH * BOARD_HEIGHT];

    public int Count => cells.Count;
    public GridPosition this[int index] => cells[index];

    public bool Contains(GridPosition cell) => held[Index(cell)];

    public bool Add(GridPosition cell)
    {
        if (held[Index(cell)]) return false;
        held[Index(cell)] = true;
        cells.Add(cell);
        return true;
    }

    public bool Remove(GridPosition cell)
    {
        if (!held[Index(cell)]) return false;
        held[Index(cell)] = false;
        return cells.Remove(cell);
    }

    /// <summary>Holds these and no others from now on.</summary>
    public void Set(IReadOnlyCollection<GridPosition> positions)
    {
        GridPosition[] copy = [.. positions];
        Clear();
        foreach (var cell in copy) Add(cell);
    }

    public void Clear()
    {
        cells.Clear();
        Array.Clear(held);
    }

    public List<GridPosition>.Enumerator GetEnumerator() => cells.GetEnumerator();
    IEnumerator<GridPosition> IEnumerable<GridPosition>.GetEnumerator() => cells.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => cells.GetEnumerator();

    static int Index(GridPosition cell) => cell.x * BOARD_HEIGHT + cell.y;
}
