namespace Lunvik.Economy;

/// <summary>The chest that fills with stars. Emptied, it begins anew.</summary>
public sealed class InspirationChestCampaign(Template? uiItem) : IQuestCampaign
{
    public List<IQuest> Quests { get; } = [];
    public Action? OnFinish { get; set; }
    public Template? UIItemPrefab => uiItem;
    public DateTime StartTime { get; set; }
    public DateTime EndTime { get; set; }

    public bool IsCampaignActive() => true;

    public void ProcessActionEvent(QuestActionEvent action) => Quests.ForEach(q => q.ProcessActionEvent(action));

    /// <summary>Nobody finds a chest full that was emptied, or empty that wasn't, however the game ends.</summary>
    public void ProcessQuestCompletionRewards(List<RewardBase> rewards) => GameStatus.Instance.CreditsSystem.SaveTogether(() =>
    {
        rewards.ForEach(static r => r.GiveReward());
        GameServices.GetService<IQuestManager>()!.ResetQuests(Quests);
    });
}
