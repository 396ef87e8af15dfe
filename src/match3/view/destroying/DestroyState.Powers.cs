using static Match3Base.Match3Constants;

namespace Match3Base;

/// <summary>Powers at work.</summary>
public sealed partial class DestroyState
{
    static readonly Template boltFx = Template.At("Effects/Bolt")!;

    /// <summary>A power strikes a little after it was hit, and two together hold their breath first.</summary>
    static float FireTimeOf(DestroyedPiece destroyed) => StartOf(destroyed)
        + (IsFired(destroyed) ? Config.AnimationDestroyDelay * (destroyed.MatchDestroy!.DestroyDelay + (destroyed.MatchInteraction?.ComboDelay ?? 0)) : 0);

    static bool IsFired(DestroyedPiece destroyed) => destroyed is { MatchDestroy: not null, IsVanishing: false, DestroyMethod: not DestroyMethod.Default };

    /// <summary>It gathers itself. Two powers become one first.</summary>
    void Charge(DestroyedPiece destroyed)
    {
        var (x, y) = destroyed.Piece.ToGridPosition();
        if (destroyed.MatchInteraction is { DestroyPiece: { } together }) boardView.ReplaceVisualPiece(x, y, together.Id, EffectsOf(together.Id).TimeToReplace, destroyed.Layer);
        else VisualOf(destroyed)?.PlayPieceAnimation(PieceFX.REPLACE_ANIMATION_TRIGGER);
    }

    static bool JoinsOther(DestroyedPiece destroyed) => destroyed.IsVanishing || IsRainbow(destroyed) && destroyed.CollapseX != -1;

    /// <summary>Of two powers one slides into the other.</summary>
    void JoinOther(VisualPieceBehaviour piece)
    {
        if (toDestroy.SelectMany(entry => entry.piecesToDestroy).FirstOrDefault(destroyed => destroyed.MatchInteraction is not null || TakesAll(destroyed)) is { } other)
            piece.Object.MoveTo(boardView.GetPiecePosition(other.Piece), Config.AnimationCollapseTime).Ease(Config.EaseTypeCollapse).Play();
    }

    void GoOff(DestroyedPiece destroyed, VisualPieceBehaviour piece)
    {
        var place = boardView.GetPiecePosition(destroyed.Piece);
        Match3Services.Instance.GetService<IEventManager>()?.DispatchEvent(new OnSpecialPiecesVisualDestroyFinishedEvent { PieceX = (int)place.X, PieceY = (int)place.Y });
        if (IsFired(destroyed)) Strikes.Show(boardView, destroyed);
        else if (TakesAll(destroyed)) Strikes.Blow(boardView, destroyed.Piece.ToGridPosition(), BOARD_WIDTH);
        PlayDestroyFx(destroyed, piece);
        if (boardInfoStrategy.IsAllGoalsCompleted()) CollectCoinAnimation(place);
    }

    /// <summary>Two powers together: lightning along all that they clear.</summary>
    void PlayDestroyFx(DestroyedPiece destroyed, VisualPieceBehaviour piece)
    {
        if (destroyed.CheckDestroyMethodBits(DestroyMethod.Row | DestroyMethod.Column)) PlayAreaCrossFx(piece, destroyed.MatchDestroy?.DestroyAdditionalRange ?? 0);
    }

    void PlayAreaCrossFx(VisualPieceBehaviour piece, int radius)
    {
        const int TicksToRows = 25;
        for (int i = -radius; i <= radius; i++)
        {
            var (x, y) = (piece.x + i, piece.y + i);
            if (BoardUtils.IsInsideBounds(x, piece.y)) Strike(x, piece.y, (x, -1), (x, BOARD_HEIGHT + 1), 0);
            if (BoardUtils.IsInsideBounds(piece.x, y)) Strike(piece.x, y, (-1, y), (BOARD_WIDTH + 1, y), radius > 0 ? TicksToRows : 0);
        }

        void Strike(int x, int y, (int X, int Y) end1, (int X, int Y) end2, int delay) =>
            Instances.InstantiateAs<LightingFxController>(boltFx)?.PlayBolt(piece.pieceFx?.PieceMainColor ?? Colour.White, boardView.GetPiecePosition(x, y, MATCHABLE_LAYER),
                boardView.GetPiecePosition(end1.X, end1.Y, MATCHABLE_LAYER), boardView.GetPiecePosition(end2.X, end2.Y, MATCHABLE_LAYER), Config.AnimationDestroyDelay * delay);
    }
}
