/*
 * Moves two pieces to each other's places and reports when they are there. SetupPieces comes
 * first; the order of its pieces matters, as the first one passes in front, is squeezed twice as
 * much and draws the trail. The view's cells are swapped while the motion has just begun, so
 * lookups by cell give the new order before the callback comes.
 */
using System.Numerics;

namespace Match3Base;

/// <summary>Two pieces change places.</summary>
public sealed class SwapState : StateBehaviour
{
    const float animationTime = .16f, scaleX = 0, scaleY = -.1f, movedPieceScaleFactor = 2, foregroundZ = -.2f;

    static readonly Template swapFxPrefab = Template.At("Effects/Swap")!;

    // A little too far, and back: 4 % at most.
    static readonly Func<float, float> overshoot = part => 1 + (part - 1) * (part - 1) * (2.05f * (part - 1) + 1.05f);

    Match3BoardView match3BoardView = null!;
    Piece? p1, p2;
    Action? animationCallback;

    public void Init(Match3BoardView match3BoardView) => this.match3BoardView = match3BoardView;

    public void SetupPieces(Piece p1, Piece p2, Action callback) => (this.p1, this.p2, animationCallback) = (p1, p2, callback);

    protected override void OnEntered(StateMachine machine)
    {
        if (p1 is null || p2 is null) return;
        // Pieces and places are read before SwapPieces below changes the cells.
        var (a, b) = (match3BoardView.PieceAt(p1), match3BoardView.PieceAt(p2));
        var (place1, place2) = (match3BoardView.GetPiecePosition(p1), match3BoardView.GetPiecePosition(p2));
        var (dx, dy) = (p2.x - p1.x, p2.y - p1.y);
        var swap = new Sequence();
        Move(a, place2, movedPieceScaleFactor);
        Move(b, place1, 1);
        // The piece that the player holds passes over the other.
        if (a is not null) a.Object.Position += new Vector3(0, 0, foregroundZ);
        var trail = a is null ? null : ZKApp.InstanceManager.Instantiate(swapFxPrefab, a.Object);
        // The trail turns with the step: from (2, 3) to (1, 3) dx is -1, which gives 180; a step
        // with dx above 0 keeps 0.
        trail?.LocalAngles = new(0, 0, (dx, dy) switch { ( < 0, _) => 180, (_, > 0) => 270, (_, < 0) => 90, _ => 0 });
        swap.For(match3BoardView).OnComplete(() =>
        {
            if (trail.Exists()) ZKApp.InstanceManager.Destroy(trail);
            // Takes back the foreground depth, which the motion has left alone.
            if (a.Exists()) a.Object.Position = place2;
            animationCallback?.Invoke();
        }).Play();
        ZKApp.Audio.PlaySound("sfx_ingame_piece_swap");
        match3BoardView.SwapPieces(p1, p2);

        void Move(VisualPieceBehaviour? piece, Vector3 to, float factor)
        {
            if (piece is null) return;
            // X and Y move apart from each other so that Z keeps the foreground offset. The easing
            // passes the goal just before half time, is farthest beyond it at about .66 and ends
            // exactly on it.
            swap.Insert(0, piece.Object.MoveXTo(to.X, animationTime).Ease(overshoot));
            swap.Insert(0, piece.Object.MoveYTo(to.Y, animationTime).Ease(overshoot));
            // It stretches along its way.
            var punch = dy != 0 ? new Vector3(scaleY, scaleX, 0) : new(scaleX, scaleY, 0);
            // A vertical step takes from the width, a horizontal one from the height: up to .2 for
            // the first piece, .1 for the second.
            swap.Insert(0, piece.Object.PunchScale(punch * factor, animationTime, swings: 1));
        }
    }
}
