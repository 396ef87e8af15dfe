namespace Match3Base;

/// <summary>One piece that is to leave one layer of the board.</summary>
public sealed class DestroyedPiece
{
    public Piece Piece;
    public int Layer;
    public int Delay;

    /// <summary>Counts instead of <see cref="Delay"/> when above 0: the piece was taken by a rainbow.</summary>
    public int RemoveEqualDelay;

    public int CollapseX = -1;
    public int CollapseY = -1;
    public int MatchableId = -1;
    public DestroyMethod DestroyMethod = DestroyMethod.Default;
    public MatchDestroy? MatchDestroy;
    public bool IsGoal;
    public bool SkipAsGoal;
    public bool IsVanishing;
    public DestroyedPiece? TriggerPiece;
    public MatchInteraction? MatchInteraction;
    public DestroyTriggerType TriggerType;

    PieceConfigEntry? pieceConfig;

    public DestroyedPiece(Piece piece, int layer, int matchableId, int delay, bool isGoal = false, bool toBeDestroyed = false, int collapseX = -1, int collapseY = -1)
    {
        (Piece, Layer, MatchableId, Delay, IsGoal, CollapseX, CollapseY) = (piece, layer, matchableId, delay, isGoal, collapseX, collapseY);
    }

    public PieceConfigEntry? PieceConfig =>
        pieceConfig ??= Match3Base.PieceConfig.Match3Pieces.knownPieces.GetValueOrDefault(Piece.id);

    public bool CheckDestroyMethodBits(DestroyMethod method) => (DestroyMethod & method) == method;
    public void RemoveDestroyMethodBits(DestroyMethod method) => DestroyMethod &= ~method;

    public override bool Equals(object? other) =>
        other is DestroyedPiece destroyed && destroyed.Piece.x == Piece.x && destroyed.Piece.y == Piece.y && destroyed.Layer == Layer;

    public override int GetHashCode() => Piece.x + 31 * Piece.y + 57 * Piece.id;
}

public enum DestroyTriggerType { Default, Combo, GoalHidden }
