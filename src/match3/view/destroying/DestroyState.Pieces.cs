using static Match3Base.Match3Constants;

namespace Match3Base;

public sealed partial class DestroyState
{
    const float StaysBehind = .05f;

    static readonly PieceFX plain = new();

    // Two actions may reach one piece: it goes with the first.
    readonly HashSet<VisualPieceBehaviour> leaving = new(ReferenceEqualityComparer.Instance);

    static IInstanceManager Instances => ZKApp.InstanceManager;

    static PieceFX EffectsOf(int pieceId) => PieceConfig.Match3Pieces.Find(pieceId)?.Prefab?.Sample.Get<PieceFX>() ?? plain;

    void DefaultDestroyAnimation(DestroyedPiece destroyed, Sequence sequence)
    {
        if (Collapses(destroyed)) CollapseAnimation(destroyed, sequence);
        else BurstAnimation(destroyed, sequence);
    }

    void BurstAnimation(DestroyedPiece destroyed, Sequence sequence)
    {
        var effects = EffectsOf(destroyed.Piece.id);
        // What is only damaged changes at once, and its next state shows the blow. The old one stays until that is surely seen.
        bool isDamaged = destroyed.PieceConfig is { ReplaceOnDestroy: not PiecesConfigEnum.EMPTY_TILE };
        float start = FireTimeOf(destroyed), end = start + (isDamaged ? StaysBehind : effects.ExitAnimationDuration);
        float leaves = isDamaged ? start : effects.ShouldRemoveOnStartDestroy ? start + effects.DelayToStartDestroy : end;
        VisualPieceBehaviour? piece = null;
        if (IsFired(destroyed)) sequence.Insert(StartOf(destroyed), () => Charge(destroyed));
        sequence.Insert(start, () =>
        {
            if (VisualOf(destroyed) is not { } found || !leaving.Add(found)) return;
            piece = found;
            Burst(destroyed, piece);
            Stir(destroyed);
            if (piece.pieceFx?.DestroyAnimationBuilder is { } own) own.BuildAnimationSequence(boardView, destroyed, piece, destroyed.PieceConfig).Play();
            else if (!isDamaged) piece.PlayPieceAnimation(JoinsOther(destroyed) || destroyed.SkipAsGoal ? PieceFX.VANISH_TRIGGER : PieceFX.MATCH_TRIGGER);
        });
        sequence.Insert(leaves, () => LeaveBoard(destroyed, piece));
        sequence.Insert(end, () => End(piece));
    }

    void Burst(DestroyedPiece destroyed, VisualPieceBehaviour piece)
    {
        var kind = destroyed.PieceConfig;
        bool isPower = kind is { PieceType: PieceTypeEnum.Special or PieceTypeEnum.Rainbow };
        if (destroyed.TriggerPiece is not null || isPower) TriggerTileHighlight(destroyed);
        if (isPower) GoOff(destroyed, piece);
        if (destroyed.Goal is { } goal && piece.pieceFx is { ShouldIncrementObjectiveOnAnimation: false }) boardInfoStrategy.OnIncrementGoalUIValue(goal);
        PlayDestroySound(kind, piece);
        if (JoinsOther(destroyed)) JoinOther(piece);
    }

    /// <summary>The fruits of a match slide together to the power that they make.</summary>
    bool Collapses(DestroyedPiece destroyed) => destroyed is { CollapseX: not -1, CollapseY: not -1, Layer: MATCHABLE_LAYER }
        && destroyed.PieceConfig is { PieceType: PieceTypeEnum.Basic or PieceTypeEnum.Obstacle } && !EffectsOf(destroyed.Piece.id).ShouldAvoidCollapseAnimation;

    void CollapseAnimation(DestroyedPiece destroyed, Sequence sequence)
    {
        float seconds = Config.AnimationCollapseTime;
        VisualPieceBehaviour? piece = null;
        sequence.Insert(0, () =>
        {
            if (VisualOf(destroyed) is not { } found || !leaving.Add(found)) return;
            piece = found;
            PlayMatch3SequenceSfxIfValid();
            Stir(destroyed);
            piece.PlayPieceAnimation(PieceFX.RESET_TRIGGER);
            if (piece.pieceRenderer is { } picture && piece.pieceFx?.OnDestroySprite is { } sprite) picture.Sprite = sprite;
            LeaveBoard(destroyed, piece);
            piece.Object.MoveTo(boardView.GetPiecePosition(destroyed.CollapseX, destroyed.CollapseY, MATCHABLE_LAYER), seconds).Ease(Config.EaseTypeCollapse).Play();
            piece.Object.ScaleTo(.4f, seconds).Ease(Ease.InQuad).Play();
        });
        sequence.Insert(seconds, () =>
        {
            // Nothing was seen there: what was to come comes all the same.
            if (piece is null) LeaveBoard(destroyed, piece);
            End(piece);
        });
    }

    /// <summary>Its cell is free, or holds what follows. The piece itself may still be seen.</summary>
    void LeaveBoard(DestroyedPiece destroyed, VisualPieceBehaviour? piece)
    {
        if (piece.Exists()) boardView.RemoveVisualPiece(piece, false);
        if (changes.Leave(destroyed) is { } next) Show(destroyed.Piece.ToGridPosition(), destroyed.Layer, next);
    }

    void End(VisualPieceBehaviour? piece)
    {
        if (piece is null) return;
        leaving.Remove(piece);
        if (piece.Exists()) Instances.Destroy(piece.Object);
    }

    void Show(GridPosition cell, int layer, int pieceId)
    {
        if (boardView.PieceAt(cell, layer) is { id: not -1 } old) boardView.RemoveVisualPiece(old, true);
        var piece = boardView.InstantiatePiece(cell.x, cell.y, pieceId, layer);
        if (piece.pieceFx is { AnimateOnCreate: true }) piece.PlayPieceAnimation(PieceFX.MATCH_CREATE_SPECIAL_TRIGGER);
    }

    void TriggerTileHighlight(DestroyedPiece destroyed) =>
        boardView.GetVisualTileObject(destroyed.Piece.ToGridPosition()).Get<StateMachine>()?.Set("Highlight");
}
