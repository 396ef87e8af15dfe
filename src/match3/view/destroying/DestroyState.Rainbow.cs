using System.Numerics;

namespace Match3Base;

/// <summary>The rainbow spins, throws a bolt at everything it takes, and all of it bursts in the end.</summary>
public sealed partial class DestroyState
{
    // It gathers speed first; then its bolts leave one after the other.
    const float SpinsUp = .3f, BetweenBolts = .035f, HoldsAtLeast = .2f;

    // Two of them need no bolts: their light spreads over the board.
    const float LightPerCell = .05f;

    static readonly Template removeEqualsBolt = Template.At("Effects/RainbowBolt")!, taken = Template.At("Effects/Taken")!;

    static bool WasDestroyedByRainbow(DestroyedPiece destroyed) =>
        destroyed is { TriggerPiece.Piece.id: (int)PiecesConfigEnum.PIECE_REMOVE_EQUAL, RemoveEqualDelay: > 0 } && destroyed.Piece.id != (int)PiecesConfigEnum.PIECE_REMOVE_EQUAL;

    /// <summary>It was swapped with another rainbow, which has gone into it.</summary>
    static bool TakesAll(DestroyedPiece destroyed) => IsRainbow(destroyed) && destroyed.TriggerPiece is { } other && IsRainbow(other);

    static void Spin(DestroyedPiece rainbow, VisualPieceBehaviour piece) =>
        piece.PlayPieceAnimation(TakesAll(rainbow) ? PieceFX.REMOVE_EQUAL_ALL_PIECES : PieceFX.REMOVE_EQUAL_ENTER);

    void RemoveEqualDestroyAnimation(DestroyedPiece destroyed, Sequence sequence, int index)
    {
        var (trigger, place) = (destroyed.TriggerPiece!.Piece, boardView.GetPiecePosition(destroyed.Piece));
        bool isAlone = destroyed.TriggerType != DestroyTriggerType.Combo;
        float reached = isAlone ? BetweenBolts * index + Config.BoltFxTime : LightPerCell * Vector3.Distance(boardView.GetPiecePosition(trigger), place);
        float bursts = StartOf(destroyed), struck = Math.Min(SpinsUp + reached, bursts - HoldsAtLeast);
        if (isAlone) sequence.Insert(Math.Max(0, struck - Config.BoltFxTime), () => PlaySingleBoltFx(boardView.GetPiecePosition(trigger), place));
        SceneObject? ring = null;
        sequence.Insert(Math.Max(0, struck), () =>
        {
            ring = Instances.Instantiate(taken, place, Quaternion.Identity);
            // Whoever leaves now must not find it over the next level.
            ring.SetParent(boardView.Object, keepWorldPose: true);
            RemoveEqualAnimatePieceToDestroy(destroyed);
        });
        sequence.Insert(bursts, () => Instances.Destroy(ring!));
    }

    /// <summary>It becomes what the rainbow was swapped with, if that was a power, and can hardly hold itself.</summary>
    void RemoveEqualAnimatePieceToDestroy(DestroyedPiece destroyed)
    {
        if (VisualOf(destroyed) is not { } piece) return;
        if (piece.id != destroyed.Piece.id)
            piece = boardView.ReplaceVisualPiece(piece.x, piece.y, destroyed.Piece.id, EffectsOf(destroyed.Piece.id).TimeToReplace, destroyed.Layer);
        piece.Object.ScaleTo(new Vector3(.15f, .15f, 0), .2f).Relative().Forever(backAndForth: true).Play();
    }

    void PlaySingleBoltFx(Vector3 from, Vector3 to)
    {
        var bolt = Instances.Instantiate(removeEqualsBolt, from, Quaternion.Identity);
        ZKApp.Audio.PlaySound("sfx_ingame_special_pieces_remove_equal_lightning");
        // Its tail arrives a little later.
        Sequence.Of(bolt.MoveAlong(Curved(from, to, Config.BoltCurveFactor), Config.BoltFxTime).Ease(Ease.OutQuad)).Append(Config.BoltFxTime)
            .OnComplete(() => Instances.Destroy(bolt)).Play();
    }

    /// <summary>A way that swings out a little, never twice the same.</summary>
    internal static Vector3[] Curved(Vector3 from, Vector3 to, float bend)
    {
        float aside = Vector3.Distance(from, to) * bend;
        return [from, (from + to) / 2 + new Vector3(0, Random.Looks.Range(-aside, aside), 0), to];
    }
}
