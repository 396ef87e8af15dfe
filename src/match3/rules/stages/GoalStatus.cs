namespace Match3Base;

/// <summary>How far one goal has come, for reports.</summary>
public sealed class GoalStatus
{
    public string GoalName = "";
    public double Goal;
    public double Collected;
    public int GoalId;
}
