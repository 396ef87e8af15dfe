using Match3Base;

namespace Lunvik.Economy;

/// <summary>All campaigns with their quests. A newer one takes its place when the old one is disposed.</summary>
public sealed class QuestManager(IEventManager eventManager) : IQuestManager, IDisposable
{
    readonly QuestManagerModel model = new(eventManager);

    public IMatch3BagOfWords QuestBagOfWords { get; } = new QuestBagOfWords();

    public void Init()
    {
        model.LoadCampaigns();
        // The last level may have been won just before the game ended.
        LevelStars.Count(eventManager);
    }

    public List<IQuestCampaign> GetCampaigns() => model.Campaigns;
    public void ResetQuests(List<IQuest> quests) => model.ResetQuests(quests);
    public bool HasActiveCampaigns() => model.Campaigns.Exists(static c => c.IsCampaignActive());
    public void Dispose() => model.Dispose();
}

/// <summary>Lets a level carry the quests without knowing them.</summary>
public sealed class QuestBagOfWords : IMatch3BagOfWords;
