/*
 * Loads the quest campaigns, feeds them events and stores how far each quest has come. It listens
 * from construction until Dispose, but events count only once LoadCampaigns has filled the list. A
 * counted event runs through campaign and quest, comes back to UpdateQuestProgress, and Change
 * writes the new progress to the preferences and the database. A claim goes to the campaign, which
 * may come back through ResetQuests.
 */
namespace Lunvik.Economy;

sealed class QuestManagerModel : IDisposable
{
    const string CAMPAIGNS_CONFIG_PATH = "QuestCampaignEntries", BUNDLE_NAME = "quests-bundle", KEPT = "QuestProgress";

    readonly IGameDatabase gameDatabase = GameDatabase.GetInstance();
    readonly IEventManager eventManager;

    public QuestManagerModel(IEventManager eventManager)
    {
        this.eventManager = eventManager;
        eventManager.AddEventListener<QuestActionEvent>(ProcessActionEvent);
    }

    public List<IQuestCampaign> Campaigns { get; } = [];

    /// <summary>
    /// Without this, an old model would go on counting the same events as a newer one.
    /// </summary>
    public void Dispose() => eventManager.RemoveEventListener<QuestActionEvent>(ProcessActionEvent);

    public List<IQuestCampaign> LoadCampaigns()
    {
        // Must run before the quests are created, as each takes its Progress from its row just
        // once.
        MendRows();
        foreach (var config in BundleResources.LoadAsset<QuestCampaignEntriesConfig>(BUNDLE_NAME, CAMPAIGNS_CONFIG_PATH)?.Campaigns ?? []) Campaigns.Add(LoadCampaign(config));
        return Campaigns;
    }

    IQuestCampaign LoadCampaign(QuestCampaignConfig config)
    {
        var campaign = config.Create();
        foreach (var entry in config.Quests)
        {
            var quest = CreateQuest(entry, gameDatabase.GetQuestDao(entry.QuestId) ?? Register(entry, config));
            quest.OnClaim += campaign.ProcessQuestCompletionRewards;
            quest.OnQuestProgression += UpdateQuestProgress;
            campaign.Quests.Add(quest);
        }
        return campaign;
    }

    static Quest CreateQuest(QuestEntry entry, QuestDAO row) => entry is Match3ScoreQuestEntry ? new Match3ScoreQuest(entry, row) : new(entry, row);

    /// <summary>Begins a quest's row, also for a quest that joined its campaign later.</summary>
    QuestDAO Register(QuestEntry entry, QuestCampaignConfig config)
    {
        // The far EndTime stands until the quest is complete; then UpdateQuestProgress puts in the
        // real one.
        var row = new QuestDAO { QuestId = entry.QuestId, CampaignId = config.Name, IsActive = true, StartTime = Time.UtcNow, EndTime = DateTime.MaxValue };
        gameDatabase.InsertData(row);
        return row;
    }

    void ProcessActionEvent(QuestActionEvent? action)
    {
        if (action is not null) Campaigns.ForEach(c => c.ProcessActionEvent(action));
    }

    void UpdateQuestProgress(string questId, double progress) => Change(questId, row =>
    {
        row.Progress = progress;
        if (MathExtensions.Approximately(progress, 1)) row.EndTime = Time.UtcNow;
    });

    public void ResetQuests(List<IQuest> quests)
    {
        foreach (var quest in quests)
        {
            quest.Reset();
            // Reset changes only the quest in memory, so its row is zeroed here.
            Change(quest.QuestId, static row => (row.Progress, row.IsActive, row.StartTime) = (0, true, Time.UtcNow));
        }
    }

    /// <summary>What the player owns and what the quests have come to lie in two files. The first one knows both, as they were kept together.</summary>
    void Change(string questId, Action<QuestDAO> change)
    {
        if (gameDatabase.GetQuestDao(questId) is not { } row) return;
        change(row);
        // The whole dictionary is stored under one key, so the values of the other quests are
        // carried over. It is written before the row, which lets MendRows take it as the newer of
        // the two.
        ZKPlayerPrefs.Set(KEPT, new Dictionary<string, double>(Kept) { [questId] = row.Progress });
        gameDatabase.InsertData(row);
    }

    static Dictionary<string, double> Kept => ZKPlayerPrefs.Get(KEPT, new Dictionary<string, double>());

    /// <summary>The game may have ended between the two files.</summary>
    void MendRows()
    {
        // The kept value wins: 0.5 here and 0.25 in the row make the row 0.5. Quests without a row
        // are skipped, and the times in a row aren't mended.
        foreach (var (questId, progress) in Kept)
            if (gameDatabase.GetQuestDao(questId) is { } row && row.Progress != progress)
            {
                row.Progress = progress;
                gameDatabase.InsertData(row);
            }
    }
}
