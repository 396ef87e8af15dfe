namespace Lunvik.House;

/// <summary>The house that is open.</summary>
public sealed class HouseModel
{
    public required HouseConfig houseConfig { get; init; }
}

/// <summary>A room of the open house.</summary>
public sealed class RoomModel(RoomConfig roomConfig, HouseConfig houseConfig)
{
    public RoomConfig RoomConfig { get; } = roomConfig;
    public HouseConfig HouseConfig { get; } = houseConfig;
    public bool IsLastRoomInHouse { get; } = houseConfig.Rooms.Count > 0 && houseConfig.Rooms[^1] == roomConfig;

    public bool IsRoomContentAvailable() => RoomConfig.IsAvailable;
}

/// <summary>A slot of the open house and what stands in it.</summary>
public sealed class SlotModel(SlotConfig slotConfig)
{
    public SlotConfig slotConfig { get; } = slotConfig;
    public DecorationConfig? EquippedDecoration { get; set; }
}
