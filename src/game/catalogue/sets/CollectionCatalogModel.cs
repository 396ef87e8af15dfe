using Lunvik.Core;
using Lunvik.House;
using ZKQuorl;

namespace Lunvik.General.Collection;

/// <summary>Knows one house at a time, from the moment it opens.</summary>
public sealed partial class CollectionCatalogModel : ICollectionCatalogModel
{
    readonly Lookup<HouseConfig, RoomConfig> HouseRoomConfigLookup = new();
    readonly Lookup<RoomConfig, SlotConfig> RoomSlotConfigLookup = new();
    readonly Lookup<SlotConfig, DecorationConfig> SlotDecorationConfigLookup = new();
    readonly Lookup<DecorationSetConfig, DecorationConfig> SetDecorationConfigLookup = new();
    readonly Lookup<DecorationConfig, DecorationSetConfig> DecorationSetConfigLookup = new();
    readonly Lookup<DecorationCategoryConfig, DecorationConfig> CategoryDecorationConfigLookup = new();
    readonly Lookup<RoomConfig, DecorationSetConfig> RoomSetConfigLookup = new();
    readonly Lookup<DecorationSetConfig, RoomConfig> SetRoomConfigLookup = new();
    readonly Lookup<DecorationConfig, SlotConfig> DecorationSlotConfigLookup = new();
    readonly Lookup<DecorationConfig, RoomConfig> DecorationRoomConfigLookup = new();
    readonly List<HouseConfig> HouseConfigs = [];

    public CollectionCatalogModel(string? houseId)
    {
        NoteLastPaid();
        Rebuild(houseId);
    }

    public void Rebuild(string? houseId)
    {
        Dispose();
        var decorations = BundleResources.LoadAllAssets<DecorationConfig>(LunvikConstants.DECORATIONS_BUNDLE);
        foreach (var decoration in decorations) CategoryDecorationConfigLookup.Add(decoration.Category, decoration);
        var byId = decorations.ToDictionary(d => d.Id);
        foreach (var set in BundleResources.LoadAllAssets<DecorationSetConfig>(LunvikConstants.DECORATION_SETS_BUNDLE)) AddSet(set, byId);
        foreach (var house in BundleResources.LoadAllAssets<HouseConfig>(LunvikConstants.HOUSES_BUNDLE_NAME))
            if (string.IsNullOrEmpty(houseId) || house.Id == houseId) AddHouse(house, byId);
    }

    void AddSet(DecorationSetConfig set, Dictionary<string, DecorationConfig> decorations)
    {
        SetDecorationConfigLookup.Open(set);
        foreach (string id in set.DecorationIds)
        {
            if (!decorations.TryGetValue(id, out var decoration)) continue;
            SetDecorationConfigLookup.Add(set, decoration);
            DecorationSetConfigLookup.AddOnce(decoration, set);
        }
    }

    void AddHouse(HouseConfig house, Dictionary<string, DecorationConfig> decorations)
    {
        HouseConfigs.Add(house);
        HouseRoomConfigLookup.Open(house);
        foreach (var room in house.Rooms)
        {
            HouseRoomConfigLookup.Add(house, room);
            RoomSlotConfigLookup.Open(room);
            RoomSetConfigLookup.Open(room);
            foreach (var slot in room.Slots)
            {
                RoomSlotConfigLookup.Add(room, slot);
                SlotDecorationConfigLookup.Open(slot);
                var offered = slot.DecorationConfigNames is [] ? decorations.Values.Where(slot.Filter.Accepts)
                    : slot.DecorationConfigNames.Select(decorations.GetValueOrDefault).OfType<DecorationConfig>();
                foreach (var decoration in offered) Offer(decoration, slot, room);
            }
        }
    }

    void Offer(DecorationConfig decoration, SlotConfig slot, RoomConfig room)
    {
        SlotDecorationConfigLookup.Add(slot, decoration);
        DecorationSlotConfigLookup.Add(decoration, slot);
        DecorationRoomConfigLookup.AddOnce(decoration, room);
        foreach (var set in DecorationSetConfigLookup[decoration] ?? [])
        {
            SetRoomConfigLookup.Open(set);
            if (set.RoomType != room.RoomType) continue;
            SetRoomConfigLookup.AddOnce(set, room);
            RoomSetConfigLookup.AddOnce(room, set);
        }
    }

    public void Dispose()
    {
        HouseRoomConfigLookup.Clear();
        RoomSlotConfigLookup.Clear();
        SlotDecorationConfigLookup.Clear();
        SetDecorationConfigLookup.Clear();
        DecorationSetConfigLookup.Clear();
        CategoryDecorationConfigLookup.Clear();
        RoomSetConfigLookup.Clear();
        SetRoomConfigLookup.Clear();
        DecorationSlotConfigLookup.Clear();
        DecorationRoomConfigLookup.Clear();
        HouseConfigs.Clear();
    }

    public HouseConfig[] GetAllHouses() => [.. HouseConfigs];
    public RoomConfig[]? GetRoomByHouse(HouseConfig house) => HouseRoomConfigLookup[house];
    public SlotConfig[]? GetSlotByRoom(RoomConfig room) => RoomSlotConfigLookup[room];
    public DecorationConfig[]? GetDecorationBySlot(SlotConfig slot) => SlotDecorationConfigLookup[slot];
    public DecorationSetConfig[]? GetDecorationSetByDecoration(DecorationConfig decorationConfig) => DecorationSetConfigLookup[decorationConfig];
    public DecorationConfig[]? GetDecorationByCategory(DecorationCategoryConfig category) => CategoryDecorationConfigLookup[category];
    public DecorationSetConfig[]? GetSetByRoom(RoomConfig room) => RoomSetConfigLookup[room];
    public RoomConfig[]? GetRoomBySet(DecorationSetConfig set) => SetRoomConfigLookup[set];
    public RoomConfig[]? GetRoomByDecoration(DecorationConfig decoration) => DecorationRoomConfigLookup[decoration];

    public DecorationConfig[]? GetDecorationBySet(DecorationSetConfig set, RoomConfig? room) =>
        room is null ? SetDecorationConfigLookup[set] : SetDecorationConfigLookup[set]?.Where(d => GetRoomByDecoration(d)?.Contains(room) == true).ToArray();

    public SlotConfig[]? GetSlotsByDecoration(DecorationConfig decorationConfig, HouseConfig? houseConfig) =>
        houseConfig is null ? DecorationSlotConfigLookup[decorationConfig] : DecorationSlotConfigLookup[decorationConfig]?.Where(s => s.HouseId == houseConfig.Id).ToArray();

    /// <summary>What belongs to a thing, in the order in which it was found.</summary>
    sealed class Lookup<TKey, TValue> where TKey : notnull
    {
        readonly Dictionary<TKey, List<TValue>> lists = [];

        /// <summary>Null for what nobody opened.</summary>
        public TValue[]? this[TKey key] => lists.GetValueOrDefault(key)?.ToArray();

        public List<TValue> Open(TKey key) => lists.TryGetValue(key, out var list) ? list : lists[key] = [];
        public void Add(TKey key, TValue value) => Open(key).Add(value);

        public void AddOnce(TKey key, TValue value)
        {
            if (!Open(key).Contains(value)) Add(key, value);
        }

        public void Clear() => lists.Clear();
    }
}
