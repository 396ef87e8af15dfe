namespace Match3Base;

/// <summary>Collect so many pieces of a kind. An amount of 0 asks for nothing.</summary>
public sealed class GoalCollectPieceEntry
{
    public int PieceId;
    public int Amount;
}

/// <summary>How often a kind enters the board, and how many of it may lie there.</summary>
public sealed class PieceProbabilityEntry
{
    public int PieceId;
    public int Probability;
    public int LimitOnBoard;
    public int RandomMultiplier;
}

/// <summary>A treasure hidden under the board.</summary>
public sealed class TreasureEntry
{
    public int TreasureConfigId;
    public GridPositionF Center = new();
    public List<GridPositionF> Positions = [];
    public int Rotation;
    public bool Flip;
    public GridPositionF Dimension = new();
}

/// <summary>What falls into one cell comes out of the other.</summary>
public sealed class TeleportEntry
{
    public GridPositionF TeleportIn = new();
    public GridPositionF TeleportOut = new();
}

/// <summary>A free remark about a stage, such as the steps of its tutorial.</summary>
public struct TagEntry
{
    public string Name;
    public string Value;
}
