namespace Lunvik.Persistence;

/// <summary>How a stage of the board was played.</summary>
public sealed class Match3DAO
{
    /// <summary>The number the player sees.</summary>
    [PrimaryKey] public int StagePosition { get; set; }
    public int NumberOfAttempts { get; set; }
    public string? StageType { get; set; }
    public int LevelScoreTier { get; set; }
}

public sealed class QuestDAO
{
    [PrimaryKey] public string QuestId { get; set; } = "";
    public string CampaignId { get; set; } = "";
    public double Progress { get; set; }
    public DateTime StartTime { get; set; }
    public DateTime EndTime { get; set; }
    public bool IsActive { get; set; }
}

public sealed class MagazineResearchDAO
{
    [PrimaryKey] public string CampaignId { get; set; } = "";
    public double Progress { get; set; }
    public DateTime StartTime { get; set; }
    public DateTime EndTime { get; set; }
    public bool IsActive { get; set; }
}
