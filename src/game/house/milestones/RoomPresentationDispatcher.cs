namespace Lunvik.House;

/// <summary>What the player is told about a new room: who wants it, and how it might look.</summary>
public sealed class RoomPresentationScreenParams : Asset
{
    public required string RoomId { get; init; }
    public required IHouseSystem HouseSystem { get; init; }
    public string TitleLocaleKey { get; init; } = "";
    public string ClientNameLocaleKey { get; init; } = "";
    public Sprite? CustomerPhoto { get; init; }

    /// <summary>The finished room.</summary>
    public Template? RoomSpotlighPhoto { get; init; }

    public Sprite? RoomPlan { get; init; }
    public Colour[] PantoneColors { get; init; } = [];
}

public interface IRoomPresentationDispatcher
{
    void Initialize(IHouseSystem houseSystem);
    bool IsRoomPresented(string roomId);
    /// <summary>Once for each room.</summary>
    void ShowPresentation(RoomPresentationScreenParams room);
}

public sealed class RoomPresentationDispatcher(IZKMachina flow) : IRoomPresentationDispatcher, IDisposable
{
    readonly Dictionary<string, bool> presented = [];
    IHouseSystem? houses;

    public void Initialize(IHouseSystem houseSystem) => houses = houseSystem;

    /// <summary>Stays with the first answer that was given for the room.</summary>
    public bool IsRoomPresented(string roomId)
    {
        if (houses is not null) return presented.Ensure(roomId, () => houses.IsRoomPresented(roomId));
        this.LogWarning("RoomPresentationDispatcher not initialized");
        return false;
    }

    public void ShowPresentation(RoomPresentationScreenParams room)
    {
        if (IsRoomPresented(room.RoomId)) return;
        houses?.StartPresentingRoom(room.RoomId);
        flow.ScheduleTrigger(ZKMachinaStates.HOUSE, ZKMachinaTriggers.RoomPresentation, room);
    }

    public void Dispose() => presented.Clear();
}
