using static Match3Base.Match3Constants;

namespace Match3Base;

/// <summary>Brambles grow, shutters close, hens fall asleep: pieces become others.</summary>
public sealed class ReplacePiecePreIdleStateBehavior : PreIdleStateBehaviour
{
    public override void OnEnterState()
    {
        var pieces = AnimationData.InstantiatedPieces;
        int toCome = pieces.Count;
        if (toCome == 0) AnimationCallback.Resolve();
        for (int i = pieces.Count - 1; i >= 0; i--)
        {
            var piece = pieces[i];
            var old = Match3BoardView.PieceAt(piece);
            if (old?.pieceFx is { HasPreIdleReplaceAnimation: true } effects)
            {
                old.PlayPieceAnimation(PieceFX.REPLACE_ANIMATION_TRIGGER);
                ZKTimer.RunWithDelay(effects.PreIdleReplaceDelay, () => Replace(piece));
            }
            else Replace(piece);
        }
        pieces.Clear();

        void Replace(Piece piece)
        {
            // The level may have been left meanwhile.
            if (!Match3BoardView.Exists()) return;
            float stays = PieceConfig.Match3Pieces.Find(piece.id)?.Prefab?.Sample.Get<PieceFX>()?.TimeToReplace ?? 0;
            if (stays > 0) Match3BoardView.PieceAt(piece)?.PlayPieceAnimation(PieceFX.VANISH_TRIGGER);
            Match3BoardView.ReplaceVisualPiece(piece.x, piece.y, piece.id, stays, MATCHABLE_LAYER);
            if (--toCome == 0) AnimationCallback.Resolve();
        }
    }
}
