using System.Numerics;
using static Match3Base.Match3Constants;

namespace Match3Base;

/// <summary>Bubbles rise and snails crawl: each changes places with its neighbour.</summary>
public sealed class SwappingPreIdleStateBehaviour : PreIdleStateBehaviour
{
    /// <summary>The pieces that make way pass behind the others.</summary>
    const float Behind = .5f;

    public float swapTime = .5f;
    public float delayByY = .05f;
    public Ease swapEaseType = Ease.OutQuad;

    public override void OnEnterState()
    {
        // Where each piece that moves by itself has been; a bubble can pass another one.
        var steps = new Dictionary<VisualPieceBehaviour, List<GridPosition>>(ReferenceEqualityComparer.Instance);
        // A piece may make way several times. It goes once, from where it was first.
        var firstCells = new Dictionary<GridPosition, GridPosition>();
        foreach (var (from, to) in AnimationData.SwapedPreIdlePieces)
        {
            if (Match3BoardView.PieceAt(from) is { } moving)
            {
                if (!steps.TryGetValue(moving, out var cells)) steps[moving] = cells = [from];
                cells.Add(to);
            }
            Match3BoardView.SwapPieces(from, to);
            firstCells[from] = firstCells.Remove(to, out var first) ? first : to;
        }
        var animation = new Sequence();
        foreach (var (piece, cells) in steps) Move(animation, piece, cells);
        foreach (var (cell, first) in firstCells)
            if (Match3BoardView.PieceAt(cell) is { id: not -1 } piece && !steps.ContainsKey(piece)) MakeWay(animation, piece, first);
        PlayOut(animation);
    }

    void Move(Sequence animation, VisualPieceBehaviour piece, List<GridPosition> cells)
    {
        float start = delayByY * cells[0].y;
        if (cells[^1] != piece.Cell) cells.Add(piece.Cell);
        animation.Insert(start, piece.Object.MoveAlong([.. cells.Select(PlaceOf)], swapTime, curved: false).Ease(swapEaseType));
        animation.Insert(start, () => piece.PlayPieceAnimation(PieceFX.STEP_TRIGGER));
        animation.Insert(start, static () => ZKApp.Audio.PlaySound("sfx_ingame_goal_falling_move"));
    }

    void MakeWay(Sequence animation, VisualPieceBehaviour piece, GridPosition first)
    {
        var (place, back) = (PlaceOf(piece.Cell), new Vector3(0, 0, Behind));
        animation.Insert(delayByY * first.y, piece.Object.MoveAlong([PlaceOf(first) + back, place + back], swapTime * Math.Abs(piece.y - first.y), curved: false)
            .Ease(swapEaseType).OnComplete(() => piece.Object.Position = place));
    }

    Vector3 PlaceOf(GridPosition cell) => Match3BoardView.GetPiecePosition(cell, MATCHABLE_LAYER);
}
