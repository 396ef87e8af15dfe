/*
 * Runs a campaign between two times and passes events on to its quests. EnableCampaign sets the
 * times and RegisterCampaign stores them in a database row, so enabling comes first. Claimed
 * rewards are given within one save, and the quests keep their progress.
 */
namespace Lunvik.Economy;

/// <summary>Runs for some hours. Its quests count also before and after.</summary>
public sealed class MagazineResearchCampaign(string campaignId) : IQuestCampaign
{
    readonly IGameDatabase gameDatabase = GameDatabase.GetInstance();

    public List<IQuest> Quests { get; } = [];
    public Action? OnFinish { get; set; }
    public Template? UIItemPrefab => null;
    public DateTime StartTime { get; set; }
    public DateTime EndTime { get; set; }
    public double Progress { get; set; }

    /// <summary>
    /// Both ends are excluded, and unset times are equal, so the campaign is inactive until they
    /// are set.
    /// </summary>
    public bool IsCampaignActive() => Time.UtcNow is var now && StartTime < now && now < EndTime;

    public void EnableCampaign(QuestCampaignConfig config)
    {
        StartTime = Time.UtcNow;
        EndTime = StartTime.AddHours(config.DurationInHours);
    }

    /// <summary>
    /// IsActive is worked out at the moment of writing; the row doesn't change by itself when
    /// EndTime passes.
    /// </summary>
    public void RegisterCampaign() => gameDatabase.InsertData(new MagazineResearchDAO
    {
        CampaignId = campaignId, Progress = Progress, IsActive = IsCampaignActive(), StartTime = StartTime, EndTime = EndTime,
    });

    public void ProcessActionEvent(QuestActionEvent action) => Quests.ForEach(q => q.ProcessActionEvent(action));

    public void ProcessQuestCompletionRewards(List<RewardBase> rewards) => GameStatus.Instance.CreditsSystem.SaveTogether(() => rewards.ForEach(static r => r.GiveReward()));
}
