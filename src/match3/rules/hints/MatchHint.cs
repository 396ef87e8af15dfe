/*
 * Holds one suggested move as a value that can be compared, so that the searches can drop repeats.
 * The piece and direction are either given by the caller or worked out by MovedPiece from the
 * cells.
 */
namespace Match3Base;

public enum HintType { SWIPE, DOUBLE_TAP }

/// <summary>A move worth making: which piece, where to, and the cells that then match.</summary>
public readonly partial struct MatchHint : IEquatable<MatchHint>
{
    public List<GridPosition> Positions { get; }
    public GridPosition PieceToSwap { get; }
    public Direction Direction { get; }
    public HintType HintType { get; }
    public HintsRelevance RelevanceLevel { get; }

    public MatchHint(List<GridPosition> positions, HintType hintType, GridPosition pieceToSwap, Direction direction, HintsRelevance relevanceLevel)
    {
        // Copied, because the searches pass in a list that they fill again. A DOUBLE_TAP ignores
        // the given piece and direction and takes the first cell, so it needs at least one.
        Positions = [.. positions];
        HintType = hintType;
        RelevanceLevel = relevanceLevel;
        (PieceToSwap, Direction) = hintType == HintType.DOUBLE_TAP ? (positions[0], Direction.Center) : (pieceToSwap, direction);
    }

    /// <summary>Finds out from the cells alone which piece must have moved.</summary>
    public MatchHint(List<GridPosition> positions, HintType hintType)
    {
        Positions = [.. positions];
        HintType = hintType;
        RelevanceLevel = HintsRelevance.MATCH_3;
        (PieceToSwap, Direction) = hintType == HintType.DOUBLE_TAP ? (positions[0], Direction.Center) : MovedPiece(positions);
    }

    /// <summary>
    /// The order of the cells counts, while hint type and relevance don't.
    /// </summary>
    public bool Equals(MatchHint other) =>
        PieceToSwap == other.PieceToSwap && Direction == other.Direction && Positions.SequenceEqual(other.Positions);

    public override bool Equals(object? other) => other is MatchHint hint && Equals(hint);

    public override int GetHashCode()
    {
        int sum = 0;
        // Equal hints have the same cells and so the same sum; different moves on the same cells
        // share it, and Equals tells them apart.
        foreach (var position in Positions) sum += position.GetHashCode();
        return sum;
    }
}
