using Lunvik.Catalogue;
using Lunvik.House;

namespace Lunvik.General.Collection;

/// <summary>All sets of the house, a tab for each room.</summary>
public sealed class UICollectionSetCatalog : UITabController<UIDecorationSet>
{
    const float TabsHeight = 450;

    readonly ICollectionCatalogModel model = GameServices.GetService<ICollectionCatalogModel>()!;
    SceneObjectListing<UITabRoom, RoomConfig> TabRoomListing = null!;
    SetListing SetListing = null!;
    RoomConfig? lastRoom;

    public required SceneObject Rooms { get; init; }
    public required ScrollView Sets { get; init; }
    public required LocalisedText Title { get; init; }
    public required Button CloseButton { get; init; }

    public event Action<UIDecorationSet>? OnCatalogSetClick;
    public event Action<UICollectionSetCatalog>? OnCloseButtonClick;

    protected override void OnCreated()
    {
        TabRoomListing = new(Rooms, Template.At("Catalogue/Room")!) { AutoDestroyAllBeforeAdd = false };
        SetListing = new(Sets.Content.Object) { AutoDestroyAllBeforeAdd = false };
        Object.GetInParents<ZKMachinaScreenBase>()!.OnHide += GiveBack;
        CloseButton.Clicked += () => OnCloseButtonClick?.Invoke(this);
    }

    public void Open(IEnumerable<RoomConfig> rooms, Action? onComplete = null)
    {
        Object.Active = true;
        if (TabRoomListing.Listing.Count == 0) Fill(rooms);
        Get<LowerPanel>()!.SlideIn(onComplete);
    }

    void Fill(IEnumerable<RoomConfig> rooms)
    {
        var tabs = TabRoomListing.GenerateList(rooms);
        foreach (var tab in tabs)
        {
            // Many rooms share the panel's height.
            tab.Object.Rect.Height = MathF.Min(UITabRoom.Height, TabsHeight / tabs.Count - UITabRoom.Apart);
            AddTab(tab);
            var sets = SetListing.GenerateList(model.GetSetByRoom(tab.RoomConfig) ?? []);
            AddItemsToTab(tab, sets);
            foreach (var set in sets)
            {
                set.UpdateRewards(tab.RoomConfig);
                set.OnClick += s => OnCatalogSetClick?.Invoke(s);
            }
        }
        // Who comes back from a set finds its room still chosen.
        lastRoom ??= model.GetCurrentHouseRoom();
        SelectTab(tabs.FindIndex(t => t.RoomConfig == lastRoom));
        if (SelectedTab is not null) ShowRoom();
    }

    protected override void UpdateTab()
    {
        base.UpdateTab();
        foreach (var tab in TabRoomListing.Listing) tab.Gifts.Tell(model.CountSetRewards(tab.RoomConfig));
        Title.Term = (SelectedTab as UITabRoom)?.RoomConfig.TitleLocaleKey ?? "";
        Sets.HorizontalPosition = 0;
    }

    protected override void OnTabButtonClick(UITabButton tab)
    {
        base.OnTabButtonClick(tab);
        if (tab is not UITabRoom { RoomConfig: var room }) return;
        lastRoom = room;
        ShowRoom();
    }

    void ShowRoom()
    {
        var room = lastRoom;
        // On the way to one room the camera takes no other, but the player may.
        if (HouseSceneController.GetInstance() is { } hub) hub.GetCurrentHouseController()?.roomControllers.Find(r => r.RoomConfig == room)?.PutOnFocus()?.Completed += () =>
        {
            if (this.Exists() && lastRoom != room) ShowRoom();
        };
        else Log.Error($"[{GetType().FullName}:OnTabButtonClick()] -> HouseSceneController cannot be found !");
    }

    public void Close(Action? onComplete = null) => Get<LowerPanel>()!.SlideOut(() =>
    {
        GiveBack();
        onComplete?.Invoke();
    });

    /// <summary>Tabs and sets are filled anew when the panel opens again.</summary>
    void GiveBack()
    {
        foreach (var tab in TabRoomListing.Listing) RemoveTab(tab);
        SetListing.DestroyAll();
        TabRoomListing.DestroyAll();
    }
}
