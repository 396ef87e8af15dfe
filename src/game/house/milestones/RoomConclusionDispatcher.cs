using Lunvik.Economy;

namespace Lunvik.House;

/// <summary>How a finished room is celebrated: with a photograph, and with what it has brought.</summary>
public sealed class RoomConclusionScreenParams : Asset
{
    public required string RoomId { get; init; }
    public string TitleLocaleKey { get; init; } = "";
    public string ClientNameLocaleKey { get; init; } = "";
    public Camera? InnerCamera { get; init; }
    public Sprite? CustomerPhoto { get; init; }
    public RewardBundle? RewardsBundle { get; init; }
}

public interface IRoomConclusionDispatcher
{
    void Initialize(IHouseSystem houseSystem);
    bool IsRoomConclusionShown(string roomId);
    void ShowConclusion(RoomConclusionScreenParams room);
}

public sealed class RoomConclusionDispatcher : IRoomConclusionDispatcher, IDisposable
{
    readonly IEventManager eventManager = GameServices.GetService<IEventManager>()!;
    readonly Dictionary<string, bool> shown = [];
    readonly IZKMachina flow;
    IHouseSystem houses = null!;

    public RoomConclusionDispatcher(IZKMachina flow)
    {
        this.flow = flow;
        eventManager.AddEventListener<RoomConclusionAnimationFinishedEvent>(Finish);
    }

    public void Initialize(IHouseSystem houseSystem) => houses = houseSystem;

    public bool IsRoomConclusionShown(string roomId) => shown.Ensure(roomId, () => houses.IsRoomConclusionShown(roomId));

    public void ShowConclusion(RoomConclusionScreenParams room)
    {
        houses.StartRoomConclusionAnimation(room.RoomId);
        flow.ScheduleTrigger(ZKMachinaStates.HOUSE, ZKMachinaTriggers.RoomConclusion, room);
    }

    void Finish(RoomConclusionAnimationFinishedEvent? conclusion)
    {
        if (conclusion?.RoomId is not { } room) return;
        houses.FinishRoomConclusionAnimation(room);
        shown[room] = true;
    }

    public void Dispose()
    {
        eventManager.RemoveEventListener<RoomConclusionAnimationFinishedEvent>(Finish);
        shown.Clear();
    }
}
