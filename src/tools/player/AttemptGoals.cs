namespace Tools.Player;

/// <summary>How near an attempt came to its goals.</summary>
static class AttemptGoals
{
    public const double Nearly = .85;

    // Left out are drinks, which count the way they have gone, and treasures, which lie where luck put them.
    static IEnumerable<GoalStatus> Counted(AutomaticPlayerOutput attempt) => attempt.goals.Where(static g => g.GoalName is not ("object_drink_collected" or "GoalHidden"));

    public static double Wanted(AutomaticPlayerOutput attempt) => Counted(attempt).Sum(static g => g.Goal);
    public static double Reached(AutomaticPlayerOutput attempt) => Counted(attempt).Sum(static g => Math.Min(g.Collected, g.Goal));
}
