namespace Match3Base;

/// <summary>What a simulated player cares for, and how much.</summary>
public sealed class AutomaticPlayerProfile : Asset
{
    public int ObstActivatedChain = 1;
    public int Specials = 1;
    public int ObstHolding = 1;
    public int ObstFixed = 1;
    public int GoalDropping = 3;
    public int Goal = 3;
    public int MultiLevelPieces = 1;

    public static AutomaticPlayerProfile Generalist { get; } = Resources.Load<AutomaticPlayerProfile>("Match3/Configs/AutomaticPlayer/Generalist") ?? new();
}
