namespace Match3Base;

/// <summary>One goal and what has been collected for it. More than was asked for is fine.</summary>
public sealed class CollectGoalState
{
    public int ID = -1;
    public int Collected;
    public int Goal;

    public bool IsReached => Collected >= Goal;

    public CollectGoalState Copy() => new() { ID = ID, Collected = Collected, Goal = Goal };
}
