using static Match3Base.Match3Constants;

namespace Match3Base;

/// <summary>What comes out of pieces that do more than burst.</summary>
public sealed partial class DestroyState
{
    internal void FlyToMoves(DestroyedPiece from, Sprite? sign, PieceToHUDAnimationConfig way, Action arrived)
    {
        var flying = Launch(from.Piece, sign);
        Fly(way.CreateAnimationSequence(flying, boardInfoStrategy.GetMovesUIPosition()), () =>
        {
            ZKApp.Audio.PlaySound(EffectsOf(from.Piece.id).CollectSFXTrigger);
            Instances.Destroy(flying);
            arrived();
        });
    }

    internal void Scatter(DestroyedPiece from, Piece to, PieceToHUDAnimationConfig way, Sequence sequence)
    {
        float start = StartOf(from), lands = start + way.MinTime;
        sequence.Insert(start, () =>
        {
            var seed = Launch(from.Piece, piecesConfig.Find(to.id)?.HudIcon);
            seed.MoveAlong(Curved(seed.Position, boardView.GetPiecePosition(to), Config.BoltCurveFactor), way.MinTime).Ease(Ease.InOutSine).OnComplete(() => Instances.Destroy(seed)).Play();
        });
        // The action lasts until it has landed: nothing may fall into its cell before.
        sequence.Insert(lands, () =>
        {
            if (changes.Arrive((to.ToGridPosition(), MATCHABLE_LAYER))) Show(to.ToGridPosition(), MATCHABLE_LAYER, to.id);
        });
    }

    SceneObject Launch(Piece from, Sprite? sign)
    {
        var flying = Flights.Of(boardView).Launch(goalSign, boardView.GetPiecePosition(from));
        flying.Get<SpriteRenderer>()!.Sprite = sign;
        return flying;
    }
}
