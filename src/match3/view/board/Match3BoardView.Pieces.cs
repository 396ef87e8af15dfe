/*
 * Puts pieces on the screen, swaps them, turns them into others and takes them away, keeping
 * visualBoardGrid in step. New pieces come through InstantiatePiece and go through
 * RemoveVisualPiece, which also handle listening and the events for tiled pieces. A matchable cell
 * without a piece holds a placeholder whose id is Empty, so that it still has something to show
 * and touch. Swapping changes the grid at once, while the picture of a real piece follows later.
 */
using System.Numerics;
using static Match3Base.Match3Constants;

namespace Match3Base;

public sealed partial class Match3BoardView
{
    /// <summary>
    /// Both the id the controller gives for a cell with nothing in it and the id of the placeholder
    /// shown there.
    /// </summary>
    const int Empty = -1;

    /// <summary>
    /// Makes the piece, sets it up, and only then enters it in the grid. The cell must lie on the
    /// board and its VisualTile must exist. An id without an entry or a prefab gets the look of
    /// emptyPrefab.
    /// </summary>
    public VisualPieceBehaviour InstantiatePiece(int x, int y, int pieceId, int layer)
    {
        // Only a placeholder is cleared away here. A real piece in the cell loses its place in the
        // grid but stays on the screen, so the caller has to remove it, as ReplaceVisualPiece and
        // ReplaceWithEffect do.
        if (GetVisualPiece(x, y, layer) is { id: Empty } placeholder) RemoveVisualPiece(placeholder, true);
        var kind = pieceConfig.Find(pieceId);
        var place = GetPiecePosition(x, y, layer);
        var made = Instances.Instantiate(LookOf(kind), place, Quaternion.Identity);
        var piece = made.Get<VisualPieceBehaviour>() ?? made.Add<VisualPieceBehaviour>();
        piece.Init(x, y, pieceId, layer);
        Listen(piece, kind);
        PlaySpecialPieceCreateSound(pieceId);
        // Now that it's alive: a skipped bonus still makes powers when the board is hidden.
        made.SetParent(Object, keepWorldPose: true);
        made.Position = place;
        SetVisualPiece(x, y, layer, piece);
        // Sent after the grid is set, so a listener that looks up the cell finds the new piece.
        if (piece.pieceFx is { TiledPiece: true }) eventManager.DispatchEvent(new OnInstanciateTiledPiecesEvent { Position = piece.Cell });
        return piece;
    }

    /// <summary>What holds a fruit fast is a chain; in winter it's ice.</summary>
    Template LookOf(PieceConfigEntry? kind) =>
        kind is { Id: (int)PiecesConfigEnum.OBST_HOLDING } && isWinter ? ice : kind?.Prefab ?? emptyPrefab;

    /// <summary>Empties its cell. It may stay on the screen a little longer.</summary>
    public void RemoveVisualPiece(VisualPieceBehaviour? pieceToDestroy, bool shouldDestroy)
    {
        if (pieceToDestroy is null) return;
        // Read before the piece is destroyed, as the event and the grid need them afterwards.
        var (x, y, layer, id) = (pieceToDestroy.x, pieceToDestroy.y, pieceToDestroy.layer, pieceToDestroy.id);
        StopListening(pieceToDestroy);
        // Running tweens are brought to their end first, so none goes on working on an object that
        // has been destroyed.
        pieceToDestroy.CompleteTweens();
        if (shouldDestroy) Instances.Destroy(pieceToDestroy.Object);
        if (pieceToDestroy.pieceFx is { TiledPiece: true }) eventManager.DispatchEvent(new OnDestroyTiledPiecesEvent { Position = new(x, y), PieceId = id });
        // Another may have come to its place already.
        if (GetVisualPiece(x, y, layer) == pieceToDestroy) SetVisualPiece(x, y, layer, null);
    }

    /// <summary>
    /// A cell with nothing in it gives null, and then nothing happens.
    /// </summary>
    public void RemoveVisualPiece(int x, int y, int layer, bool shouldDestroy) => RemoveVisualPiece(GetVisualPiece(x, y, layer), shouldDestroy);

    /// <summary>Only if it still is this kind.</summary>
    public void RemoveSpecificVisualPiece(int x, int y, int id, int layer, bool shouldDestroy)
    {
        // The id guards against a cell that has changed since the caller looked: asked to remove a
        // 5 where a 7 now stands, it leaves the 7.
        if (GetVisualPiece(x, y, layer) is { } piece && piece.id == id) RemoveVisualPiece(piece, shouldDestroy);
    }

    public void RemoveSpecificVisualPiece(Piece piece, int layer, bool shouldDestroy) => RemoveSpecificVisualPiece(piece.x, piece.y, piece.id, layer, shouldDestroy);

    /// <summary>
    /// Entries with the id Empty are skipped, since they would match the placeholder of the cell
    /// and take it away.
    /// </summary>
    public void DestroyMultiplePieces(List<DestroyEntry> toDestroy)
    {
        foreach (var entry in toDestroy)
            foreach (var destroyed in entry.piecesToDestroy)
                if (destroyed.Piece.id != Empty) RemoveSpecificVisualPiece(destroyed.Piece, destroyed.Layer, true);
    }

    /// <summary>
    /// These pieces only carry the two positions; the other overload reads nothing but their x and
    /// y.
    /// </summary>
    public void SwapPieces(GridPosition p1, GridPosition p2) => SwapPieces(new Piece(p1, UNDEFINED_TILE, false), new Piece(p2, UNDEFINED_TILE, false));

