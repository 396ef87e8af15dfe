using static Match3Base.Match3Constants;

namespace Match3Base;

/// <summary>Belts carry what lies on them a step on.</summary>
public sealed class MovingPreIdleStateBehaviour : PreIdleStateBehaviour
{
    public float swapTime = .5f;
    public float delayByY = .05f;
    public Ease movingEaseType = Ease.OutQuad;

    public override void OnEnterState()
    {
        var animation = new Sequence();
        // Bubbles and snails arrive first: one that has just come to a belt would be pulled two ways.
        float wait = AnimationData.SwapedPreIdlePieces.Count > 0 ? swapTime + delayByY * BOARD_HEIGHT : 0;
        // All are read before any is set down: a belt is a circle.
        var carried = AnimationData.MovedPiecesOnPreIdleTiles.ConvertAll(pair => (pair.To, Piece: Match3BoardView.PieceAt(pair.From)));
        foreach (var (from, to) in AnimationData.MovedPiecesOnPreIdleTiles)
        {
            animation.Insert(wait + delayByY * from.y, () => Match3BoardView.AnimateVisualTileBehaviour(from));
            if (Match3BoardView.PieceAt(from) is not { } piece) continue;
            var (here, there) = (Match3BoardView.GetPiecePosition(from, MATCHABLE_LAYER), Match3BoardView.GetPiecePosition(to, MATCHABLE_LAYER));
            animation.Insert(wait + delayByY * from.y, piece.Object.MoveAlong([here, there], swapTime, curved: false).Ease(movingEaseType));
            animation.Insert(wait + delayByY * from.y, static () => ZKApp.Audio.PlaySound("sfx_ingame_goal_falling_move"));
        }
        foreach (var (to, piece) in carried) Match3BoardView.SetVisualPiece(to.x, to.y, MATCHABLE_LAYER, piece);
        PlayOut(animation);
    }
}
