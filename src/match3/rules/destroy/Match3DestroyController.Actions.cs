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

    public void DestroyByPosition(GridPosition position, DestroyEntry entry, int layer, bool shouldSkipAsGoal)
    {
        var piece = GetPieceToDestroy(position.x, position.y, layer, 0, null);
        piece.SkipAsGoal = shouldSkipAsGoal;
        AddDestroyEntry(entry);
        if (piece.Piece.id != -1) SetPieceToDestroy(piece, null, false, entry, false);
    }

    public void DestroyByPiecesList(List<Piece> pieces, DestroyEntry entry, int layer)
    {
        foreach (var piece in pieces) StartDestroyMethod(GetPieceToDestroy(piece.x, piece.y, layer, 0, null), entry);
        AddDestroyEntry(entry);
    }

    public void DestroyByPiecesList(List<GridPosition> positions, DestroyEntry entry, int layer, bool shouldSkipAsGoal)
    {
        foreach (var cell in positions)
        {
            var piece = GetPieceToDestroy(cell.x, cell.y, layer, 0, null);
            piece.SkipAsGoal = shouldSkipAsGoal;
            StartDestroyMethod(piece, entry);
        }
        AddDestroyEntry(entry);
    }

    /// <summary>Takes the pieces that have reached their exit; true when there was one.</summary>
    public bool DestroyVanishablePieces(List<GridPosition> vanishPoints)
    {
        if (!vanishPoints.Exists(IsLeaving)) return false;
        var entry = NewEntry();
        foreach (var cell in vanishPoints)
            if (IsLeaving(cell)) TakeWhateverIsThere(cell, entry);
        return entry.piecesToDestroy.Count > 0;
    }

    bool IsLeaving(GridPosition cell) =>
        knownPieces.TryGetValue(board.GetPieceIdAtPosition(cell, MATCHABLE_LAYER), out var kind) && kind.Vanish;

    public void DestroyNonDestructiblePieces(List<GridPosition> positions)
    {
        var entry = NewEntry();
        foreach (var cell in positions)
            if (board.GetPieceIdAtPosition(cell, MATCHABLE_LAYER) != -1) TakeWhateverIsThere(cell, entry);
    }

    void TakeWhateverIsThere(GridPosition cell, DestroyEntry entry)
    {
        int layer = knownPieces[board.GetPieceIdAtPosition(cell, MATCHABLE_LAYER)].Layer;
        AddNonDestructiblePieceToDestroy(entry, GetPieceToDestroy(cell.x, cell.y, layer, 0, null));
    }

    void DestroyStatefulPieces(OnDestroyStatefulPiecesEvent group)
    {
        DestroyNonDestructiblePieces(group.PositionsToDestroy);
        if (!pieceStateHandler.RemoveStatefulPieces(group.StatefulPieceId))
            Log.Warning("Match3DestroyController: Stateful pieces were already removed");
    }

    /// <summary>Destroys a piece the way its kind does: plainly, or with all that it takes along.</summary>
    public void StartDestroyMethod(DestroyedPiece piece, DestroyEntry entry, bool accumulate = false, bool byRainbow = false)
    {
        if (piece.Piece.id == -1)
        {
            Log.Error("Match3DestroyController: tried to destroy an empty piece");
            return;
        }
        if (HasPieceAbove(piece.Piece.x, piece.Piece.y)) piece.DestroyMethod = DestroyMethod.Default;

        if (piece.DestroyMethod == DestroyMethod.Default) DefaultDestroy(piece, entry);
        else if (CountUse(piece)) DestroyPiece(piece, accumulate, entry, byRainbow);
        else if (piece.CheckDestroyMethodBits(DestroyMethod.Rainbow)) DestroyRainbow(piece, null);
    }

    /// <summary>Pieces of a combination carry two methods: the first in this order counts. False for a rainbow.</summary>
    bool CountUse(DestroyedPiece piece)
    {
        if (piece.CheckDestroyMethodBits(DestroyMethod.Row)) statistics.AddToLineCounter();
        else if (piece.CheckDestroyMethodBits(DestroyMethod.Column)) statistics.AddToColumnCounter();
        else if (piece.CheckDestroyMethodBits(DestroyMethod.Area)) statistics.AddToAreaCounter();
        else if (piece.CheckDestroyMethodBits(DestroyMethod.Cross)) statistics.AddToCrossCounter();
        else return false;
        return true;
    }

    /// <summary>For what an effect reaches, and for single cells.</summary>
    void SetPieceToDestroy(DestroyedPiece piece, DestroyedPiece? trigger, bool accumulate, DestroyEntry entry, bool triggeredByRainbow)
    {
        if (!TryAddMultiLevelPiece(piece.Piece)) return;
        // A rainbow goes off by itself only. An effect that passes over it takes its cover.
        if (CanDestroy(piece.Piece.id) && (trigger is null || piece.Piece.id != Rainbow))
        {
            if (trigger is not null && piece.DestroyMethod == DestroyMethod.Rainbow)
                (piece.MatchableId, piece.Delay, piece.RemoveEqualDelay) = (trigger.MatchableId, LongestDelayOf(trigger), 0);
            StartDestroyMethod(piece, entry, accumulate, triggeredByRainbow);
        }
        else if (trigger is not null)
        {
            int delay = LongestDelayOf(trigger) + GetPieceDistance(piece.Piece, trigger.Piece) + piece.Delay;
            var (x, y) = (piece.Piece.x, piece.Piece.y);
            if (HasPieceAbove(x, y)) DestroyLayerAbove(x, y, entry, delay);
            else DestroyLayerBelow(x, y, entry, delay);
        }
    }
}
