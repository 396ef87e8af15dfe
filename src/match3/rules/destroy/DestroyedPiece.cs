namespace Match3Base;

/// <summary>One piece that is to leave one layer of the board.</summary>
public sealed class DestroyedPiece(Piece piece, int layer, int matchableId, int delay)
{
    public Piece Piece = piece;
    public int Layer = layer;

    /// <summary>In ticks, like every delay of the rules.</summary>
    public int Delay = delay;

    /// <summary>Counts instead of <see cref="Delay"/> when above 0: the piece was taken by a rainbow.</summary>
    public int RemoveEqualDelay;

    /// <summary>Where it flies when its match makes a special piece; -1 for nowhere.</summary>
    public int CollapseX = -1, CollapseY = -1;

    public int MatchableId = matchableId;
    public DestroyMethod DestroyMethod = DestroyMethod.Default;
    public MatchDestroy? MatchDestroy;

    /// <summary>The goal that it counts for.</summary>
    public int? Goal;
    public bool IsGoal => Goal is not null;

    public bool SkipAsGoal;

    /// <summary>The first of two combined pieces: it goes without an effect of its own.</summary>
    public bool IsVanishing;

    /// <summary>The special piece whose effect reached this one.</summary>
    public DestroyedPiece? TriggerPiece;

    /// <summary>The combination it performs.</summary>
    public MatchInteraction? MatchInteraction;

    public DestroyTriggerType TriggerType;

    /// <summary>The new pieces it scatters over the board as it goes.</summary>
    public List<Piece>? SpreadPieces;

    PieceConfigEntry? pieceConfig;

    public PieceConfigEntry? PieceConfig =>
        pieceConfig ??= Match3Base.PieceConfig.Match3Pieces.knownPieces.GetValueOrDefault(Piece.id);

    /// <summary>From now on it counts as another kind, though the board holds what it did.</summary>
    public void Become(int pieceId, int colour)
    {
        Piece = new(Piece.x, Piece.y, pieceId, Piece.Substitution);
        MatchableId = colour;
        pieceConfig = null;
    }

    public bool CheckDestroyMethodBits(DestroyMethod method) => (DestroyMethod & method) == method;

    public override bool Equals(object? other) =>
        other is DestroyedPiece destroyed && destroyed.Piece.x == Piece.x && destroyed.Piece.y == Piece.y && destroyed.Layer == Layer;

    public override int GetHashCode() => HashCode.Combine(Piece.x, Piece.y, Layer);

    /// <summary>
    /// Tells two kinds on the same layer apart. In one step a cell can lose both the piece that was there and the one
    /// it was turned into, and each may be a goal.
    /// </summary>
    public static IEqualityComparer<DestroyedPiece> SameLayerAndKind { get; } = EqualityComparer<DestroyedPiece>.Create(
        (a, b) => a!.Equals(b) && a.Piece.id == b!.Piece.id,
        piece => piece.Piece.x + 31 * piece.Piece.y + 57 * piece.Piece.id);
}

/// <summary>What a piece falls to, where the view tells it apart: two rainbows together, or a treasure below it.</summary>
public enum DestroyTriggerType { Default, Combo, GoalHidden }
