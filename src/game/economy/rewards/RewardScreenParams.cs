namespace Lunvik.Economy;

/// <summary>For the screen that shows rewards. They have been given before.</summary>
public sealed class RewardScreenParams : Asset
{
    public required RewardBundle RewardsBundle { get; init; }

    /// <summary>What they are for, where nothing before has told it.</summary>
    public string Heading { get; init; } = "";
    public GiftType GiftType { get; init; } = GiftType.Blue;
    public ZKMachinaTriggers CustomTriggerToDispatch { get; init; } = ZKMachinaTriggers.BackKey;
}
