/*
 * Describes shapes that are one move short of a match, together with the move that completes them.
 * PrecalculateRotations must run before a search, because it lays out the piece and the direction
 * for each turn of the shape. The searches in MatchCheckerGrid read these lists with the index of
 * the turned shape that fits.
 */
namespace Match3Base;

/// <summary>A shape that becomes a match when one of its pieces moves a step.</summary>
public sealed class HintPattern : PatternBase
{
    /// <summary>The piece to move, from the top left corner of the shape.</summary>
    public GridPosition PieceToSwap = new(-1, -1);

    public Direction SwapDirection = Direction.None;
    public HintsRelevance HintRelevanceLevel = HintsRelevance.NONE;

    public List<GridPosition> PieceToSwapRotations { get; private set; } = [];
    public List<Direction> SwapDirectionRotations { get; private set; } = [];

    public override void PrecalculateRotations()
    {
        if (PieceToSwap.x < 0 || PieceToSwap.y < 0) Log.Warning("HintPattern: piece to swap was not set", Name);
        if (SwapDirection == Direction.None) Log.Warning("HintPattern: swap direction was not set", Name);
        if (HintRelevanceLevel == HintsRelevance.NONE) Log.Warning("HintPattern: Hint's relevance level was not set", Name);
        base.PrecalculateRotations();
        // Entry 0 is the shape unturned and the turns follow in the order of Turns(), so both
        // lists must stay in step with Shapes.
        PieceToSwapRotations = [PieceToSwap, .. Turns().Select(turns => Turned(PieceToSwap, turns))];
        SwapDirectionRotations = [SwapDirection, .. Turns().Select(turns => Turned(SwapDirection, turns))];
    }

    static Direction Turned(Direction direction, int turns)
    {
        // One quarter per turn; a direction beyond Center becomes None.
        for (; turns > 0; turns--)
            direction = direction <= Direction.Center ? DirectionUtils.RotateNeg90(direction) : Direction.None;
        return direction;
    }
}

public sealed class HintPatternsConfig : Asset
{
    /// <summary>
    /// The order counts: of equally relevant patterns that fit at the same cell, the best-hint
    /// search keeps the earlier.
    /// </summary>
    public List<HintPattern> Patterns = [];
    public List<HintPattern> BasicPatterns = [];
}

/// <summary>How good a move is; more is better.</summary>
public enum HintsRelevance
{
    /// <summary>
    /// The searches compare the numbers, so CREATE_CROSS_BOMB (41) beats COMBO_RAINBOW (33).
    /// </summary>
    CREATE_RAINBOW = 43, CREATE_LINEAR_OR_AREA_BOMB = 42, CREATE_CROSS_BOMB = 41,
    COMBO_RAINBOW = 33, COMBO_AREA_BOMB = 32, COMBO_CROSS_BOMB = 31,
    ACTIVATE_RAINBOW = 23, ACTIVATE_LINEAR_OR_AREA_BOMB = 22, ACTIVATE_CROSS_BOMB = 21,
    MATCH_3 = 1, NONE = -1,
}
