/*
 * Follows one goal as a fraction from 0 to 1, starting from the stored row. A matching event
 * raises Progress, then tells OnQuestProgression and, at 1, OnComplete. The row is only read here:
 * saving is up to the listener, and OnClaim is raised from outside.
 */
namespace Lunvik.Economy;

public class Quest(QuestEntry entry, QuestDAO row) : IQuest
{
    public string QuestId => entry.QuestId;
    public QuestContext Context => entry.Context;
    public QuestType Type => entry.Type;
    public QuestActType ActType => entry.ActType;
    public QuestGoal Goal => entry.Goal;
    public double GoalAmount => entry.Amount;
    public List<RewardBase> Rewards => entry.Rewards;
    public DateTime StartTime { get; } = row.StartTime;
    public double Progress { get; private set; } = row.Progress;
    public double LastProgress { get; private set; }

    public Action? OnComplete { get; set; }
    public Action<string, double>? OnQuestProgression { get; set; }
    public Action<List<RewardBase>>? OnClaim { get; set; }

    public void ProcessActionEvent(QuestActionEvent action)
    {
        if ((action.Context, action.Act, action.Goal) != (Context, ActType, Goal)) return;
        LastProgress = Progress;
        // Turns the fraction back into an amount before adding: with a goal of 20, 0.25 and 3 more
        // give (5 + 3) / 20 = 0.4. What goes beyond the goal is dropped.
        double progress = (float)Math.Min(1, (GoalAmount * Progress + action.Amount) / GoalAmount);
        // Thirds that add up to nearly all would never be complete.
        Progress = MathExtensions.Approximately(progress, 1) ? 1 : progress;
        OnQuestProgression?.Invoke(QuestId, Progress);
        if (Progress >= 1) OnComplete?.Invoke();
    }

    /// <summary>
    /// Tells no listener, so the caller has to store the 0 itself.
    /// </summary>
    public void Reset() => Progress = 0;
}

public sealed class Match3ScoreQuest(QuestEntry entry, QuestDAO row) : Quest(entry, row);
