/*
 * Works out from the cells of a shape which piece has to move and in which direction. MovedPiece
 * groups the cells by column and by row: a full line goes to InLine, a tie to FarFromCorner, and
 * otherwise the odd cell beside the longer line moves towards it. At least one cell is needed.
 */
namespace Match3Base;

public readonly partial struct MatchHint
{
    static (GridPosition Piece, Direction Direction) MovedPiece(List<GridPosition> cells)
    {
        var (column, oddInX) = Group(cells, c => c.x);
        var (row, oddInY) = Group(cells, c => c.y);
        if (column.Count == cells.Count) return InLine(cells, c => c.y, Direction.Down, Direction.Up);
        if (row.Count == cells.Count) return InLine(cells, c => c.x, Direction.Right, Direction.Left);
        if (column.Count == row.Count) return FarFromCorner(cells);
        // For (0,0), (0,1) and (1,2) the column x = 0 has two cells and no row has more than one,
        // so (1,2) is odd and moves left to (0,2).
        return column.Count > row.Count
            ? (oddInX, oddInX.x <= column[0].x ? Direction.Right : Direction.Left)
            : (oddInY, oddInY.y <= row[0].y ? Direction.Down : Direction.Up);
    }

    /// <summary>The first cells that share a line, and the last cell beside it.</summary>
    static (List<GridPosition> Group, GridPosition Odd) Group(List<GridPosition> cells, Func<GridPosition, int> line)
    {
        List<GridPosition> group = [];
        GridPosition odd = default;
        foreach (var cell in cells)
        {
            group = cells.FindAll(c => line(c) == line(cell));
            odd = cells.FindLast(c => line(c) != line(cell));
            // Stops at the first line with two or more cells; if there is none, the last cell
            // stands alone as the group.
            if (group.Count > 1) break;
        }
        return (group, odd);
    }

    static (GridPosition, Direction) InLine(List<GridPosition> cells, Func<GridPosition, int> along, Direction forward, Direction back)
    {
        var (first, farthest, touches) = (cells[0], cells[0], false);
        foreach (var cell in cells)
        {
            int distance = Math.Abs(along(cell) - along(first));
            if (distance > Math.Abs(along(farthest) - along(first))) farthest = cell;
            touches |= distance == 1;
        }
        // If the first cell has a neighbour, the farthest one is the loner: 0, 1, 3 moves 3 back.
        // Without a neighbour the first is: 0, 2, 3 moves 0 forward.
        var (piece, other) = touches ? (farthest, first) : (first, farthest);
        return (piece, along(other) >= along(piece) ? forward : back);
    }

    /// <summary>An L or T: the piece farthest from all others goes to the gap that three of them touch.</summary>
    static (GridPosition, Direction) FarFromCorner(List<GridPosition> cells)
    {
        var (piece, farthest) = (cells[0], -1);
        foreach (var cell in cells)
        {
            // Each distance is cut to a whole number, so a diagonal step counts 1. For (0,0),
            // (1,0), (0,1), (2,1) the sums are 4, 3, 4, 5, so (2,1) moves, to the left into the
            // gap (1,1). In a tie the earlier cell stays.
            int sum = cells.Sum(c => (int)Math.Sqrt((c.x - cell.x) * (c.x - cell.x) + (c.y - cell.y) * (c.y - cell.y)));
            if (sum > farthest) (piece, farthest) = (cell, sum);
        }
        var target = Gap(cells);
        return (piece, (target.x - piece.x, target.y - piece.y) switch
        {
            (-1, _) => Direction.Left,
            (1, _) => Direction.Right,
            (_, -1) => Direction.Up,
            _ => Direction.Down,
        });
    }

    static GridPosition Gap(List<GridPosition> cells)
    {
        // A free cell appears once for each piece that touches it, so its count tells how many do.
        // Without a cell touched by three, (-1,-1) is returned.
        var around = cells.SelectMany(c => DirectionUtils.OrthogonalDirectionsNoCenter.Select(d => c + d)).Where(n => !cells.Contains(n)).ToList();
        return around.Where(n => around.Count(o => o == n) >= 3).DefaultIfEmpty(new(-1, -1)).First();
    }
}
