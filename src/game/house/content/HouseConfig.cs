namespace Lunvik.House;

/// <summary>A house to decorate. Its identifier is a number.</summary>
public sealed class HouseConfig : LunvikBaseConfig
{
    /// <summary>Players may reach it.</summary>
    public bool Enabled;

    /// <summary>The term of who lives there.</summary>
    public string ClientName = "";

    public string HouseTitle = "";
    public string HouseDescription = "";

    /// <summary>In the order in which they unlock.</summary>
    public List<RoomConfig> Rooms = [];

    public Sprite? CustomerIcon;

    /// <summary>The customer's face. The icon is drawn without one.</summary>
    public Sprite? CustomerFace;

    /// <summary>The house as it is seen from the village, and as long as nobody may enter it.</summary>
    public Template? HouseImage, LockedImage;

    public Colour[] PantoneColors = [];

    public string AssetBundle => $"house{Id}{LunvikConstants.DLC_SCENE_SUFFIX}";
    public string SceneName => $"House{Id}";

    /// <summary>The film that celebrates the finished house.</summary>
    public string MasteredHouseCinematicBundle => $"house{Id}{LunvikConstants.DLC_CINEMATIC_SUFFIX}";
    public string MasteredHouseCinematicAsset => $"House{Id}Cinematic";

    static IHouseSystem Progress => GameStatus.Instance.ProgressionSystem.houseSystem;

    public bool IsLocked() => !Progress.IsHouseUnlocked(Id);
    public bool IsHouseMastered() => Progress.IsHouseMastered(Id);

    public List<SlotConfig> GetSlotConfigs() => [.. Rooms.SelectMany(r => r.Slots)];
    public List<SlotConfig> GetVipSlotConfigs() => GetSlotConfigs().FindAll(s => s.IsVip());
    public List<string> GetSlotIds() => GetSlotConfigs().ConvertAll(s => s.Id);
    public List<string> GetRoomIds() => Rooms.ConvertAll(r => r.Id);
    public RoomConfig GetRoomConfig(string roomId) => Rooms.First(r => r.Id == roomId);
}
