/*
 * Finds the single best move without trying each pattern at each cell. FindCandidates first
 * collects, as bit masks, the placements where a pattern fits anywhere, and FindBestHintOnBoard
 * then walks the cells from the bottom right. BestHintAt cuts the masks down to the cell's window
 * and raises the best hint so far. The masks describe the colours at the start, so these must not
 * change during the walk.
 */
namespace Match3Base;

public sealed partial class MatchCheckerGrid
{
    /// <summary>
    /// Refilled by each search and thinned out while it runs. Placements has one mask per turn of
    /// the shape, and 0 means that the turn fits nowhere.
    /// </summary>
    readonly List<(HintPattern Pattern, UInt128[] Placements)> candidates = [];

    public bool IsHintValid(MatchHint hint) => CanMove(hint.PieceToSwap, hint.Direction);

    /// <summary>
    /// Both the piece and the cell it goes to must be free of obstacles.
    /// </summary>
    bool CanMove(GridPosition piece, Direction direction) => !isObstacle(piece) && !isObstacle(piece + direction);

    /// <summary>The most relevant move on the board; among equals the one nearest to the bottom right.</summary>
    public bool FindBestHintOnBoard(List<MatchHint> hints)
    {
        MatchHint? best = null;
        FindCandidates();
        for (int y = sizeY - 1; y >= 0 && candidates.Count > 0; y--)
            for (int x = sizeX - 1; x >= 0 && candidates.Count > 0; x--)
            {
                if (!BestHintAt(x, y, ref best)) continue;
                int relevance = (int)best!.Value.RelevanceLevel;
                // Only something better may replace the hint, so equals drop out. After a MATCH_3
                // (1) the higher patterns stay in the race; after a CREATE_RAINBOW (43) none is
                // left and both loops end.
                candidates.RemoveAll(c => (int)c.Pattern.HintRelevanceLevel <= relevance);
            }
        if (best is { } hint) hints.Add(hint);
        return best is not null;
    }

    /// <summary>Where each pattern fits at all: most fit nowhere, and need no look at each cell.</summary>
    void FindCandidates()
    {
        candidates.Clear();
        foreach (var pattern in preSwapPatternsConfig?.Patterns ?? [])
        {
            // Made at the first turn that fits; a pattern without any is not kept.
            UInt128[]? placements = null;
            for (int k = 0; k < pattern.Shapes.Length; k++)
                if (colours.Placements(pattern.Shapes[k], colours.Window(pattern.Shapes[k], -1, -1)) is var fits && fits != 0)
                    (placements ??= new UInt128[pattern.Shapes.Length])[k] = fits;
            if (placements is not null) candidates.Add((pattern, placements));
        }
    }

    bool BestHintAt(int x, int y, ref MatchHint? best)
    {
        bool better = false;
        foreach (var (pattern, placements) in candidates)
            for (int k = 0; k < placements.Length; k++)
            {
                var shape = pattern.Shapes[k];
                if (placements[k] == 0 || (placements[k] & colours.Window(shape, x, y)) is var here && here == 0) continue;
                // Only the first turn that fits here counts, even if its piece can't be moved.
                var corner = colours.First(here);
                var (piece, direction) = (corner + pattern.PieceToSwapRotations[k], pattern.SwapDirectionRotations[k]);
                if (CanMove(piece, direction) && (best is null || best.Value.RelevanceLevel < pattern.HintRelevanceLevel))
                {
                    // The cells go into the shared list found, which the hint copies, so a later
                    // hit can't change it.
                    Note(shape, corner);
                    best = new(found, HintType.SWIPE, piece, direction, pattern.HintRelevanceLevel);
                    better = true;
                }
                break;
            }
        return better;
    }
}
