namespace Match3Base;

/// <summary>A shape that becomes a match when one of its pieces moves a step.</summary>
public sealed partial class HintPattern : PatternBase
{
    /// <summary>The piece to move, from the top left corner of the shape.</summary>
    public GridPosition PieceToSwap = new(-1, -1);

    public Direction SwapDirection = Direction.None;
    public HintsRelevance HintRelevanceLevel = HintsRelevance.NONE;
}

public sealed class HintPatternsConfig : Asset
{
    public List<HintPattern> Patterns = [];
    public List<HintPattern> BasicPatterns = [];
}

/// <summary>How good a move is; more is better.</summary>
public enum HintsRelevance
{
    CREATE_RAINBOW = 43, CREATE_LINEAR_OR_AREA_BOMB = 42, CREATE_CROSS_BOMB = 41,
    COMBO_RAINBOW = 33, COMBO_AREA_BOMB = 32, COMBO_CROSS_BOMB = 31,
    ACTIVATE_RAINBOW = 23, ACTIVATE_LINEAR_OR_AREA_BOMB = 22, ACTIVATE_CROSS_BOMB = 21,
    MATCH_3 = 1, NONE = -1,
}
