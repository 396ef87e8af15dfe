namespace Lunvik.Persistence;

/// <summary>A reward for decorating.</summary>
public sealed class RewardDAO
{
    [PrimaryKey] public string RewardId { get; set; } = "";
    public bool WasClaimed { get; set; }
}

/// <summary>The reward for a complete set of decorations.</summary>
public sealed class SetRewardDAO
{
    [PrimaryKey] public string SetRewardId { get; set; } = "";
    public bool WasClaimed { get; set; }
}

/// <summary>An offer of the shop for a while.</summary>
public sealed class TimeBasedRewardDAO
{
    [PrimaryKey] public string RewardId { get; set; } = "";
    public DateTime DrawDate { get; set; }
    public bool WasClaimed { get; set; }
}

/// <summary>The rewards of one day in a row of days.</summary>
public sealed class DailyRewardsDAO
{
    [PrimaryKey] public int ItemDay { get; set; }
    public string RewardsIds { get; set; } = "";
    public DateTime RedeemDate { get; set; }
}

/// <summary>A prize of the shop that was drawn for a watched video.</summary>
public sealed class ShopRewardedAdGachaDAO
{
    [PrimaryKey] public string Id { get; set; } = "";
}
