using static Match3Base.Match3Constants;

namespace Match3Base;

public sealed partial class Match3DestroyController
{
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
            {
                piece.MatchableId = trigger.MatchableId;
                piece.Delay = LongestDelayOf(trigger);
                piece.RemoveEqualDelay = 0;
            }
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
