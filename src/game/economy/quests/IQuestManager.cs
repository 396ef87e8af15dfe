using Match3Base;

namespace Lunvik.Economy;

public enum QuestType { PROGRESSIVE, INSTANTANEOUS }

/// <summary>Something to collect, and what there is for it. It waits at 1 until the player claims that.</summary>
public interface IQuest
{
    string QuestId { get; }
    QuestContext Context { get; }
    QuestType Type { get; }
    QuestActType ActType { get; }
    QuestGoal Goal { get; }
    double GoalAmount { get; }
    List<RewardBase> Rewards { get; }
    DateTime StartTime { get; }

    /// <summary>From 0 to 1: now, and before the last event that counted.</summary>
    double Progress { get; }
    double LastProgress { get; }

    Action? OnComplete { get; set; }
    Action<string, double>? OnQuestProgression { get; set; }
    Action<List<RewardBase>>? OnClaim { get; set; }

    void ProcessActionEvent(QuestActionEvent action);
    void Reset();
}

/// <summary>Quests that belong together.</summary>
public interface IQuestCampaign
{
    List<IQuest> Quests { get; }
    Action? OnFinish { get; set; }

    /// <summary>Shows it before a level and with its results: a template with a <see cref="UIQuestCampaignItem"/>. None: it isn't shown there.</summary>
    Template? UIItemPrefab { get; }

    DateTime StartTime { get; set; }
    DateTime EndTime { get; set; }

    void ProcessActionEvent(QuestActionEvent action);
    void ProcessQuestCompletionRewards(List<RewardBase> rewards);
    bool IsCampaignActive();
}

public interface IQuestManager
{
    /// <summary>The quests as a level carries them in its context.</summary>
    IMatch3BagOfWords QuestBagOfWords { get; }

    List<IQuestCampaign> GetCampaigns();
    void ResetQuests(List<IQuest> quests);
    bool HasActiveCampaigns();
}
