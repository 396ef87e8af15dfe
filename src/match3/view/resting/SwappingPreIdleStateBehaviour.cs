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
        var animation = new Sequence();
        // A piece may make way several times. It goes once, from where it was first.
        var firstCells = new Dictionary<GridPosition, GridPosition>();
        foreach (var (from, to) in AnimationData.SwapedPreIdlePieces)
        {
            if (Match3BoardView.PieceAt(from) is { } moving)
            {
                animation.Insert(delayByY * from.y, moving.Object.MoveAlong([PlaceOf(from), PlaceOf(to)], swapTime, curved: false).Ease(swapEaseType));
                animation.Insert(delayByY * from.y, static () => Surroundings.PlaySound("sfx_ingame_goal_falling_move"));
            }
            Match3BoardView.SwapPieces(from, to);
            firstCells[from] = firstCells.Remove(to, out var first) ? first : to;
        }
        foreach (var (cell, first) in firstCells) MakeWay(animation, cell, first);
        PlayOut(animation);
    }

    void MakeWay(Sequence animation, GridPosition cell, GridPosition first)
    {
        if (Match3BoardView.PieceAt(cell) is not { id: not -1 } piece) return;
        var (place, back) = (PlaceOf(cell), new Vector3(0, 0, Behind));
        animation.Insert(delayByY * first.y, piece.Object.MoveAlong([PlaceOf(first) + back, place + back], swapTime * Math.Abs(cell.y - first.y), curved: false)
            .Ease(swapEaseType).OnComplete(() => piece.Object.Position = place));
    }

    Vector3 PlaceOf(GridPosition cell) => Match3BoardView.GetPiecePosition(cell, MATCHABLE_LAYER);
}
