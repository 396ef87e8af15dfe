using System.Collections;
using System.Numerics;
using static Match3Base.Match3Constants;

namespace Match3Base;

/// <summary>The rainbow spins, throws a bolt at everything it takes, and all of it bursts in the end.</summary>
public sealed partial class DestroyState
{
    const int REMOVE_PIECE_EFFECT_DELAY_OFFESET = 10;

    static readonly Template removeEqualsBolt = Template.At("Effects/RainbowBolt")!;

    static bool WasDestroyedByRainbow(DestroyedPiece destroyed) =>
        destroyed is { TriggerPiece.Piece.id: (int)PiecesConfigEnum.PIECE_REMOVE_EQUAL, RemoveEqualDelay: > 0 } && destroyed.Piece.id != (int)PiecesConfigEnum.PIECE_REMOVE_EQUAL;

    static void Spin(DestroyedPiece rainbow, VisualPieceBehaviour piece) =>
        piece.PlayPieceAnimation(rainbow.TriggerPiece is { } other && IsRainbow(other) ? PieceFX.REMOVE_EQUAL_ALL_PIECES : PieceFX.REMOVE_EQUAL_ENTER);

    /// <summary>Holds up its action for a frame at least, so the bolts leave one after the other.</summary>
    IEnumerator RemoveEqualDestroyAnimation(DestroyedPiece destroyed)
    {
        var (cell, trigger) = (destroyed.Piece.ToGridPosition(), destroyed.TriggerPiece!.Piece);
        if (destroyed.TriggerType != DestroyTriggerType.Combo)
            PlaySingleBoltFx(boardView.GetPiecePosition(trigger), boardView.GetPiecePosition(cell, MATCHABLE_LAYER), Config.AnimationDestroyDelay * destroyed.Delay);
        yield return Wait.RealSeconds(Config.AnimationDestroyDelay * (destroyed.Delay - REMOVE_PIECE_EFFECT_DELAY_OFFESET));

        if (VisualOf(destroyed) is not { } piece) yield break;
        if (piece.id != destroyed.Piece.id) boardView.ReplaceVisualPiece(cell.x, cell.y, destroyed.Piece.id, out piece, EffectsOf(destroyed.Piece.id).TimeToReplace, destroyed.Layer);
        piece?.Object.ScaleTo(new Vector3(.15f, .15f, 0), .2f).Relative().Forever(backAndForth: true).Play();
    }

    void PlaySingleBoltFx(Vector3 from, Vector3 to, float delay)
    {
        var bolt = Instances.Instantiate(removeEqualsBolt, from, Quaternion.Identity);
        bolt.MoveAlong(Curved(from, to, Config.BoltCurveFactor), Config.BoltFxTime).Delay(delay).Ease(Ease.OutQuad)
            .OnPlay(static () => Surroundings.PlaySound("sfx_ingame_special_pieces_remove_equal_lightning"))
            .OnComplete(() => ZKTimer.RunWithDelay(Config.BoltFxTime, () =>
            {
                if (bolt.Exists()) Instances.Destroy(bolt);
            })).Play();
    }

    /// <summary>A way that swings out a little, never twice the same.</summary>
    internal static Vector3[] Curved(Vector3 from, Vector3 to, float bend)
    {
        float aside = Vector3.Distance(from, to) * bend;
        return [from, (from + to) / 2 + new Vector3(0, Random.Looks.Range(-aside, aside), 0), to];
    }
}
