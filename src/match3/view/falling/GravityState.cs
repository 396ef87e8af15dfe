using System.Collections;
using static Match3Base.Match3Constants;

namespace Match3Base;

/// <summary>
/// Shows how pieces fell, slid and entered. Each is given its new cell as soon as the way there is free, pass by pass;
/// all at once would mix up pieces that pass the same cells.
/// </summary>
public sealed partial class GravityState : DestroyLoopBaseState
{
    const int Empty = -1;

    readonly List<GravityPath> waiting = [];

    Match3BoardView boardView = null!;
    IMatch3BoardInfoStrategy boardInfoStrategy = null!;
    BoardChanges changes = null!;

    static GravityAnimationConfig Config => GravityAnimationConfig.Shared;

    public void Init(Match3BoardView boardView, IMatch3BoardInfoStrategy boardInfoStrategy) =>
        (this.boardView, this.boardInfoStrategy) = (boardView, boardInfoStrategy);

    public void SetupGravity(Dictionary<GridPosition, GravityPath> gravityPaths, BoardChanges changes)
    {
        this.changes = changes;
        StateAnimationPromise = new();
        waiting.Clear();
        waiting.AddRange(gravityPaths.Values);
    }

    public override void StartAnimation() => boardView.Run(RunGravityAnimations());

    IEnumerator RunGravityAnimations()
    {
        int playing = 0;
        while (waiting.Count > 0)
        {
            if (TakeReady() is { Count: > 0 } ready)
            {
                playing++;
                var fall = new Sequence();
                foreach (var (path, piece) in Settle(ready)) fall.Insert(0, MakeFall(path, piece));
                fall.Ease(Config.fallEaseType).For(boardView).OnComplete(() => playing--).Play();
            }
            yield return null;
        }
        yield return Wait.While(() => playing > 0);
        StateAnimationPromise.Resolve();
    }

    /// <summary>One pass: whatever can go now.</summary>
    List<GravityPath> TakeReady()
    {
        var ready = waiting.FindAll(IsReady);
        // Two that wait for each other would wait for ever.
        if (ready.Count == 0 && !changes.AreDue) ready.AddRange(waiting);
        waiting.RemoveAll(ready.Contains);
        return ready;
    }

    bool IsReady(GravityPath path)
    {
        var (start, end) = (path.GetStartPosition(), path.GetEndPosition());
        if (IsOnBoard(start) && (changes.AreDueAt(start) || boardView.PieceAt(start)?.id != path.pieceId)) return false;
        foreach (var cell in path.positions)
            if (cell != start && !IsFree(cell)) return false;
        return !waiting.Exists(other => other != path && other.ContainsPositionInPath(end));
    }

    bool IsFree(GridPosition cell) => !changes.AreDueAt(cell) && boardView.PieceAt(cell) is null or { id: Empty };

    /// <summary>New pieces come from beyond the board.</summary>
    bool IsOnBoard(GridPosition cell) => boardInfoStrategy.IsPieceTile(cell.x, cell.y);

    /// <summary>Gives pieces their new cells. All are lifted before any is set down.</summary>
    List<(GravityPath Path, VisualPieceBehaviour Piece)> Settle(List<GravityPath> ready)
    {
        var lifted = ready.ConvertAll(Lift);
        return [.. ready.Select((path, i) => (path, SetDown(path, lifted[i])))];
    }

    VisualPieceBehaviour? Lift(GravityPath path)
    {
        var start = path.GetStartPosition();
        if (!IsOnBoard(start) || boardView.PieceAt(start) is not { } piece || piece.id != path.pieceId) return null;
        boardView.SetVisualPiece(start.x, start.y, MATCHABLE_LAYER, null);
        return piece;
    }

    VisualPieceBehaviour SetDown(GravityPath path, VisualPieceBehaviour? piece)
    {
        var cell = path.GetEndPosition();
        var (x, y) = cell;
        if (boardView.PieceAt(cell) is { id: Empty } placeholder) boardView.RemoveVisualPiece(placeholder, true);
        if (piece is null) return boardView.InstantiatePiece(x, y, path.pieceId, MATCHABLE_LAYER);
        boardView.SetVisualPiece(x, y, MATCHABLE_LAYER, piece);
        return piece;
    }
}
