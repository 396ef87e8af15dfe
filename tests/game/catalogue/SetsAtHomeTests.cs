/*
 * Plays through the set catalogue in a running house and reads what its cards show. Open sends the
 * trigger for one place, waits for the catalogue, notes the cards, lets the caller look and goes
 * back to the house; Look uses it on the wallpapers. Open ends in the state HOUSE, so calls can
 * follow one another. Things get into the inventory through the model directly, without being
 * bought.
 */
using Lunvik.General.Collection;
using Lunvik.House;
using Lunvik.HUD;
using ZKQuorl;
using ZKQuorl.Flow;
using static ZKQuorl.Flow.ZKMachinaStates;

namespace Game.Tests.Catalogue;

/// <summary>A set that the player begins and finishes in the first room.</summary>
public sealed class SetsAtHomeTests : IDisposable
{
    readonly AtHome home = new();
    /// <summary>
    /// Initializers run in the order of declaration, so home is up before its model is asked for.
    /// </summary>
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

        // The gift shows once the set is whole. The first thing, owned already, is simply added
        // again.
        things.ForEach(Own);
        Assert.Equal(("WallpaperShellScallops", true), Look());
        // Fetching the gift takes away its sign but not the mark on the card.
        model.GiveDecorationSetRewards(set);
        Assert.Equal(("WallpaperShellScallops", false), Look());

        void Own(DecorationSlotPair thing) => model.AddDecorationToInventory(thing.DecorationConfig, thing.SlotConfig);
    }

    [Fact]
    public void Cards_that_are_used_again_keep_nothing_of_what_they_showed()
    {
        // Both lists are filled inside look, while the catalogue is open, because Open returns
        // only after it was left.
        List<UIDecoration> before = [], after = [];
        string[] first = Open("_sofa", () => before = Cards);
        Open("_wallpaper", static () => { });
        Assert.Equal(first, Open("_sofa", () => after = Cards));
        // Equal texts prove the content, this proves the reuse: each card object of the first
        // visit serves again in the third.
        Assert.Equal(before.Count, after.Intersect(before).Count());
    }

    [Fact]
    public void A_note_in_between_hides_no_counter_and_the_set_chosen_before_it_opens_after_it()
    {
        ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.OpenCollectionCatalog, CollectionCatalogScreenParams.Create(DecorationCatalogScreenEntryPoint.Set, null));
        home.Arrive(COLLECTION_CATALOG);
        home.Wait(.5f);
        var ideas = HUDController.Instance.GetHUDElementById("Ideas")!.Object;
        Scenes.All<UIDecorationSet>()[0].Button.Click();
        // The counter's button leads to the note, and while that is open no card may be found.
        ideas.Get<Button>()!.Click();
        home.Arrive(NOT_ENOUGH_CURRENCY);
        Assert.Empty(Cards);
        ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.BackKey);
        // Looked at after each of 30 short steps, since a counter that vanishes and comes back
        // would pass a single check at the end.
        for (int frame = 0; frame < 30; frame++)
        {
            home.Wait(.01f);
            Assert.True(ideas.ActiveInTree, $"gone in frame {frame}");
        }
        Assert.Equal(COLLECTION_CATALOG, ZKMachina.Instance.GetCurrentState());
        // No set was clicked again, so the cards are here because the earlier choice was kept.
        Assert.NotEmpty(Cards);
    }

    static List<UIDecoration> Cards => Scenes.All<UIDecoration>();

    /// <summary>The marked ones among the wallpapers, and whether the house shows that a gift waits.</summary>
    (string Marked, bool HasGift) Look()
    {
        // The names are joined, so a single expected name also proves that no other card is
        // marked.
        string marked = "";
        Open("_wallpaper", () => marked = string.Join(' ', Cards.Where(static d => d.Mark.Enabled).Select(static d => d.Object.Name)));
        return (marked, Scenes.Find<UIOpenCollectionSetCatalog>()!.Gifts.Active);
    }

    /// <summary>What lies on the cards for that place.</summary>
    string[] Open(string place, Action look)
    {
        var slot = HouseSceneController.GetInstance()!.GetCurrentHouseController()!.roomControllers[0].slotControllers.Find(s => s.GetConfig().Id.EndsWith(place));
        ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.OpenCollectionCatalog, CollectionCatalogScreenParams.Create(DecorationCatalogScreenEntryPoint.Slot, slot));
        home.Arrive(COLLECTION_CATALOG);
        // Name, texts and number of meshes for each card, sorted so that the order of the cards
        // doesn't count. Read before the back key closes the catalogue.
        string[] shown = [.. Cards.Select(static c => $"{c.Object.Name} {string.Join(' ', c.Object.AllInChildren<Text>().Select(static t => t.Value))} {c.Object.AllInChildren<MeshRenderer>().Count}").Order()];
        look();
        ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.BackKey);
        home.Arrive(HOUSE);
        return shown;
    }
}
