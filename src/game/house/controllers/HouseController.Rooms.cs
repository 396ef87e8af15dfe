using Lunvik.Analytics;

namespace Lunvik.House;

/// <summary>One room after the other opens, until the house is finished and the next one waits.</summary>
public sealed partial class HouseController
{
    static IGameAnalytics Analytics => GameServices.GetService<IGameAnalytics>()!;

    void UpdateRoomUnlocks()
    {
        foreach (var room in roomControllers.Where(static r => r.IsAvailable()))
        {
            var before = roomControllers.Find(r => r.RoomId == room.GetPreviousRoomId());
            if (!Houses.IsRoomUnlocked(room.RoomId) && before is null or { IsMastered: true }) Houses.UnlockRoom(room.RoomId, HouseConfig.Id);
        }
        roomControllers.ForEach(static r => r.InitRoomLockState());
    }

    public RoomController? GetNextRoomToUnlock(string roomId) => roomControllers.Find(r => r.GetPreviousRoomId() == roomId && r.IsAvailable());

    void HandleRoomMastered(RoomController room)
    {
        if (IsMastered) return;
        if (roomControllers.TrueForAll(static r => r.IsMastered)) Finish();
        else if (GetNextRoomToUnlock(room.RoomId) is { } next)
        {
            Houses.UnlockRoom(next.RoomId, HouseConfig.Id);
            next.UpdateRoomLockState();
            // If the game is closed before the player has seen it open, its board comes with the next visit.
            Houses.StartPresentingRoom(next.RoomId);
            Analytics.RoomUnlocked().LogRoomUnlocked(next.RoomId, Houses.GetRoomLocalUnlockOrder(next.RoomId), HouseConfig.Id);
        }
    }

    void Finish()
    {
        IsMastered = true;
        string id = HouseConfig.Id;
        this.Log("[{0}] HouseID:{1} is mastered.", nameof(HouseController), id);
        Houses.SetHouseMastered(id);
        Analytics.HouseFinished().LogHouseFinished(id);
        var progression = gameStatus.ProgressionSystem.GameProgression;
        progression.UnlockNextHouse(id);
        if (progression.HasNextHouse(id) && progression.GetNextHouseId(id) is { Length: > 0 } next)
            Analytics.HouseUnlocked().LogHouseUnlocked(next, Houses.GetHouseUnlockOrder(id) + 1);
        gameStatus.OnboardingSystem.SetMapButtonCurrentStep();
    }

    /// <summary>Brings the padlocks back, so that one can be seen to open.</summary>
    public void ShowPadlocks() => roomControllers.ForEach(static r => r.ShowPadlock(true));

    /// <summary>Lets the rooms that were unlocked open before the player's eyes.</summary>
    public void AnimateRoomUnlocks() => flow.ScheduleTrigger(ZKMachinaStates.HOUSE, ZKMachinaTriggers.RoomUnlock, new RoomUnlockParams { roomControllers = roomControllers });

    public void PresentIncompleteRoom(string roomId) => roomControllers.FindAll(r => r.RoomId == roomId).ForEach(static r => r.PresentRoom());
}
