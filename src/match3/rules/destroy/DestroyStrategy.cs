namespace Match3Base;

/// <summary>What a kind of piece does beyond vanishing when it is destroyed.</summary>
public abstract partial class DestroyStrategy : Asset
{
    protected IMatch3BoardController? BoardController;
    protected IMatch3DestroyController? DestroyController;

    public virtual void Init(IMatch3BoardController boardController, IMatch3DestroyController destroyController) =>
        (BoardController, DestroyController) = (boardController, destroyController);

    public virtual void ModifyDestroy(DestroyModifier modifier) { }

    /// <summary>A rainbow is about to take a piece of this kind.</summary>
    public virtual void PreModifyOnDestroy(DestroyedPiece piece, List<DestroyedPiece> taken, List<GridPosition> shuffablePositions, bool isARemoveEqualCombo) { }
}

/// <summary>One destroyed piece whose kind has strategies, and what they add.</summary>
public sealed class DestroyModifier(DestroyedPiece destroyedPiece, DestroyEntry destroyEntry)
{
    public readonly DestroyedPiece DestroyedPiece = destroyedPiece;
    public readonly DestroyEntry DestroyEntry = destroyEntry;
    public List<Piece> AdditionalPiecesToReplace = new(2);
}