    /// <summary>Real pieces stay where they are: their motion brings them over.</summary>
    public void SwapPieces(Piece p1, Piece p2)
    {
        HideSelected();
        // Both are read before either is written, or the first write would lose one of them.
        var (a, b) = (GetVisualPiece(p1.x, p1.y, MATCHABLE_LAYER), GetVisualPiece(p2.x, p2.y, MATCHABLE_LAYER));
        SetVisualPiece(p1.x, p1.y, MATCHABLE_LAYER, b);
        SetVisualPiece(p2.x, p2.y, MATCHABLE_LAYER, a);
        // SetVisualPiece has already given both their new x and y. A placeholder has no motion to
        // bring it over, so it is put in place at once.
        foreach (var piece in new[] { a, b })
            if (piece is { id: Empty }) piece.Object.Position = GetPiecePosition(piece.Cell, MATCHABLE_LAYER);
    }

    /// <summary>Puts another kind in a piece's place, or into a hole: brambles grow there, too. Both are seen for so many seconds.</summary>
    public VisualPieceBehaviour ReplaceVisualPiece(int x, int y, int newPieceId, float delayToRemove, int layer)
    {
        // Must be read before InstantiatePiece, which puts the new piece in the same cell of the
        // grid.
        var old = GetVisualPiece(x, y, layer);
        old?.CompleteTweens();
        var made = InstantiatePiece(x, y, newPieceId, layer);
        if (made.pieceFx is { AnimateOnCreate: true }) made.PlayPieceAnimation(PieceFX.MATCH_CREATE_SPECIAL_TRIGGER);
        // With a delay of .3 the cell belongs to the new piece at once, while the old one is seen
        // for .3 seconds more. Its later removal doesn't empty the cell, because RemoveVisualPiece
        // compares the pieces first.
        if (old is not null && delayToRemove > 0) ZKTimer.RunWithDelay(delayToRemove, () => ExecuteReplace(old, newPieceId));
        else ExecuteReplace(old, newPieceId);
        return made;
    }

    /// <summary>Takes the old piece away. The new one may have fallen on meanwhile.</summary>
    void ExecuteReplace(VisualPieceBehaviour? old, int newPieceId)
    {
        // The old piece may be gone by now: a placeholder was already destroyed by
        // InstantiatePiece, and others may go during the delay. Then the sound is left out too.
        if (!old.Exists()) return;
        RemoveVisualPiece(old, true);
        if (pieceConfig.Find(newPieceId) is { } kind && CreationSound(kind.DestroyMethod) is { } sound) ZKApp.Audio.PlaySound(sound);
    }

    /// <summary>Gives every empty cell its placeholder.</summary>
    public void FillEmptyTiles()
    {
        // May be repeated, as InstantiatePiece destroys a placeholder before it makes the next.
        // Real pieces should have left these cells first, since they would drop out of the grid
        // without being destroyed.
        for (int x = 0; x < BOARD_WIDTH; x++)
            for (int y = 0; y < BOARD_HEIGHT; y++)
                if (match3BoardController.GetPieceIdAtPosition(x, y, MATCHABLE_LAYER) == Empty) InstantiatePiece(x, y, Empty, MATCHABLE_LAYER);
    }

    /// <summary>
    /// The change waits for the effect when that can report its end, and otherwise happens at once.
    /// The callback runs last, when the new piece is in the grid.
    /// </summary>
    public void ReplaceWithEffect(Piece piece, Action arrived)
    {
        var effect = Instances.Instantiate(ReplacePieceFX, GetPiecePosition(piece), Quaternion.Identity);
        if (effect.Get<IBasicFX>() is { } reporting) reporting.OnFxComplete(Arrive);
        else Arrive();

        void Arrive()
        {
            // InstantiatePiece clears only placeholders, so the old piece has to be removed before
            // it.
            RemoveVisualPiece(piece.x, piece.y, MATCHABLE_LAYER, true);
            InstantiatePiece(piece.x, piece.y, piece.id, MATCHABLE_LAYER);
            arrived();
        }
    }

    static void PlaySpecialPieceCreateSound(int pieceId)
    {
        if (CreationSound((PiecesConfigEnum)pieceId) is { } sound) ZKApp.Audio.PlaySound(sound);
    }

    /// <summary>
    /// Goes by way of the destroy method, so that the names of the sounds stand in one place. A row
    /// and a column share one sound, and other ids give null, which is silence.
    /// </summary>
    static string? CreationSound(PiecesConfigEnum piece) => piece switch
    {
        PiecesConfigEnum.PIECE_REMOVE_EQUAL => CreationSound(DestroyMethod.Rainbow),
        PiecesConfigEnum.PIECE_CROSS_SMALL => CreationSound(DestroyMethod.Cross),
        PiecesConfigEnum.PIECE_AREA_2 => CreationSound(DestroyMethod.Area),
        PiecesConfigEnum.PIECE_COLUMN or PiecesConfigEnum.PIECE_ROW => CreationSound(DestroyMethod.Row),
        _ => null,
    };

    static string? CreationSound(DestroyMethod method) => method switch
    {
        DestroyMethod.Area => "sfx_ingame_special_pieces_explosive_create",
        DestroyMethod.Row or DestroyMethod.Column => "sfx_ingame_special_pieces_stripped_create",
        DestroyMethod.Rainbow => "sfx_ingame_special_pieces_remove_equal_create",
        DestroyMethod.Cross => "sfx_ingame_special_pieces_cross_create",
        _ => null,
    };
}
