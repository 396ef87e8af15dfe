/*
 * Searches for several moves by blanking cells in colours, which makes the next search come upon
 * other placements. FindMatchHints goes round all patterns until it has enough moves, while
 * FindAllMatchHints uses up one pattern after the other. Search leaves its cells in the shared
 * list found, so they are copied before the next search. Both methods work on the real colours and
 * restore them from a copy at the end.
 */
namespace Match3Base;

public sealed partial class MatchCheckerGrid
{
    /// <summary>About as many moves as asked for, anywhere or around a cell.</summary>
    public bool FindMatchHints(List<MatchHint> hints, int nHints, int x = -1, int y = -1)
    {
        // Holds the true colours; blanked lists the cells that are set to -1 across several
        // searches.
        var copy = colours.Copy();
        var blanked = new List<GridPosition>();
        bool more;
        do
        {
            // The number is checked after a whole round, so with nHints = 1 three patterns may
            // still add three moves.
            more = false;
            foreach (var pattern in preSwapPatternsConfig?.Patterns ?? [])
                for (int k = 0; k < pattern.Shapes.Length; k++)
                    if (Search(pattern.Shapes[k], x, y)) more = TryPlacement(hints, pattern, k, x, y, copy, blanked);
                    else PutBack(blanked, copy);
        }
        while (more && hints.Count < nHints);
        colours.Restore(copy);
        return hints.Count > 0;
    }

    bool TryPlacement(List<MatchHint> hints, HintPattern pattern, int k, int x, int y, int[] copy, List<GridPosition> blanked)
    {
        var cells = new List<GridPosition>(found);
        var piece = Corner(cells) + pattern.PieceToSwapRotations[k];
        var direction = pattern.SwapDirectionRotations[k];
        // A move found in an earlier round is refused as a duplicate. The placement then gets the
        // search across it and is blanked, which opens the way to others.
        if (Register(hints, new(cells, HintType.SWIPE, piece, direction, pattern.HintRelevanceLevel), copy)) return true;

        // The same shape may also lie across this one.
        foreach (var cell in cells)
        {
            // Blanking one cell rules out this placement but leaves the other cells to shapes that
            // share them.
            colours[cell.x, cell.y] = -1;
            bool again = Search(pattern.Shapes[k], x, y);
            PutBack(cell, copy);
            if (again && Register(hints, new(found, HintType.SWIPE, piece, direction, pattern.HintRelevanceLevel), copy)) return true;
        }

        // Nothing new here: the cells stay blank until a search finds nothing and PutBack returns
        // them.
        foreach (var cell in cells) colours[cell.x, cell.y] = -1;
        blanked.AddRange(cells);
        return false;
    }

    bool Register(List<MatchHint> hints, MatchHint hint, int[] copy)
    {
        if (!IsHintValid(hint) || hints.Contains(hint)) return false;
        hints.Add(hint);
        foreach (var cell in hint.Positions) PutBack(cell, copy);
        return true;
    }

    /// <summary>
    /// The copy lies row by row: with sizeX = 9, cell (2,3) is at 2 + 3 * 9 = 29.
    /// </summary>
    void PutBack(GridPosition cell, int[] copy) => colours[cell.x, cell.y] = copy[cell.x + cell.y * sizeX];

    void PutBack(List<GridPosition> blanked, int[] copy)
    {
        foreach (var cell in blanked) PutBack(cell, copy);
        blanked.Clear();
    }

    /// <summary>
    /// The smallest x and y, which need not belong to one cell: (1,0) and (0,1) give (0,0). The
    /// list must not be empty.
    /// </summary>
    static GridPosition Corner(List<GridPosition> cells)
    {
        var corner = cells[0];
        foreach (var cell in cells) corner = new(Math.Min(corner.x, cell.x), Math.Min(corner.y, cell.y));
        return corner;
    }

    public bool FindAllMatchHints(List<MatchHint> hints) => FindAllMatchHints(hints, int.MaxValue, -1, -1);

    /// <summary>Every move, once for each pattern that sees it.</summary>
    public bool FindAllMatchHints(List<MatchHint> hints, int nHints, int x, int y)
    {
        var copy = colours.Copy();
        // Cleared after each pattern, so it stops repeats within one pattern but not between two.
        var seen = new HashSet<MatchHint>();
        foreach (var pattern in preSwapPatternsConfig?.Patterns ?? [])
        {
            while (hints.Count < nHints && SearchMove(pattern, x, y) is { } hint) TakeAll(hints, hint, pattern, x, y, seen);
            seen.Clear();
            colours.Restore(copy);
        }
        return hints.Count > 0;
    }

    /// <summary>The move of the first turn that fits. A pattern that doesn't say which piece moves leaves that to the cells.</summary>
    MatchHint? SearchMove(HintPattern pattern, int x, int y)
    {
        for (int k = 0; k < pattern.Shapes.Length; k++)
        {
            if (!Search(pattern.Shapes[k], x, y)) continue;
            // The relevance is MATCH_3 here, whatever level the pattern has.
            return pattern.PieceToSwap.x < 0 ? new(found, HintType.SWIPE)
                : new(found, HintType.SWIPE, Corner(found) + pattern.PieceToSwapRotations[k], pattern.SwapDirectionRotations[k], HintsRelevance.MATCH_3);
        }
        return null;
    }

    void TakeAll(List<MatchHint> hints, MatchHint hint, HintPattern pattern, int x, int y, HashSet<MatchHint> seen)
    {
        var cells = hint.Positions;
        if (isObstacle(hint.PieceToSwap))
        {
            // The obstacles alone are blanked, so that the other cells can still serve elsewhere.
            // If none of the cells is one, all go, since otherwise the caller's loop would find
            // the same placement again.
            var stuck = cells.FindAll(isObstacle);
            foreach (var cell in stuck.Count > 0 ? stuck : cells) colours[cell.x, cell.y] = -1;
            return;
        }
        if (IsHintValid(hint) && seen.Add(hint)) hints.Add(hint);

        // Takes out one cell at a time to find a placement that crosses this one, and puts its
        // colour back afterwards.
        foreach (var cell in cells)
        {
            int colour = colours[cell.x, cell.y];
            colours[cell.x, cell.y] = -1;
            if (SearchMove(pattern, x, y) is { } across && IsHintValid(across) && seen.Add(across)) hints.Add(across);
            colours[cell.x, cell.y] = colour;
        }
        // Uses up the placement, so each round of the caller's loop has fewer cells left and the
        // loop comes to an end.
        foreach (var cell in cells) colours[cell.x, cell.y] = -1;
    }
}
