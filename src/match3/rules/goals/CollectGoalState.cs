namespace Match3Base;

/// <summary>One goal and what has been collected for it. More than was asked for is fine.</summary>
public sealed class CollectGoalState
{
    public int ID = -1;
    public int Collected;
    public int Goal;

    /// <summary>How many of the collected ones nobody has seen arrive yet.</summary>
    public int OnTheirWay;

    public bool IsReached => Collected >= Goal;

    /// <summary>What the player is shown: it goes down as each piece arrives.</summary>
    public int StillShown => Math.Max(Goal - Collected + OnTheirWay, 0);

    public CollectGoalState Copy() => new() { ID = ID, Collected = Collected, Goal = Goal };
}
