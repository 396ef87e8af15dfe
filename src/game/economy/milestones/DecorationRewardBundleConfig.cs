namespace Lunvik.Economy;

/// <summary>What a room gives when so many of its places are decorated. Its name says which room, and the how many-th reward it is: house_room_order.</summary>
public sealed class DecorationRewardBundleConfig : RewardBundle
{
    /// <summary>Decorated places.</summary>
    public int Criterium;

    /// <summary>Given when all places are decorated.</summary>
    public bool IsFinalRoomReward;

    /// <summary>Null when its name doesn't say. A room's identifier begins with its house's.</summary>
    public (string House, string Room, int Order)? Place =>
        Name.Split('_') is [var house, var room, var order] && int.TryParse(order, out int number) ? (house, $"{house}_{room}", number) : null;
}
