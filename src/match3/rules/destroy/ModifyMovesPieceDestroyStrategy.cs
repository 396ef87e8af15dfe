namespace Match3Base;

/// <summary>Gives moves when it is destroyed.</summary>
public sealed partial class ModifyMovesPieceDestroyStrategy : DestroyStrategy
{
    public int ModifierAmount;

    /// <summary>The number on the counter rolls this many times later than the piece goes.</summary>
    public float IntervalBetweenAnimations = 1;

    public override void ModifyDestroy(DestroyModifier modifier) =>
        DestroyController!.DispatchEvent(new OnDestroyPieceMoreMoves { ModifierAmount = ModifierAmount });
}
