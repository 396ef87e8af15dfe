using System.Text;
using static System.FormattableString;

namespace Tools.Player;

/// <summary>What the attempts so far say about a stage.</summary>
static class AttemptSummary
{
    /// <param name="played">How many attempts are done.</param>
    /// <param name="moves">Those that the stage gives.</param>
    /// <param name="hadMoreMoves">The player could take more when they were spent.</param>
    public static string Of(IReadOnlyList<AutomaticPlayerOutput> attempts, int played, int moves, bool hadMoreMoves)
    {
        var (won, lost) = (attempts.Where(static a => a.won).ToList(), attempts.Where(static a => !a.won).ToList());
        var text = new StringBuilder();
        void Say(string what, FormattableString value) => text.Append(text.Length > 0 ? "\n" : "").Append("<b>").Append(what).Append("</b>").Append(Invariant(value));

        Say("Win: ", $"{won.Count}/{played} ({(float)won.Count / played:P2})");
        Say("Win Avg. Moves: ", $"{Nearest(won, static a => a.moves)}");
        Say("Win Min. Moves: ", $"{won.Select(static a => a.moves).DefaultIfEmpty().Min()}");
        Say("Avg. Special Pieces: ", $"{Nearest(attempts, static a => a.specialPiecesCreated)}");
        Say("Avg. Shuffles: ", $" ({(float)attempts.Sum(static a => a.shuffles) / played:0.00})");
        if (played - won.Count is > 0 and var losses)
        {
            int shuffled = lost.Count(a => a.shuffles >= 2 && a.moves < moves);
            Say("Game Over by Shuffle: ", $"{shuffled}/{losses} ({(float)shuffled / losses:P2})");
            Say("Avg. Goals Failed: ", $"");
            text.Append(FailedGoals(attempts));
        }
        double wanted = lost.Count > 0 ? AttemptGoals.Wanted(lost[0]) : 0;
        Say("Fuu factor:", $" {Percent(lost.Count(a => AttemptGoals.Reached(a) / wanted > AttemptGoals.Nearly)):0.00}%");
        if (!hadMoreMoves) return text.ToString();
        var late = lost.Where(static a => a.WonWithMoreMoves).ToList();
        int later = late.Count(a => a.moves - a.MovesFromBoard - moves > 5);
        Say("Used +5 moves:", $" {Percent(late.Count - later):0.00}%");
        Say("Used +10 moves:", $" {Percent(later):0.00}%");
        return text.ToString();

        // Without a lost attempt this is no number, and the summary says so.
        double Percent(int count) => 100d * count / lost.Count;
    }

    static int Nearest(IReadOnlyCollection<AutomaticPlayerOutput> attempts, Func<AutomaticPlayerOutput, double> value) =>
        attempts.Count == 0 ? 0 : (int)Math.Round(attempts.Average(value));

    static StringBuilder FailedGoals(IReadOnlyList<AutomaticPlayerOutput> attempts)
    {
        var text = new StringBuilder();
        for (int i = 0; i < attempts[0].goals.Count; i++)
        {
            var (goal, rows) = (attempts[0].goals[i], attempts.Select(a => a.goals[i]).ToList());
            var failed = rows.FindAll(static r => r.Collected < r.Goal);
            if (failed.Count > 0) text.Append(Invariant($"\n- {goal.GoalName} ({failed.Average(static r => r.Collected):F1}/{rows.Average(static r => r.Goal):F1})"));
            if (goal.GoalId != (int)PiecesConfigEnum.GOAL_DROPPING || attempts[0].GoalDroppingStatus is not { } drinks) continue;
            var counts = attempts.Select(static a => a.GoalDroppingStatus).OfType<GoalStatus>().ToList();
            var left = counts.FindAll(static r => r.Collected < r.Goal);
            if (left.Count > 0) text.Append(Invariant($"\n-{drinks.GoalName}_collected ({Math.Round(left.Average(static r => r.Collected))}/{counts.Average(static r => r.Goal)})"));
        }
        return text;
    }
}
