/*
 * Turns the question whether a cell is on the board into SVG paths and draws them. Trace looks for
 * edges not yet visited and Loop follows each one round until it closes; DrawShape, Frame and Draw
 * put the resulting path into their pictures. Coordinates grow to the right and downwards, with
 * the board's first corner at 0, 0. Parts works apart from the paths, on half cells, and has to be
 * kept in step with how far Draw paints beyond the edge.
 */
using System.Numerics;
using System.Text;
using static System.FormattableString;
using static Match3Base.Match3Constants;

namespace Match3Base;

/// <summary>Draws the edge round a board of any shape, holes included.</summary>
sealed class BoardOutline(Func<int, int, bool> isBoard)
{
    /// <summary>
    /// Round must stay below half a Cell, 53, or the two curves on an edge one cell long would
    /// overlap. Room is the margin on each side, which Size counts as 2 more cells.
    /// </summary>
    const float Cell = 106, Round = 34, Room = Cell;

    /// <summary>
    /// Clockwise as seen: right, down, left, up. So 1 more is a turn to the right and 3 more one to
    /// the left; Loop and IsEdge rely on this order.
    /// </summary>
    static readonly GridPosition[] ways = [new(1, 0), new(0, 1), new(-1, 0), new(0, -1)];

    // A shape that only covers has nothing fine.
    const int Finest = 500;

    /// <summary>In cells.</summary>
    public static Vector2 Size => new(BOARD_WIDTH + 2, BOARD_HEIGHT + 2);

    static string Box => Invariant($"viewBox=\"{-Room} {-Room} {BOARD_WIDTH * Cell + 2 * Room} {BOARD_HEIGHT * Cell + 2 * Room}\"");

    /// <summary>All of it in white.</summary>
    public Sprite DrawShape(string name) =>
        Sprite.Draw(name, $"""<svg xmlns="http://www.w3.org/2000/svg" {Box}><path d="{Trace(Round, holes: true)}" fill="#fff" fill-rule="evenodd"/></svg>""", Finest);

    /// <summary>Lays a line of gold round it, as cells have it that something is to happen on. Its object stands in the middle of the board.</summary>
    public void Frame(SpriteRenderer frame, string name)
    {
        // An empty board yields one default cell, so that Min and Max have something to work on.
        var cells = Enumerable.Range(0, BOARD_WIDTH * BOARD_HEIGHT).Select(i => new GridPosition(i % BOARD_WIDTH, i / BOARD_WIDTH)).Where(IsBoard).DefaultIfEmpty().ToArray();
        // One cell of margin all round: columns 2 to 5 give low 1 and size 5 + 2 - 1 = 6.
        var low = new Vector2(cells.Min(c => c.x), cells.Min(c => c.y)) - Vector2.One;
        var size = new Vector2(cells.Max(c => c.x), cells.Max(c => c.y)) + new Vector2(2) - low;
        // The middle of the whole board as a part of the cropped picture, which keeps the frame in
        // place when the cells lie to one side. The pivot counts from below, hence the flipped Y.
        var middle = (new Vector2(BOARD_WIDTH, BOARD_HEIGHT) / 2 - low) / size;
        string edges = Trace(Round, holes: true);
        (frame.Size, frame.Pivot) = (size, middle with { Y = 1 - middle.Y });
        frame.Sprite = Sprite.Draw(name, Invariant($"""
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="{low.X * Cell} {low.Y * Cell} {size.X * Cell} {size.Y * Cell}"><g fill="none" stroke-linejoin="round">
            <path d="{edges}" stroke="#ffe680" stroke-width="26" opacity=".33"/><path d="{edges}" stroke="#ffd032" stroke-width="12"/><path d="{edges}" stroke="#fffbe0" stroke-width="5"/></g></svg>
            """));
    }

    public string Draw()
    {
        // The rounded path is for the lines, the square one for clipping at the cells, and the one
        // without holes for the shadow.
        string edges = Trace(Round, holes: true), cells = Trace(0, holes: true), outside = Trace(Round, holes: false);
        string all = Invariant($"M{-Room} {-Room}H{BOARD_WIDTH * Cell + Room}V{BOARD_HEIGHT * Cell + Room}H{-Room}Z");
        return Invariant($"""
            <svg xmlns="http://www.w3.org/2000/svg" {Box}>
            <defs>
            <linearGradient id="g" gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="0" y2="{BOARD_HEIGHT * Cell}"><stop offset="0" stop-color="#9b80f8"/><stop offset="1" stop-color="#5f40cc"/></linearGradient>
            <filter id="blur" x="-10%" y="-10%" width="120%" height="120%"><feGaussianBlur stdDeviation="10"/></filter>
            <clipPath id="round"><path d="{all}{edges}" clip-rule="evenodd"/></clipPath>
            <clipPath id="cells"><path d="{all}{cells}" clip-rule="evenodd"/></clipPath>
            <clipPath id="outside"><path d="{all}{outside}" clip-rule="evenodd"/></clipPath>
            </defs>
            <g clip-path="url(#outside)"><path d="{outside}" transform="translate(0 14)" fill="#2b1246" stroke="#2b1246" stroke-width="40" opacity=".4" filter="url(#blur)"/></g>
            <g clip-path="url(#cells)"><path d="{edges}" fill="#d9c8f4" fill-rule="evenodd"/></g>
            <g clip-path="url(#round)" fill="none" stroke-linejoin="round">
            <path d="{edges}" stroke="#34207c" stroke-width="42" transform="translate(0 3)"/><path d="{edges}" stroke="#34207c" stroke-width="42"/>
            <path d="{edges}" stroke="url(#g)" stroke-width="34"/><path d="{edges}" stroke="#cbb8ff" stroke-width="28"/>
            <path d="{edges}" stroke="url(#g)" stroke-width="23" transform="translate(0 1)"/><path d="{edges}" stroke="#34207c" stroke-width="8"/>
            </g></svg>
            """);
    }

