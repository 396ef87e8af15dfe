using Lunvik.General.Collection;
using Lunvik.House;
using ZKQuorl;
using ZKQuorl.Flow;
using static ZKQuorl.Flow.ZKMachinaStates;

namespace Game.Tests.Catalogue;

/// <summary>A set that the player begins and finishes in the first room.</summary>
public sealed class SetsAtHomeTests : IDisposable
{
    readonly AtHome home = new();
    readonly ICollectionCatalogModel model = GameServices.GetService<ICollectionCatalogModel>()!;

    public void Dispose() => home.Dispose();

    [Fact]
    public void A_set_s_things_wear_its_mark_once_it_was_begun_and_its_gift_shows_until_it_was_fetched()
    {
        var room = model.GetAllHouses().Single().Rooms[0];
        var set = model.GetSetByRoom(room)!.Single(static s => s.Id == "SeaShellLivingRoom");
        var things = model.GetPairs(set, room).ToList();
        Assert.Equal(("", false), Look());

        Own(things[0]);
        // Another wallpaper with shells belongs to the set of other rooms.
        Assert.Equal(("WallpaperShellScallops", false), Look());

        things.ForEach(Own);
        Assert.Equal(("WallpaperShellScallops", true), Look());
        model.GiveDecorationSetRewards(set);
        Assert.Equal(("WallpaperShellScallops", false), Look());

        void Own(DecorationSlotPair thing) => model.AddDecorationToInventory(thing.DecorationConfig, thing.SlotConfig);
    }

    /// <summary>The marked ones among the wallpapers, and whether the house shows that a gift waits.</summary>
    (string Marked, bool HasGift) Look()
    {
        var wall = HouseSceneController.GetInstance()!.GetCurrentHouseController()!.roomControllers[0].slotControllers.Find(static s => s.GetConfig().Id.EndsWith("_wallpaper"));
        ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.OpenCollectionCatalog, CollectionCatalogScreenParams.Create(DecorationCatalogScreenEntryPoint.Slot, wall));
        home.Arrive(COLLECTION_CATALOG);
        string marked = string.Join(' ', Scenes.All<UIDecoration>().Where(static d => d.Mark.Enabled).Select(static d => d.Object.Name));
        ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.BackKey);
        home.Arrive(HOUSE);
        return (marked, Scenes.Find<UIOpenCollectionSetCatalog>()!.Gifts.Active);
    }
}
