namespace Match3Base;

/// <summary>Scatters new pieces over the board when it is destroyed.</summary>
public sealed partial class SpreadPiecesDestroyStrategy : DestroyStrategy
{
    public int GeneratedPieces;

    /// <summary>What is scattered.</summary>
    public PieceConfigEntry? PieceType;

    public override void ModifyDestroy(DestroyModifier modifier)
    {
        var generator = modifier.DestroyedPiece;
        generator.SpreadPieces ??= Scatter(generator.Piece);
        modifier.AdditionalPiecesToReplace = generator.SpreadPieces;
        int left = GeneratedPieces - generator.SpreadPieces.Count;
        if (left > 0) DestroyController!.DispatchEvent(new OnPiecesWithoutPlaceEvent { PieceId = PieceType!.Id, Amount = left });
    }

    /// <summary>Never in its own row or column, never onto a goal or what is being destroyed.</summary>
    List<Piece> Scatter(Piece generator)
    {
        List<Piece> scattered = [];
        // The board's own list: a cell that is taken here is not there for the next generator.
        var free = BoardController!.GetShuffablePieces();
        free.RemoveAll(DestroyController!.IsPieceBeingDestroyedAtPosition);
        while (scattered.Count < GeneratedPieces && free.Count > 0)
        {
            int i = Random.Range(0, free.Count - 1);
            var cell = free[i];
            free.RemoveAt(i);
            if (cell.x != generator.x && cell.y != generator.y && !BoardController.HasAGoalInPosition(cell)) scattered.Add(Make(cell));
        }
        return scattered;
    }

    Piece Make(GridPosition cell) => new(cell, PieceType!.Id, false);

    /// <summary>Two rainbows clear the board, except for the cells that get the new pieces.</summary>
    public override void PreModifyOnDestroy(DestroyedPiece piece, List<DestroyedPiece> taken, List<GridPosition> shuffablePositions, bool isARemoveEqualCombo)
    {
        if (!isARemoveEqualCombo) return;
        var suitable = taken.FindAll(t => t.Piece.id != piece.Piece.id && t.Piece.x != piece.Piece.x && t.Piece.y != piece.Piece.y
            && shuffablePositions.Contains(t.Piece.ToGridPosition()));
        piece.SpreadPieces = [];
        while (piece.SpreadPieces.Count < GeneratedPieces && suitable.Count > 0)
        {
            int i = Random.Range(0, suitable.Count - 1);
            taken.Remove(suitable[i]);
            piece.SpreadPieces.Add(Make(suitable[i].Piece.ToGridPosition()));
            suitable.RemoveAt(i);
        }
    }
}
