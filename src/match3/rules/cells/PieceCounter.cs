namespace Match3Base;

/// <summary>How many pieces of one kind are on the board, and how many may be.</summary>
public sealed class PieceCounter
{
    public int ActualCount;
    public int MaxCount;
}
