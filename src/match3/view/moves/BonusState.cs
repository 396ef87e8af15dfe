/*
 * Turns the moves that are left into powers, one flight for each changed piece. SetupBonusState
 * must run before the state is entered, because OnEntered reads the list and the callback from it.
 * All flights are put on one sequence, and its end calls the callback; the state sets no trigger
 * of its own.
 */
using static Match3Base.Match3Constants;

namespace Match3Base;

/// <summary>The moves that are left fly out onto the board, and each makes a power of the piece that it hits.</summary>
public sealed class BonusState : StateBehaviour
{
    const float curveFactor = .2f, bonusFxTime = .45f, delayBetweenBonusFx = .11f, delayBeforeDestroy = .4f;

    static readonly Template bonusFx = Template.At("Effects/Bonus")!;

    Match3BoardView boardView = null!;
    List<Piece> transformedPieces = [];
    Action? callback;

    public void Init(Match3BoardView boardView) => this.boardView = boardView;

    public void SetupBonusState(List<Piece> transformedPieces, Action callback) => (this.transformedPieces, this.callback) = (transformedPieces, callback);

    protected override void OnEntered(StateMachine machine)
    {
        var bonus = new Sequence().For(boardView).OnComplete(callback!);
        int flights = 0;
        // Only real flights raise the count, so skipped pieces leave no gap. Three flights start
        // at 0, .11 and .22 s and land at .45, .56 and .67 s; with the pause the callback comes at
        // about 1.07 s.
        foreach (var piece in transformedPieces)
            // What was a power before goes off with the others.
            if (boardView.PieceAt(piece) is { } old && old.id != piece.id) PlayBonusFx(bonus, piece, delayBetweenBonusFx * flights++);
        if (flights > 0) bonus.Append(delayBeforeDestroy);
        bonus.Play();
    }

    void PlayBonusFx(Sequence bonus, Piece piece, float delay)
    {
        var (from, to) = (boardView.MovesUIPosition, boardView.GetPiecePosition(piece));
        bonus.Insert(delay, () =>
        {
            if (CounterUI.instance is { } counter) counter.UpdateCounter(counter.CurrentValue, counter.CurrentValue - 1, isInBonus: true);
            var flying = Flights.Of(boardView).Launch(bonusFx, from);
            ZKApp.Audio.PlaySound("sfx_ingame_bonus_moves_left");
            flying.MoveAlong(DestroyState.Curved(from, to, curveFactor), bonusFxTime).Ease(Ease.OutQuad).OnComplete(() => ZKApp.InstanceManager.Destroy(flying)).Play();
        });
        // Timed to the landing, so the new piece appears when the flight reaches it. The old one
        // stays for the new kind's TimeToReplace, or 0 if the kind has no prefab or no PieceFX.
        bonus.Insert(delay + bonusFxTime, () =>
        {
            float stays = PieceConfig.Match3Pieces.Find(piece.id)?.Prefab?.Sample.Get<PieceFX>()?.TimeToReplace ?? 0;
            boardView.ReplaceVisualPiece(piece.x, piece.y, piece.id, stays, MATCHABLE_LAYER);
        });
    }
}
