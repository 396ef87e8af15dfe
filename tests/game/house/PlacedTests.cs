using System.Numerics;
using Lunvik.House;
using Lunvik.House.Plans;
using ZKQuorl;
using ZKQuorl.Services;

namespace Game.Tests.House;

/// <summary>Decorations as they stand in their places.</summary>
public sealed class PlacedTests : IDisposable
{
    readonly Player player = new();
    readonly SceneObject slot = new SceneObject("Slot").Live();

    public PlacedTests() => ZKApp.Audio = new ZKAudio();
    public void Dispose() => player.Dispose();

    void Frames(int count, float seconds = .1f)
    {
        for (int i = 0; i < count; i++) player.World.Frame(seconds);
    }

    static DecorationConfig Chair(Template? prefab) => new() { Name = "Chair", Category = new(), Prefab = prefab };
    static readonly Template stool = new("Stool", static () => new("Stool") { new MeshRenderer { Model = Model.Of(static s => s.Box(0, .5f, 0, 1, 1, 1, .1f, 0xFFFFFF)) } });

    [Fact]
    public void Three_chairs_come_as_one_bounce_and_raise_dust_only_when_they_stay()
    {
        List<PrefabDecorationView> ready = [];
        var chairs = new PrefabDecorationView(Chair(stool), slot, [new(Vector3.UnitX, new(0, 90, 0)), default, new(-Vector3.UnitX, default)], null, ready.Add);
        Frames(50);
        Assert.Same(chairs, Assert.Single(ready));
        Assert.Equal(3, slot.Children.Count);
        Assert.Equal((Vector3.UnitX, 90), (slot.Children[0].LocalPosition, slot.Children[0].LocalAngles.Y));
        Assert.All(chairs.GetRenderersBounds(), static b => Assert.Equal(1, b.Size.Y, .01f));

        chairs.AddPreviewFeedback();
        chairs.PlayPreviewAnimation();
        Frames(3);
        Assert.All(slot.Children, static c => Assert.True(c.LocalScale.Y < 1 && c.Get<MeshRenderer>()!.Highlight == .06f));
        Assert.Null(Scenes.Find<Particles>());
        chairs.RemovePreviewFeedback();
        chairs.PlayPlaceAnimation();
        Frames(1);
        Assert.Equal(3, Scenes.All<Particles>().Count);
        Frames(20);
        Assert.Null(Scenes.Find<Particles>());
        Assert.All(slot.Children, static c => Assert.Equal((Vector3.One, 0, 0), (c.LocalScale, c.LocalPosition.Y, c.Get<MeshRenderer>()!.Highlight)));
        chairs.Dispose();
        Frames(1);
        Assert.Empty(slot.Children);
    }

    [Fact]
    public void What_never_comes_or_comes_too_late_leaves_nothing_behind()
    {
        List<PrefabDecorationView> ready = [];
        _ = new PrefabDecorationView(Chair(null), slot, [], null, ready.Add);
        new PrefabDecorationView(Chair(new("Other stool", static () => new("Stool") { new MeshRenderer { Model = Model.Of(static s => s.Ball(0, 1, 0, 1, 1, 1, 0)) } })), slot, [], null, ready.Add).Dispose();
        Frames(50);
        Assert.Empty(ready);
        Assert.Empty(slot.Children);
    }

    [Fact]
    public void A_thing_with_three_states_builds_each_of_them_once()
    {
        var swapper = slot.Add(new PrefabSwapper { PrefabStateList = [stool, stool, stool] });
        for (int i = 0; i < 4; i++) swapper.SwitchState();
        swapper.GoToState(0);
        Assert.Equal([true, false, false], slot.Children.Select(static c => c.Active));
    }

    [Fact]
    public void Nothing_of_a_house_stays_when_the_player_leaves()
    {
        var house = HouseScene.Build("1").Live();
        Frames(2);
        var mess = house.GetInChildren<RoomView>()!.FloorReformProps!;
        var things = mess.Parent!.Find("Things")!;
        var shown = things.Add(new Shown());
        Assert.False(things.Active);
        mess.Active = false;
        Assert.True(things.Active);
        mess.Active = true;
        house.Destroy();
        Frames(1);
        Assert.Equal(0, shown.Count);
    }

    sealed class Shown : Component
    {
        public int Count { get; private set; }
        protected override void OnEnabled() => Count++;
        protected override void OnDisabled() => Count--;
    }

    [Fact]
    public void What_is_new_on_a_wall_that_has_gone_down_is_told_by_the_arrows()
    {
        var tracker = new SlotTracker();
        new SceneObject("Turning") { tracker }.Live();
        int hidden = 0;
        tracker.UpdateHiddenSlots += count => hidden = count;
        var place = HouseScene.Build("1").Live().AllInChildren<SlotView>().Find(static s => s.Object.Name == "wallpaper")!;
        Frames(2);
        tracker.Reset();
        place.ShowNewTag();
        place.ShowSlotIcon(haveNewDecoration: true);
        var wall = Scenes.All<WallHider>().Single(w => w.slotsInWall.Contains(place.Object.Get<SlotHider>()!));
        wall.HandleOnWallChangeStage(shouldHide: true);
        Frames(2);
        Assert.Equal((1, false), (hidden, place.IsVisible));
        wall.HandleOnWallChangeStage(shouldHide: false);
        Frames(10);
        Assert.Equal((0, true), (hidden, place.IsVisible));
    }

    [Fact]
    public void Every_room_and_place_of_the_content_stands_in_its_house()
    {
        foreach (var house in BundleResources.LoadAllAssets<HouseConfig>("housesbundle"))
        {
            var built = HouseScene.Build(house.Id);
            var rooms = built.AllInChildren<RoomView>();
            Assert.Equal(house.Rooms.Select(static r => r.PrefabName), rooms.Select(static r => r.Object.Name));
            foreach (var (config, view) in house.Rooms.Zip(rooms))
                Assert.Equal(config.Slots.Select(static s => s.PrefabName), view.Object.AllInChildren<SlotView>().Select(static s => s.Object.Name));
            Assert.Equal(rooms.Count, rooms.Select(static r => r.Object.Layer).Distinct().Count());
        }
    }
}
