using Lunvik.House;

namespace Lunvik.General.Collection;

/// <summary>Knows one house at a time, from the moment it opens.</summary>
public sealed partial class CollectionCatalogModel : ICollectionCatalogModel
{
    HouseConfig[] houses = [];
    DecorationConfig[] decorations = [];
    DecorationSetConfig[] sets = [];

    /// <summary>What each set consists of, and what each place offers, in the order in which it's shown.</summary>
    readonly Dictionary<DecorationSetConfig, DecorationConfig[]> members = [];
    readonly Dictionary<SlotConfig, DecorationConfig[]> offers = [];

    public CollectionCatalogModel(string? houseId)
    {
        paid.Finish();
        Rebuild(houseId);
    }

    public void Rebuild(string? houseId)
    {
        Dispose();
        decorations = BundleResources.LoadAllAssets<DecorationConfig>(LunvikConstants.DECORATIONS_BUNDLE);
        sets = BundleResources.LoadAllAssets<DecorationSetConfig>(LunvikConstants.DECORATION_SETS_BUNDLE);
        houses = [.. BundleResources.LoadAllAssets<HouseConfig>(LunvikConstants.HOUSES_BUNDLE_NAME).Where(h => string.IsNullOrEmpty(houseId) || h.Id == houseId)];
        var byId = decorations.ToDictionary(static d => d.Id);
        foreach (var set in sets) members[set] = Named(set.DecorationIds);
        foreach (var slot in Slots)
            offers[slot] = slot.DecorationConfigNames is [] ? Array.FindAll(decorations, slot.Filter.Accepts) : Named(slot.DecorationConfigNames);

        DecorationConfig[] Named(IEnumerable<string> ids) => [.. ids.Select(byId.GetValueOrDefault).OfType<DecorationConfig>()];
    }

    public void Dispose()
    {
        (houses, decorations, sets) = ([], [], []);
        members.Clear();
        offers.Clear();
    }

    IEnumerable<RoomConfig> Rooms => houses.SelectMany(static h => h.Rooms);
    IEnumerable<SlotConfig> Slots => Rooms.SelectMany(static r => r.Slots);

    public HouseConfig[] GetAllHouses() => houses;
    public RoomConfig[]? GetRoomByHouse(HouseConfig house) => houses.Contains(house) ? [.. house.Rooms] : null;
    public SlotConfig[]? GetSlotByRoom(RoomConfig room) => Rooms.Contains(room) ? [.. room.Slots] : null;
    public DecorationConfig[]? GetDecorationBySlot(SlotConfig slot) => offers.GetValueOrDefault(slot);
    public DecorationConfig[]? GetDecorationByCategory(DecorationCategoryConfig category) => Some(decorations.Where(d => d.Category == category));
    public DecorationSetConfig[]? GetDecorationSetByDecoration(DecorationConfig decoration) => Some(sets.Where(s => members[s].Contains(decoration)));
    public RoomConfig[]? GetRoomByDecoration(DecorationConfig decoration) => Some(Rooms.Where(r => Offers(r, decoration)));

    public DecorationConfig[]? GetDecorationBySet(DecorationSetConfig set, RoomConfig? room) =>
        members.GetValueOrDefault(set) is { } all && room is not null ? Array.FindAll(all, d => Offers(room, d)) : members.GetValueOrDefault(set);

    public SlotConfig[]? GetSlotsByDecoration(DecorationConfig decoration, HouseConfig? house) =>
        Some(Slots.Where(s => (house is null || s.HouseId == house.Id) && offers[s].Contains(decoration)));

    /// <summary>The sets for this kind of room of which something can stand here, in the order in which its places offer them.</summary>
    public DecorationSetConfig[]? GetSetByRoom(RoomConfig room) => !Rooms.Contains(room) ? null
        : [.. room.Slots.SelectMany(s => offers[s]).Distinct().SelectMany(d => GetDecorationSetByDecoration(d) ?? []).Distinct().Where(s => s.RoomType == room.RoomType)];

    public RoomConfig[]? GetRoomBySet(DecorationSetConfig set) =>
        Some(Rooms.Where(r => r.RoomType == set.RoomType && members.GetValueOrDefault(set)?.Any(d => Offers(r, d)) == true));

    bool Offers(RoomConfig room, DecorationConfig decoration) => room.Slots.Exists(s => offers.GetValueOrDefault(s)?.Contains(decoration) == true);

    static T[]? Some<T>(IEnumerable<T> found) => found.ToArray() is [_, ..] some ? some : null;
}
