using Lunvik.Analytics;

namespace Lunvik.House;

/// <summary>From the first floor of the room to its last decoration.</summary>
public sealed partial class RoomController
{
    public void DispatchRoomSlotsStatusEvent() => eventManager.DispatchEvent(new RoomSlotsStatusEvent
    {
        EquippedSlotsCount = GetEquippedSlotsCount(false), TotalSlotsCount = GetTotalSlotsCount(false), UnlockedSlotsCount = GetUnlockedSlotsCount(),
        IsLastUnlockedRoom = RoomId.EqualsIgnoreCase(Houses.GetLastUnlockedRoom()),
    });

    void HandleDecorated(SlotController slot, bool isFirstTime)
    {
        DispatchRoomSlotsStatusEvent();
        eventManager.DispatchEvent(new MilestoneSlotEvent { RoomId = RoomId, EquippedSlotsCount = GetEquippedSlotsCount(false) });
        if (!IsMastered && IsComplete) Finish();
    }

    void Finish()
    {
        this.Log("[{0}] RoomID:{1} is mastered.", nameof(RoomController), RoomId);
        IsMastered = true;
        OnMastered?.Invoke(this);
        Houses.SetRoomMastered(RoomId);
        GameServices.GetService<IGameAnalytics>()!.RoomFinished().LogRoomFinished(RoomId, Houses.GetRoomLocalUnlockOrder(RoomId));
        eventManager.DispatchEvent(new MasteredRoomEvent { RoomId = RoomId });
        // The last room's celebration is the house's.
        if (!IsLastRoomInHouse()) GameServices.GetService<IRoomConclusionDispatcher>()?.ShowConclusion(Conclusion);
    }

    /// <summary>How this room is celebrated when it's finished.</summary>
    public RoomConclusionScreenParams Conclusion => new()
    {
        RoomId = RoomId, TitleLocaleKey = RoomConfig.TitleLocaleKey, ClientNameLocaleKey = roomModel.HouseConfig.ClientName, CustomerPhoto = roomModel.HouseConfig.CustomerIcon,
        InnerCamera = roomView.ConclusionCamera, RewardsBundle = gameStatus.ProgressionSystem.rewardSystem.GetRoomConclusionRewardBundle(RoomId),
    };

    void Renovate(SlotController slot, DecorationConfig decoration) => flow.DispatchTrigger(ZKMachinaTriggers.RoomRenovation,
        new RoomRenovationScreenParams { DecorationConfig = decoration, RoomView = roomView, SlotController = slot, GarbageProps = roomView.ReformProps(slot.GetConfig().CategoryType) });
}
