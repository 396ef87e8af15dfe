using static Match3Base.Match3Constants;

namespace Match3Base;

/// <summary>Makes of touches what the player asks for. Whether it may be done, the match decides.</summary>
public sealed partial class Match3BoardView
{
    Piece? pieceTapped1;
    VisualPieceBehaviour? held;
    bool isTouchEnabled;
    OnInputValuesEventArgs? cachedInputArgs;

    public event Action<Piece>? OnPieceTapped;
    public event Action<Piece, Piece?>? OnSwapPieces;
    public event Action<GridPosition>? OnDestroySpecialWithDoubleTap;

    /// <summary>Marks the selected piece.</summary>
    public SceneObject? selectedPieceAsset { get; init; }

    /// <summary>May forbid to select cells while something else is to be done.</summary>
    public ICanSwapExtension? CanSwapExtension { get; set; }

    /// <summary>Changes how all pieces answer a finger, those to come included.</summary>
    public void ChangeInputValues(OnInputValuesEventArgs values)
    {
        cachedInputArgs = values;
        foreach (var tile in visualBoardGrid)
            foreach (var piece in tile.layers) piece?.ReceiveInputChanges(values);
    }

    void Listen(VisualPieceBehaviour piece, PieceConfigEntry? kind)
    {
        if (kind is { Swappable: true }) piece.OnPieceMoved += PieceMovedHandler;
        if (kind is { DoubleTappable: true }) piece.OnPieceDoubleTapped += PieceDoubleTappedHandler;
        piece.OnPieceTapped += PieceTappedHandler;
        piece.ReceiveInputChanges(cachedInputArgs ?? new());
    }

    void StopListening(VisualPieceBehaviour piece)
    {
        piece.OnPieceMoved -= PieceMovedHandler;
        piece.OnPieceDoubleTapped -= PieceDoubleTappedHandler;
        piece.OnPieceTapped -= PieceTappedHandler;
    }

    public bool IsTouchLocked() => !Touches.Enabled || !isTouchEnabled;

    void SetTouchInteraction(TouchInteractionEvent touch)
    {
        isTouchEnabled = touch.Enable;
        if (!held.Exists()) return;
        // What a finger holds goes back before the board moves.
        if (!isTouchEnabled) held.LetGo();
        else Run(Release());
    }

    internal void Hold(VisualPieceBehaviour piece) => held = piece;

    /// <summary>Between two steps of a move the board is free for a moment. That doesn't count.</summary>
    System.Collections.IEnumerator Release()
    {
        yield return null;
        if (!IsTouchLocked() && held.Exists()) held.StopWaiting();
    }

    void PieceMovedHandler(VisualPieceBehaviour piece, OnPieceMovedEventArgs args)
    {
        if (IsTouchLocked()) return;
        ResetTappedPiece();
        GetMovedPieces(args.Direction, piece, out var p1, out var p2);
        bool canMove = !PieceConfig.IsEmpty(p2.id);
        // The piece is on its way back when its refusal is shown.
        if (!canMove) args.Result(false);
        OnSwapPieces?.Invoke(p1, p2);
        if (canMove) args.Result(true);
    }

    /// <summary>The second piece is an empty one where nothing can be swapped with.</summary>
    public void GetMovedPieces(Direction direction, VisualPieceBehaviour movedPiece, out Piece p1, out Piece p2)
    {
        p1 = movedPiece.GetPieceStructure();
        var target = movedPiece.Cell + direction;
        bool canMove = BoardUtils.IsInsideBounds(target) && PieceConfig.IsEmpty(match3BoardController.GetPieceIdAtPosition(movedPiece.Cell, CHAIN_LAYER));
        p2 = new(target, canMove ? match3BoardController.GetPieceIdAtPosition(target, MATCHABLE_LAYER) : Empty, false);
    }

    void PieceDoubleTappedHandler(VisualPieceBehaviour piece)
    {
        if (!IsTouchLocked()) OnDestroySpecialWithDoubleTap?.Invoke(piece.Cell);
    }

    void PieceTappedHandler(VisualPieceBehaviour piece)
    {
        if (IsTouchLocked() || CanSwapExtension?.CanSelect(piece.Cell) == false) return;
        boardAnimationController?.TriggerIdleFromHint();
        var tapped = piece.GetPieceStructure();
        if (pieceTapped1 is { } first) TapSecond(first, tapped);
        else if (!PieceConfig.IsEmpty(tapped.id) && !IsChained(piece.Cell))
        {
            if (pieceConfig.Find(tapped.id) is not ({ Destructible: true } or { Swappable: true }))
            {
                // Nothing can be done with it, but a tool may strike from here.
                OnPieceTapped?.Invoke(tapped);
                return;
            }
            pieceTapped1 = tapped;
        }
        if (!PieceConfig.IsEmpty(tapped.id)) ShowSelected(tapped);
        // The ring promises that a neighbour swaps next: it mustn't stay round a piece that is no longer chosen.
        if (pieceTapped1 is null or { id: Empty }) HideSelected();
        OnPieceTapped?.Invoke(tapped);
    }

    void TapSecond(Piece first, Piece second)
    {
        if (second.Equals(first))
        {
            ResetTappedPiece();
            return;
        }
        bool areNeighbours = Math.Abs(first.x - second.x) + Math.Abs(first.y - second.y) == 1;
        // After a swap the first one lies elsewhere: it must not answer the next tap.
        pieceTapped1 = areNeighbours ? null : second;
        if (areNeighbours) OnSwapPieces?.Invoke(first, second);
    }

    /// <summary>Something over the piece has to go first.</summary>
    bool IsChained(GridPosition cell) =>
        pieceConfig.Find(match3BoardController.GetPieceIdAtPosition(cell, CHAIN_LAYER)) is { Destructible: true } and not { Swappable: true, Gravity: true, Matchable: true };

    public void ShowSelected(Piece p)
    {
        ZKApp.Audio.PlaySound("sfx_ingame_select_piece");
        if (selectedPieceAsset is null) return;
        selectedPieceAsset.Active = true;
        selectedPieceAsset.Position = GetPiecePosition(p);
    }

    public void HideSelected()
    {
        if (selectedPieceAsset is not null) selectedPieceAsset.Active = false;
    }

    public void ResetTappedPiece()
    {
        pieceTapped1 = null;
        HideSelected();
    }

    void ResetTappedPiece(OnToggleInGameBooster? switched) => ResetTappedPiece();
}
