namespace Match3Base;

/// <summary>Two cells whose pieces one step of a shuffle exchanged.</summary>
public readonly record struct ShuffleInfo(GridPosition P1, GridPosition P2);
