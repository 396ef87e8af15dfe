/*
 * Plays a swap that the rules refuse, and leaves the board's cells as they were. SetupDoubleSwap
 * stores the pieces and the callback, and OnEntered picks the motion from what can move. If both
 * can, they cross and return; if only the first can, it is nudged or goes home. In other cases the
 * sequence stays empty, and only the sound and the callback are left.
 */
using System.Numerics;
using static Match3Base.Match3Constants;

namespace Match3Base;

/// <summary>A swap that isn't one: the pieces go there and back, or the piece only tries.</summary>
public sealed class DoubleSwapState : StateBehaviour
{
    const float There = .11f, Back = .13f, Shake = .12f, Nudge = .25f;

    static readonly Template wrongSwapEffect = Template.At("Effects/WrongSwap")!;

    Match3BoardView match3BoardView = null!;
    IMatch3BoardController match3BoardController = null!;
    Piece? p1, p2;
    Action? animationCallback;

    public void Init(Match3BoardView match3BoardView, IMatch3BoardController match3BoardController) =>
        (this.match3BoardView, this.match3BoardController) = (match3BoardView, match3BoardController);

    public void SetupDoubleSwap(Piece p1, Piece? p2, Action callback) => (this.p1, this.p2, animationCallback) = (p1, p2, callback);

    protected override void OnEntered(StateMachine machine)
    {
        // Without a setup there is nothing to play, and no callback is called either.
        if (p1 is null) return;
        var swap = new Sequence();
        if (p2 is not null && IsMovable(p1) && match3BoardView.PieceAt(p1) is { } piece)
        {
            // These are the places of the cells, not of the drawings: a dragged piece may be
            // elsewhere, and the comparison below finds that out.
            var (here, there) = (match3BoardView.GetPiecePosition(p1), match3BoardView.GetPiecePosition(p2));
            if (IsMovable(p2) && match3BoardView.PieceAt(p2) is { } other)
            {
                ZKApp.InstanceManager.Instantiate(wrongSwapEffect, (here + there) / 2, Quaternion.Identity);
                swap.Insert(0, GoAndReturn(piece, here, there)).Insert(0, GoAndReturn(other, there, here));
            }
            // Pulled by a finger, it has tried already.
            else if (piece.Object.Position != here) swap.Insert(0, Return(piece, here));
            else swap.Insert(0, GoAndReturn(piece, here, Vector3.Lerp(here, there, Nudge)));
        }
        swap.For(match3BoardView).OnComplete(animationCallback!).Play();
        ZKApp.Audio.PlaySound("sfx_ingame_invalid_swap");
    }

    /// <summary>It starts where the player's finger has left it.</summary>
    static Sequence GoAndReturn(VisualPieceBehaviour piece, Vector3 here, Vector3 there) => Sequence.Of(piece.Object.MoveTo(there, There), Return(piece, here));

    static Sequence Return(VisualPieceBehaviour piece, Vector3 here)
    {
        // It may be on its way back.
        Tween.KillOf(piece.Object);
        // The wobble follows the way home: .13 s back, then .12 s of turning by up to 6 degrees.
        return Sequence.Of(piece.Object.MoveTo(here, Back), piece.Object.PunchTurn(new(0, 0, 6), Shake, swings: 2));
    }

    /// <summary>
    /// The bounds come first, so that the chain layer is not asked about a cell off the board. A
    /// piece is free only if its kind is swappable and the chain layer gives -1 there.
    /// </summary>
    bool IsMovable(Piece piece) => BoardUtils.IsInsideBounds(piece.x, piece.y)
        && match3BoardController.GetPieceEntryById(piece.id) is { Swappable: true }
        && match3BoardController.GetPieceIdAtPosition(piece.x, piece.y, CHAIN_LAYER) == -1;
}
