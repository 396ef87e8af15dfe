namespace Lunvik.Economy;

public interface IRewardSystem
{
    /// <summary>What finishing the room brings; it has been given when this is asked.</summary>
    RewardBundle? GetRoomConclusionRewardBundle(string roomId);
}

/// <summary>Tells the rewards for decorating which house and which room the player is in.</summary>
public sealed class RewardSystem : IRewardSystem
{
    readonly DecorationRewardSystem decorationRewardSystem;

    public RewardSystem(IGameDatabase database, ICreditsSystem credits, IDecorationRewardRemoteConfig remoteConfig, IZKMachina flow)
    {
        var eventManager = GameServices.GetService<IEventManager>()!;
        decorationRewardSystem = new(eventManager, database, credits, remoteConfig, flow);
        eventManager.AddEventListener<EnterHouseEvent>(EnterHouse);
        eventManager.AddEventListener<UnlockRoomEvent>(UnlockRoom);
    }

    public RewardBundle? GetRoomConclusionRewardBundle(string roomId) => decorationRewardSystem.GetRoomConclusionReward(roomId);

    void EnterHouse(EnterHouseEvent house) => decorationRewardSystem.Init(house.HouseId ?? "",
        new(house.CurrentRoomId ?? "", house.CurrentRoomTotalSlots, house.CurrentRoomEquippedSlots, house.IsLastRoomInHouse));

    void UnlockRoom(UnlockRoomEvent room) => decorationRewardSystem.UpdateDecorationRewardRoom(
        new(room.RoomId ?? "", room.TotalRoomSlots, room.EquippedSlotsCount, room.IsLastRoomInHouse));
}
