/*
 * Draws random pieces by weight and clears the matches that a freshly filled board starts with.
 * LoadBoard calls MakeFillTables before the first tile is loaded, since loading already draws
 * pieces, and RemoveInitialMatches once all tiles stand. Redraw also needs Counts, because each
 * replaced piece was counted when it was loaded.
 */
using static Match3Base.Match3Constants;

namespace Match3Base;

public sealed partial class Match3BoardController
{
    /// <summary>
    /// Limits the redraws of one RemoveInitialMatches run, all patterns together. Without it a
    /// stage with too few colours could loop forever.
    /// </summary>
    const int MostRedraws = 1000;

    DynamicWeightedRandomPiece? generalPieceWeightedRandom, basicPieceWeightedRandom;

    void MakeFillTables()
    {
        Dictionary<int, int> general = [], basic = [];
        foreach (var entry in stageConfig.GetPiecesProbability())
        {
            // The weight is tested first, so an entry with weight 0 is skipped without its id
            // being looked up; with a positive weight an unknown id throws.
            if (entry.Probability <= 0 || Kind(entry.PieceId) is not { } kind) continue;
            if (kind is { DynamicSpawn: false, SwapOnPreIdle: false }) general.Add(entry.PieceId, entry.Probability);
            if (kind.PieceType == PieceTypeEnum.Basic) basic.Add(entry.PieceId, entry.Probability);
        }
        (generalPieceWeightedRandom, basicPieceWeightedRandom) = (new(general, 0), new(basic, 0));
    }

    public int GetRandomPieceId(bool basic) => (basic ? basicPieceWeightedRandom : generalPieceWeightedRandom)!.GetDefaultRandomPieceId(-1);

    /// <summary>Draws random pieces again wherever they already match. What the stage itself put there stays.</summary>
    void RemoveInitialMatches()
    {
        List<MatchPattern> open = [.. patternsConfig.BasicPatterns];
        int redraws = 0, before;
        do
        {
            // A round without a single redraw leaves the count unchanged and ends the loop.
            before = redraws;
            // A piece drawn for one pattern may complete another: all are looked at again until none was found.
            foreach (var pattern in open.ToArray())
                while (checkerGrid.FindBasicPattern(pattern) is { } cells)
                {
                    // Redraw returns false when the stage fixed every cell of the match. No draw
                    // can help then, so the pattern is given up with a warning, as it is once the
                    // limit is reached.
                    if (redraws < MostRedraws && Redraw([.. cells])) redraws++;
                    else
                    {
                        Log.Warning("Match3BoardController: Stage contains an initial match", stageConfig.GetName());
                        open.Remove(pattern);
                        break;
                    }
                }
        }
        while (redraws > before);
    }

    bool Redraw(GridPosition[] cells)
    {
        bool drawn = false;
        foreach (var (x, y) in cells)
        {
            var tile = Tiles[x, y];
            int id = tile.Layers[MATCHABLE_LAYER];
            if (!tile.HasDefaultPiece)
            {
                Counts.DecrementPieceCounter(id);
                // Under a chain only basic pieces are drawn, the same rule as in LoadPiece.
                id = GetRandomPieceId(tile.Layers[CHAIN_LAYER] != Empty);
                Counts.IncrementPieceCounter(id);
                drawn = true;
            }
            SetPiece(x, y, MATCHABLE_LAYER, id);
        }
        return drawn;
    }
}
