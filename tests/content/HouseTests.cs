using Lunvik.Economy;
using Lunvik.General.Collection;
using Lunvik.House;
using Lunvik.House.Plans;
using ZKQuorl.Services;

namespace Content.Tests;

/// <summary>Houses that can be finished, room by room and place by place.</summary>
public class HouseTests
{
    readonly World world = new();
    readonly List<string> problems = [];

    void Check(bool isRight, string problem) { if (!isRight) problems.Add(problem); }

    [Fact]
    public void Every_place_of_every_house_can_be_reached_and_offers_a_choice()
    {
        var decorations = BundleResources.LoadAllAssets<DecorationConfig>("decorationsbundle");
        var economy = new GameBalanceEconomy(null, null, null, null);
        foreach (var house in BundleResources.LoadAllAssets<HouseConfig>("housesbundle"))
        {
            string[] terms = [house.HouseTitle, house.HouseDescription, house.ClientName, .. house.Rooms.Select(r => r.TitleLocaleKey)];
            foreach (var term in terms) Check(Localisation.Find(term) is not null, $"{house.Name}: there is no text \"{term}\"");
            foreach (var (i, room) in house.Rooms.Index())
            {
                Check(room.Id.StartsWith(house.Id + "_") && room.Id.Split('_').Length == 2, $"{room.Id} is no name for a room of house {house.Id}");
                Check(room.PreviousRoomId == (i == 0 ? "-" : house.Rooms[i - 1].Id), $"{room.Id} does not follow the room before it");
                Check(room.RoomPlanImage is not null, $"{room.Id} has no plan to present it with");
                CheckPlaces(room);
            }
            foreach (var slot in house.GetSlotConfigs())
            {
                var choice = decorations.Where(slot.Filter.Accepts).ToList();
                Check(choice.Count is >= 3 and <= 8, $"{slot.Id} offers {choice.Count} decorations");
                Check(slot.IsVip() || choice.Exists(d => Array.TrueForAll(d.PriceInfo, p => p.CurrencyType.CurrencyType == ZKCreditType.SC)), $"{slot.Id} has nothing for coins");
                foreach (var price in choice.SelectMany(d => d.PriceInfo, (d, p) => economy.GetDecorationPrice(p.PriceLevel, d.Category.PriceTier, p.CurrencyType.CurrencyType)))
                    Check(price > 0, $"{slot.Id} has something for nothing");
            }
        }
        Check(Resources.Load<HouseUnlockOrderConfig>("HouseOrderConfig")!.houseUnlockOrder.Order().SequenceEqual(HouseCatalog.Instance.GetHouses().Select(h => h.Id).Order()),
            "not every house has its turn");
        var ids = BundleResources.LoadAllAssets<HouseConfig>("housesbundle").SelectMany(h => h.GetSlotIds()).ToList();
        Check(ids.Distinct().Count() == ids.Count, "two places have one name");
        Assert.Empty(problems);
    }

    void CheckPlaces(RoomConfig room)
    {
        var opened = room.Slots.Select(s => s.Id).Except(room.Slots.SelectMany(s => s.ChildrenSlots)).ToHashSet();
        Check(room.Slots.Exists(s => opened.Contains(s.Id) && !s.IsVip()), $"{room.Id} has no place to begin with");
        // A place opens when all that lead to it are decorated.
        for (int before = -1; before != opened.Count;)
        {
            before = opened.Count;
            foreach (var slot in room.Slots)
                if (room.Slots.Where(s => s.ChildrenSlots.Contains(slot.Id)).All(s => opened.Contains(s.Id))) opened.Add(slot.Id);
        }
        foreach (var slot in room.Slots)
        {
            Check(slot.Id.StartsWith(room.Id + "_"), $"{slot.Id} is no name for a place in {room.Id}");
            Check(opened.Contains(slot.Id), $"{slot.Id} never opens");
            foreach (var child in slot.ChildrenSlots) Check(room.Slots.Exists(s => s.Id == child), $"{slot.Id} leads to {child}, which {room.Id} doesn't have");
        }
    }

    [Fact]
    public void Pictures_of_finished_rooms_show_what_can_be_had_there()
    {
        foreach (var house in BundleResources.LoadAllAssets<HouseConfig>("housesbundle"))
        {
            var shown = BundleResources.LoadAsset<HousePlan>(house.AssetBundle, house.SceneName)!.Rooms.SelectMany(r => r.Places).ToDictionary(p => p.Id, p => p.Choice);
            foreach (var slot in house.GetSlotConfigs())
                Check(shown.Remove(slot.Id, out var choice) && choice is not null && slot.Filter.Accepts(choice), $"{slot.Id} doesn't take what its picture shows: {choice?.Id}");
            foreach (var place in shown.Keys) Check(false, $"{place} is only on the plan");
        }
        Assert.Empty(problems);
    }

    [Fact]
    public void Every_decoration_and_set_has_its_place()
    {
        var rooms = BundleResources.LoadAllAssets<HouseConfig>("housesbundle").SelectMany(h => h.Rooms).ToList();
        var decorations = BundleResources.LoadAllAssets<DecorationConfig>("decorationsbundle").ToDictionary(d => d.Id);
        foreach (var decoration in decorations.Values)
        {
            Check(rooms.Exists(r => r.Slots.Exists(s => s.Filter.Accepts(decoration))), $"no place takes {decoration.Id}");
            Check(decoration.Prefab is not null != decoration.Texture is not null, $"{decoration.Id} is neither furniture nor a pattern");
        }
        foreach (var set in BundleResources.LoadAllAssets<DecorationSetConfig>("decorationsetsbundle"))
        {
            Check(Localisation.Find(set.DisplayNameLocaleKey) is not null, $"{set.Id} has no name");
            foreach (var id in set.DecorationIds)
                Check(decorations.TryGetValue(id, out var d) && rooms.Exists(r => r.RoomType == set.RoomType && r.Slots.Exists(s => s.Filter.Accepts(d))),
                    $"{set.Id} holds {id}, which has no place in such a room");
        }
        Assert.Empty(problems);
    }
}