    /// <summary>
    /// The bounds come first, since tracing also asks for cells just outside the grid.
    /// </summary>
    public bool IsBoard(GridPosition cell) => BoardUtils.IsInsideBounds(cell) && isBoard(cell.x, cell.y);

    /// <summary>Goes round every part with the board on its right, and round the holes the other way.</summary>
    string Trace(float round, bool holes)
    {
        var path = new StringBuilder();
        var seen = new HashSet<(GridPosition, int)>();
        // Corners are one more than cells in each direction, hence the <=.
        for (int y = 0; y <= BOARD_HEIGHT; y++)
            for (int x = 0; x <= BOARD_WIDTH; x++)
                for (int way = 0; way < ways.Length; way++)
                    if (IsEdge(new(x, y), way) && !seen.Contains((new(x, y), way)))
                        Loop(new(x, y), way, seen, round, holes, path);
        return path.ToString();
    }

    void Loop(GridPosition corner, int way, HashSet<(GridPosition, int)> seen, float round, bool holes, StringBuilder path)
    {
        List<(GridPosition Corner, int In, int Out)> turns = [];
        int turned = 0;
        // Each step is remembered, so the loop ends back at its first edge and Trace doesn't start
        // it again from another corner.
        while (seen.Add((corner, way)))
        {
            corner += ways[way];
            // To the right first: cells that only touch at a corner stay apart.
            int next = Array.Find([1, 0, 3], turn => IsEdge(corner, (way + turn) % 4));
            // Find gives 0 when no turn has an edge: the way goes straight on, and the corner
            // needs no point.
            if (next != 0) turns.Add((corner, way, (way + next) % 4));
            // A way round a part adds up to 4 and one round a hole to -4: a single cell has four
            // turns to the right, a hole of one cell four to the left.
            turned += next == 3 ? -1 : next;
            way = (way + next) % 4;
        }
        if (turned < 0 && !holes) return;
        for (int i = 0; i < turns.Count; i++)
        {
            var (at, enter, leave) = turns[i];
            var (c, a, b) = (Point(at), Point(ways[enter]), Point(ways[leave]));
            // The curve starts round before the corner and ends round after it. Coming from the
            // left to 106, 0 and leaving downwards, it goes from 72, 0 to 106, 34; with round 0
            // both fall on the corner.
            var (from, to) = (c - a / Cell * round, c + b / Cell * round);
            path.Append(Invariant($"{(i == 0 ? 'M' : 'L')}{from.X} {from.Y}Q{c.X} {c.Y} {to.X} {to.Y}"));
        }
        path.Append('Z');
    }

    static Vector2 Point(GridPosition corner) => new Vector2(corner.x, corner.y) * Cell;

    /// <summary>The step from a corner in that way has a cell of the board on its right and none on its left.</summary>
    bool IsEdge(GridPosition corner, int way) => way switch
    {
        0 => IsBoard(corner) && !IsBoard(corner + new GridPosition(0, -1)),
        1 => IsBoard(corner + new GridPosition(-1, 0)) && !IsBoard(corner),
        2 => IsBoard(corner + new GridPosition(-1, -1)) && !IsBoard(corner + new GridPosition(-1, 0)),
        _ => IsBoard(corner + new GridPosition(0, -1)) && !IsBoard(corner + new GridPosition(-1, -1)),
    };

    /// <summary>Where the drawing isn't empty, in strips of half a cell: the edge, and the shadow below it.</summary>
    public Area[] Parts()
    {
        List<Area> parts = [];
        var (columns, rows) = ((int)Size.X * 2, (int)Size.Y * 2);
        for (int row = 0; row < rows; row++)
            for (int column = 0, start = 0; column <= columns; column++)
            {
                // The column past the last one is never drawn, so it closes a strip that reaches
                // the right end.
                if (column < columns && IsDrawn(column, row)) continue;
                // In parts of the picture, with the height counted from below: of 20 rows, row 0
                // lies at .95.
                if (column > start) parts.Add(new((float)start / columns, 1 - (row + 1f) / rows, (float)(column - start) / columns, 1f / rows));
                start = column + 1;
            }
        return [.. parts];
    }

    bool IsDrawn(int column, int row)
    {
        bool here = Holds(column, row);
        // A half cell is drawn if a neighbour differs from it. Off the board it looks two rows up,
        // because the shadow, moved down 14 and widened by 20 before its blur, can reach beyond
        // one half cell of 53.
        for (int dx = -1; dx <= 1; dx++)
            for (int dy = here ? -1 : -2; dy <= 1; dy++)
                if (Holds(column + dx, row + dy) != here) return true;
        return false;
    }

    /// <summary>
    /// Two half cells to a cell, less the margin: columns 0 and 1 are cell -1, columns 2 and 3 are
    /// cell 0.
    /// </summary>
    bool Holds(int column, int row) => IsBoard(new((column >> 1) - 1, (row >> 1) - 1));
}
