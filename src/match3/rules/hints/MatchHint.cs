namespace Match3Base;

public enum HintType { SWIPE, DOUBLE_TAP }

/// <summary>A move worth making: which piece, where to, and the cells that then match.</summary>
public readonly partial struct MatchHint
{
    public List<GridPosition> Positions { get; }
    public GridPosition PieceToSwap { get; }
    public Direction Direction { get; }
    public HintType HintType { get; }
    public HintsRelevance RelevanceLevel { get; }

    public MatchHint(List<GridPosition> positions, HintType hintType, GridPosition pieceToSwap, Direction direction, HintsRelevance relevanceLevel)
    {
        Positions = [.. positions];
        HintType = hintType;
        RelevanceLevel = relevanceLevel;
        (PieceToSwap, Direction) = hintType == HintType.DOUBLE_TAP ? (positions[0], Direction.Center) : (pieceToSwap, direction);
    }
}
