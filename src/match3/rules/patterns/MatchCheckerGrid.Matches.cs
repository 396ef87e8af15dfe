namespace Match3Base;

public sealed partial class MatchCheckerGrid
{
    public bool FindMatches(List<Match> matches, int x, int y) => FindMatches(matches, x, y, false, false);
    public bool FindMatches(List<Match> matches, int x, int y, bool fromSwap) => FindMatches(matches, x, y, fromSwap, false);

    /// <summary>Matches whose box covers the cell. Unless they are preserved, their cells are blank afterwards.</summary>
    public bool FindMatches(List<Match> matches, int x, int y, bool fromSwap, bool preserveCell)
    {
        if (patternsConfig is null) Log.Error("MatchCheckerGrid: Null config");
        while (FirstPattern(x, y) is var id and >= 0)
        {
            var (pattern, colour) = (patternsConfig!.Patterns[id], colours[found[0].x, found[0].y]);
            var spawn = new GridPosition(x, y);
            if (!preserveCell)
            {
                foreach (var cell in found) colours[cell.x, cell.y] = -1;
                if (pattern.DestroyType != DestroyMethod.Default && !fromSwap) spawn = Centre(pattern);
            }
            matches.Add(new(id, [.. found], spawn, colour));
            if (preserveCell) break;
        }
        return matches.Count > 0;
    }

    int FirstPattern(int x, int y)
    {
        for (int id = 0; id < patternsConfig?.Patterns.Count; id++)
            if (Search(patternsConfig.Patterns[id], x, y)) return id;
        return -1;
    }

    /// <summary>The middle of a line; the corner of an L, the junction of a T, the top left cell of a square.</summary>
    GridPosition Centre(MatchPattern pattern)
    {
        if (pattern.Grid.Width < 2 || pattern.Grid.Height < 2) return found[found.Count / 2];
        return new(found.Find(c => found.FindAll(o => o.x == c.x).Count > 1).x, found.Find(c => found.FindAll(o => o.y == c.y).Count > 1).y);
    }

    /// <summary>All matches anywhere. With a reset the grid is as before, else their cells are blank.</summary>
    public bool FindMatches(List<Match> matches, bool shouldReset)
    {
        if (patternsConfig is not { BasicPatterns.Count: > 0 })
        {
            Log.Error("MatchCheckerGrid: Basic pattern is not defined");
            return false;
        }
        int[]? copy = null;
        bool result = false;
        foreach (var basic in patternsConfig.BasicPatterns)
            while (Search(basic, -1, -1))
            {
                if (shouldReset) copy ??= colours.Copy();
                int before = matches.Count;
                result = FindMatches(matches, found[0].x, found[0].y, false, false);
                if (matches.Count > before) continue;
                Log.Warning("MatchCheckerGrid: a basic pattern is not among the patterns", basic.Name);
                break;
            }
        if (copy is not null) colours.Restore(copy);
        return result;
    }

    /// <summary>The cells of one basic pattern's first occurrence, or none.</summary>
    internal List<GridPosition>? FindBasicPattern(MatchPattern basic) => Search(basic, -1, -1) ? found : null;
}
