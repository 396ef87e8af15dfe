using Lunvik.House;
using ZKQuorl;
using ZKQuorl.Services;

namespace Game.Tests.House;

/// <summary>Two rooms beside each other, a wall before each, and a camera that looks down on them.</summary>
public sealed class RoomTests : IDisposable
{
    readonly Player player = new();
    readonly SceneObject eye = new("Camera") { new Camera(), new CameraRayCast(), new PivotCamera() };
    readonly RoomView left, right;

    public RoomTests()
    {
        ZKApp.Audio = new ZKAudio();
        new SceneObject("Pivot") { eye, new PinchGesture(), new CameraInput { Nearest = 3, Pivot = eye } }.Live();
        eye.LocalAngles = new(45, 0, 0);
        (left, right) = (Room("left", -3), Room("right", 3));
        LookAt(-3);
        Frames(1);
        eye.Get<CameraRayCast>()!.Setup();
    }

    public void Dispose() => player.Dispose();

    static RoomView Room(string name, float x)
    {
        var floor = new MeshRenderer();
        var view = new RoomView { FloorRenderer = floor, DefaultFloorTexture = Sprite.At("room/floor-found") };
        var room = new SceneObject(name) { new SceneObject("Floor") { floor }, new BoxCollider { Size = new(4, .1f, 4) }, view };
        (room.Layer, room.LocalPosition) = (name, new(x, 0, 0));
        room.Live();
        return view;
    }

    void LookAt(float x, float z = 0) => eye.Parent!.LocalPosition = new(x, 10, z - 10);

    void Frames(int count, float seconds = .1f)
    {
        for (int i = 0; i < count; i++) player.World.Frame(seconds);
    }

    static string Active => string.Join(' ', RoomSwitcher.Instance.activeLayers.Order());

    [Fact]
    public void The_room_that_is_looked_at_counts_unless_a_place_is_chosen_in_another()
    {
        Assert.Equal("left", Active);
        LookAt(2);
        Frames(1);
        Assert.Equal("right", Active);
        // Between both, over the lawn: the nearer one, and the first of two that are as near.
        LookAt(.5f, 9);
        Frames(1);
        Assert.Equal("right", Active);
        LookAt(0, 9);
        Frames(1);
        Assert.Equal("left", Active);
        right.IsRoomSlotSelected = true;
        LookAt(-3);
        Frames(1);
        Assert.Equal("right", Active);
    }

    [Fact]
    public void A_wall_before_the_room_sinks_until_the_camera_looks_past_it()
    {
        var (shadow, other) = (new CastShadow(), new CastShadow { HorizontalGranularity = 0, VerticalGranularity = 0 });
        WallHider Wall(CastShadow cast, float x, float z)
        {
            var hider = new WallHider { castShadow = cast, amountToHide = .5f };
            var wall = new SceneObject("Wall") { cast, hider, new BoxCollider { Centre = new(0, 1, 0), Size = new(4, 2, .2f) } };
            wall.LocalPosition = new(x, 0, z);
            wall.Live();
            return hider;
        }
        WallHider front = Wall(shadow, -3, -2.2f), back = Wall(other, -3, 2.2f);
        Frames(10);
        Assert.Equal((-1, 0), (front.Object.Position.Y, back.Object.Position.Y));
        Assert.True(shadow.IsInTheWay && !other.IsInTheWay);
        // From its place in the ground it still knows where it stood.
        Frames(10);
        Assert.True(shadow.IsInTheWay);

        front.SetCastShadowActive(false);
        front.ForceWallShow();
        Frames(10);
        Assert.Equal(0, front.Object.Position.Y);
        front.RestoreLastWallState();
        Frames(3);
        // Turned round on its way down, it goes up from where it is.
        float low = front.Object.Position.Y;
        front.ForceWallShow();
        Frames(1, .01f);
        Assert.InRange(low, -.99f, -.01f);
        Assert.InRange(front.Object.Position.Y, low, low / 2);

        front.SetCastShadowActive(true);
        LookAt(3);
        Frames(10);
        Assert.False(shadow.IsInTheWay);
        RoomSwitcher.Instance.activeLayers.Clear();
        Assert.False(shadow.CastAllRays());
    }

    [Fact]
    public void A_locked_room_is_pale_until_its_padlock_is_gone()
    {
        var pale = new SceneObject("Chimney") { new MeshRenderer(), new LockableRoomRenderer() };
        left.Object.Add(pale);
        Frames(1);
        left.InitLockedRoom(Template.At("Rooms/Padlock")!.Copy(left.Object).Get<PadlockController>()!);
        right.InitUnlockedRoom();
        Frames(1);
        Assert.True(left.IsRoomViewLocked && !right.IsRoomViewLocked);
        Assert.Equal((left.FloorRenderer.Tint, Colour.White), (pale.Get<MeshRenderer>()!.Tint, right.FloorRenderer.Tint));
        Assert.NotEqual(Colour.White, left.FloorRenderer.Tint);

        int opened = 0;
        right.UnlockRoom(() => opened++);
        Assert.Equal(1, opened);
        left.UnlockRoom(() => opened++);
        Frames(5);
        Assert.True(left.IsRoomViewLocked);
        Frames(25);
        Assert.Equal((2, false, null), (opened, left.IsRoomViewLocked, left.Object.GetInChildren<PadlockController>()));
        Assert.Equal((Colour.White, Colour.White), (left.FloorRenderer.Tint, pale.Get<MeshRenderer>()!.Tint));
    }

    [Fact]
    public void Floors_come_from_their_decoration_and_go_back_to_what_was_found()
    {
        var floor = Resources.Load<DecorationConfig>("decorationsbundle/FloorMoonBoards")!;
        var shown = new TextureDecorationView(left, floor, null);
        shown.Show();
        shown.AddPreviewFeedback();
        Assert.Equal((floor.Texture, .06f), (left.FloorRenderer.Pattern, left.FloorRenderer.Highlight));
        shown.RemovePreviewFeedback();
        left.Uncover(CategoryType.FloorCategory);
        Assert.Equal((left.DefaultFloorTexture, 0), (left.FloorRenderer.Pattern, left.FloorRenderer.Highlight));

        var fetched = new DecorationConfig { Name = "Fetched", Category = floor.Category, AssetBundle = "decorationsbundle", TextureName = "nowhere" };
        left.Paint(fetched);
        Frames(20);
        Assert.Null(left.FloorRenderer.Pattern);
    }
}
