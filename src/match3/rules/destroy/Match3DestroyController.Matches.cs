using static Match3Base.Match3Constants;

namespace Match3Base;

public sealed partial class Match3DestroyController
{
    static readonly GridPosition[] adjacentDirections = [new(0, 1), new(0, -1), new(1, 0), new(-1, 0)];

    public void DestroyByMatches(List<Match> matches, DestroyEntry entry)
    {
        AddDestroyEntry(entry);
        foreach (var match in matches)
        {
            CreateSpecialPiece(match, entry);
            // Again for every cell: now the special pieces inside the match go off, and the neighbours are hit.
            foreach (var cell in match.positions)
            {
                var piece = GetPieceToDestroy(cell.x, cell.y, MATCHABLE_LAYER, 0, null);
                if (piece.MatchableId == -1) continue;
                StartDestroyMethod(piece, entry);
                if (!HasPieceAbove(cell.x, cell.y)) CheckAndDestroyAdjacencies(cell.x, cell.y, LongestDelayOf(piece), entry, -1);
            }
        }
    }

    void CreateSpecialPiece(Match match, DestroyEntry entry)
    {
        var method = patterns.Patterns[match.patternId].DestroyType;
        if (method == DestroyMethod.Default || FreeCellOf(match) is not { } spawn) return;
        int special = board.GetSpecialPieceId(match.matchableId, method);
        if (special == -1)
        {
            Log.Error($"Match3DestroyController: no special piece for colour {match.matchableId} and {method}");
            return;
        }
        AddPieceToInstantiate(entry, new(spawn, special, false));
        foreach (var cell in match.positions)
        {
            var piece = GetPieceToDestroy(cell.x, cell.y, MATCHABLE_LAYER, 0, null);
            (piece.CollapseX, piece.CollapseY) = (spawn.x, spawn.y);
            DefaultDestroy(piece, entry);
        }
        OnSpecialPieceCreated?.Invoke();
    }

    /// <summary>Where the special piece can appear: its own cell or the first of the match without a chain.</summary>
    GridPosition? FreeCellOf(Match match)
    {
        if (!HasPieceAbove(match.spawnPosition.x, match.spawnPosition.y)) return match.spawnPosition;
        foreach (var cell in match.positions)
            if (!HasPieceAbove(cell.x, cell.y)) return cell;
        return null;
    }

    void CheckAndDestroyAdjacencies(int x, int y, int delay, DestroyEntry entry, int ignoreId)
    {
        int id = board.GetPieceIdAtPosition(x, y, MATCHABLE_LAYER);
        if (id != -1 && !knownPieces[id].CanDestroyAdjacencies) return;
        foreach (var step in adjacentDirections)
        {
            var cell = new GridPosition(x, y) + step;
            if (BoardUtils.IsOutOfBounds(cell)) continue;
            int neighbour = board.GetPieceIdAtPosition(cell, MATCHABLE_LAYER);
            if (neighbour == -1 || neighbour == ignoreId || !knownPieces[neighbour].AdjacentDestructible) continue;
            // A wall with a fruit in its niche opens to that fruit alone.
            if (knownPieces[neighbour].MatchableId is var key and not PiecesConfigEnum.EMPTY_TILE && id != -1 && key != knownPieces[id].MatchableId) continue;
            var piece = GetPieceToDestroy(cell.x, cell.y, knownPieces[neighbour].Layer, delay, null);
            if (TryAddMultiLevelPiece(piece.Piece)) DefaultDestroy(piece, entry);
        }
    }
}
