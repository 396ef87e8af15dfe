namespace Lunvik.Economy;

/// <summary>What there is to do, and what it brings.</summary>
public class QuestEntry : Asset
{
    /// <summary>No other campaign has one of this name.</summary>
    public string QuestId = "";

    public QuestContext Context;
    public QuestType Type;
    public QuestActType ActType;
    public QuestGoal Goal;
    public double Amount;
    public List<RewardBase> Rewards = [];
}

public sealed class Match3ScoreQuestEntry : QuestEntry;

public abstract class QuestCampaignConfig : Asset
{
    public List<QuestEntry> Quests = [];
    public int DurationInHours;

    /// <summary>Shows the campaign before and after a level.</summary>
    public Template? UIItemPrefab;

    public abstract IQuestCampaign Create();
}

/// <summary>The star chest.</summary>
public sealed class InspirationChestCampaignConfig : QuestCampaignConfig
{
    public override IQuestCampaign Create() => new InspirationChestCampaign(UIItemPrefab);
}

/// <summary>A campaign for some days. When it runs is said from outside.</summary>
public sealed class MagazineResearchCampaignConfig : QuestCampaignConfig
{
    public int MilestonesCount;
    public string[] WeekDays = [];

    protected override void OnRead()
    {
        var remote = new MagazineResearchRemoteConfig();
        if (remote.RemoteConfigLoadedSuccessfully()) (DurationInHours, WeekDays, MilestonesCount) = (remote.GetDurationInHours(), remote.GetWeekDays(), remote.GetMilestoneCount());
    }

    public override IQuestCampaign Create() => new MagazineResearchCampaign(Name);
}

public sealed class QuestCampaignEntriesConfig : Asset
{
    public List<QuestCampaignConfig> Campaigns = [];
}

public sealed class MagazineResearchConfigValues
{
    public bool Toggle;
    /// <summary>Names of days with commas between them.</summary>
    public string WeekDays = "";
    public int DurationInHours;
    public int MilestoneCount;
}

public sealed class MagazineResearchRemoteConfig() : RemoteConfigBase<MagazineResearchConfigValues>(LunvikConstants.MAGAZINE_RESEARCH_REMOTE_CONFIG)
{
    public bool GetRemoteToggle() => remoteValues is { Toggle: true };
    public string[] GetWeekDays() => remoteValues?.WeekDays.Split(',') ?? [];
    public int GetDurationInHours() => remoteValues?.DurationInHours ?? 0;
    public int GetMilestoneCount() => remoteValues?.MilestoneCount ?? 0;
}
