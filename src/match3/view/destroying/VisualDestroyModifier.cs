namespace Match3Base;

/// <summary>One piece that is about to be seen going, and whose kind does more than that.</summary>
public sealed class VisualDestroyModifier(DestroyState destroying, Sequence destroySequence, DestroyedPiece destroyedPiece)
{
    public DestroyedPiece DestroyedPiece => destroyedPiece;

    /// <summary>At this time of its action, in seconds, the piece bursts.</summary>
    public float Start { get; } = DestroyState.StartOf(destroyedPiece);

    public void At(float seconds, Action happens) => destroySequence.Insert(seconds, happens);

    /// <summary>Something flies from the piece to the moves that are left.</summary>
    public void FlyToMoves(Sprite? sign, PieceToHUDAnimationConfig way, Action arrived) => destroying.FlyToMoves(destroyedPiece, sign, way, arrived);

    /// <summary>Something sails from the piece to another cell and becomes a piece there.</summary>
    public void Scatter(Piece piece, PieceToHUDAnimationConfig way) => destroying.Scatter(destroyedPiece, piece, way, destroySequence);
}

public abstract partial class DestroyStrategy
{
    /// <summary>Adds to what is seen when a piece of this kind goes.</summary>
    public virtual void ApplyAdditionalAnimations(VisualDestroyModifier modifier) { }
}

public sealed partial class ModifyMovesPieceDestroyStrategy
{
    static readonly PieceToHUDAnimationConfig straight = new() { MinTime = .6f, ScaleUp = 1.25f, ScaleDown = .7f };

    /// <summary>The counter shows the new moves when they have arrived.</summary>
    public override void ApplyAdditionalAnimations(VisualDestroyModifier modifier)
    {
        var kind = modifier.DestroyedPiece.PieceConfig;
        var way = kind?.Prefab?.Sample.Get<PieceFX>()?.PieceToHudAnimationConfig ?? straight;
        modifier.At(modifier.Start * IntervalBetweenAnimations, () => modifier.FlyToMoves(kind?.HudIcon, way,
            () => Match3Services.Instance.GetService<IEventManager>()?.DispatchEvent(new OnFinishedPieceMoreMovesAnimation { ModifierAmount = ModifierAmount })));
    }
}

public sealed partial class SpreadPiecesDestroyStrategy
{
    /// <summary>How its pieces sail over the board.</summary>
    public SpreadPiecesOnBoardAnimation SpreadAnimation = new() { MinTime = .6f };

    public override void ApplyAdditionalAnimations(VisualDestroyModifier modifier)
    {
        if (modifier.DestroyedPiece.SpreadPieces is not { Count: > 0 } pieces) return;
        modifier.At(modifier.Start, static () => ZKApp.Audio.PlaySound("sfx_ingame_goal_piece_generator_spread"));
        foreach (var piece in pieces) modifier.Scatter(piece, SpreadAnimation);
    }
}
