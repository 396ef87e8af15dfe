namespace Lunvik.House;

public enum RoomTypes { LivingRoom, Kitchen, Bedroom, Bathroom }

/// <summary>A room of a house, with its places for decorations. Its identifier begins with its house's: 1_kitchen.</summary>
public sealed class RoomConfig : LunvikBaseConfig
{
    /// <summary>The room that has to be finished before; "-" for the first one.</summary>
    public string PreviousRoomId = "";

    /// <summary>In the order in which they show themselves.</summary>
    public List<SlotConfig> Slots = [];

    public string TitleLocaleKey = "";

    /// <summary>Without a plan the room has no presentation.</summary>
    public Sprite? RoomPlanImage;

    /// <summary>The finished room, as a picture to look forward to.</summary>
    public Template RoomSpotlight => field ??= new("Rooms/Finished/" + Id, () => Plans.FinishedHouse.Room(Id));

    /// <summary>False while the room is still being made: it stays locked.</summary>
    public bool IsAvailable;

    public Sprite? CatalogIcon;
    public RoomTypes RoomType;

    public string HouseId => Id[..Id.IndexOf('_')];

    /// <summary>What it is called in the house's scene.</summary>
    public string PrefabName => Id[(Id.LastIndexOf('_') + 1)..];

    public bool IsLocked() => !GameStatus.Instance.ProgressionSystem.houseSystem.IsRoomUnlocked(Id);
    public int SlotsAmount(bool includeVip) => Slots.Count(s => includeVip || !s.IsVip());
}
