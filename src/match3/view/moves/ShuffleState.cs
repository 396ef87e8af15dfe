/*
 * Sends pairs of pieces to each other's cells in one sequence. SetupShuffleState must fill the
 * pairs and the callback before the state is entered. The view swaps its cells at once, while the
 * drawings follow over time; the callback comes when the last has arrived.
 */
using static Match3Base.Match3Constants;

namespace Match3Base;

/// <summary>No move was possible: the pieces change places, all at the same time.</summary>
public sealed class ShuffleState : StateBehaviour
{
    const float initialDelay = 1, tweenDuration = 1.2f, scaleMultiplier = 1.2f, Z_INDEX_WHILE_MOVING = -2;

    readonly List<ShuffleInfo> shuffleData = [];

    Match3BoardView match3BoardView = null!;
    Action? callback;

    public void Init(Match3BoardView match3BoardView) => this.match3BoardView = match3BoardView;

    public void SetupShuffleState(List<ShuffleInfo> data, Action callback)
    {
        // The pairs are copied, so the state doesn't depend on the caller's list.
        shuffleData.Clear();
        shuffleData.AddRange(data);
        this.callback = callback;
    }

    protected override void OnEntered(StateMachine machine)
    {
        var shuffle = new Sequence().OnPlay(static () => ZKApp.Audio.PlaySound("sfx_ingame_shuffle")).OnComplete(callback!);
        foreach (var (p1, p2) in shuffleData)
        {
            // Both are looked up before SwapPieces, since afterwards the same cells would give the
            // other piece.
            var (a, b) = (match3BoardView.PieceAt(p1), match3BoardView.PieceAt(p2));
            match3BoardView.SwapPieces(p1, p2);
            Travel(shuffle, a, p1, p2);
            Travel(shuffle, b, p2, p1);
        }
        shuffle.For(match3BoardView).Play();
    }

    void Travel(Sequence shuffle, VisualPieceBehaviour? piece, GridPosition start, GridPosition end)
    {
        if (piece is null) return;
        var (here, there) = (match3BoardView.GetPiecePosition(start, MATCHABLE_LAYER), match3BoardView.GetPiecePosition(end, MATCHABLE_LAYER));
        var (o, size) = (piece.Object, piece.Object.LocalScale);
        // The path begins nearer to the viewer and sinks to the depth of the goal on its way, so
        // travellers pass over resting pieces.
        shuffle.Insert(initialDelay, o.MoveAlong([here with { Z = Z_INDEX_WHILE_MOVING }, there], tweenDuration, curved: false));
        // It grows to 1.2 times its size from 1 to 1.6 s and is back at its old size at 2.2 s,
        // just as it arrives.
        shuffle.Insert(initialDelay, o.ScaleTo(size * scaleMultiplier, tweenDuration / 2).Ease(Ease.InQuad));
        shuffle.Insert(initialDelay + tweenDuration / 2, o.ScaleTo(size, tweenDuration / 2).Ease(Ease.OutQuad));
    }
}
