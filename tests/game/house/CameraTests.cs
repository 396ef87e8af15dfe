using System.Numerics;
using Lunvik.House;
using Lunvik.House.Plans;

namespace Game.Tests.House;

/// <summary>How the house's camera answers fingers, and where it goes when it's sent.</summary>
public sealed class CameraTests : IDisposable
{
    readonly Player player = new();
    readonly SceneObject eye = new("Camera") { new Camera { HalfHeight = 5 }, new PivotCamera() };
    readonly SceneObject pivot;
    readonly CameraInput input;

    public CameraTests()
    {
        (eye.LocalPosition, eye.LocalAngles) = (new(0, 10, -10), new(45, 0, 0));
        pivot = new("Pivot") { eye };
        input = new() { Nearest = 3, Pivot = pivot, isDebugMode = true };
        new SceneObject("Eye") { new PinchGesture(), input, pivot }.Live();
        Frames(1, 0);
        input.Init(new() { Corners = [new(8, Framing.AboveFloor, 0), new(-8, Framing.AboveFloor, 0), new(0, Framing.AboveFloor, 8), new(0, Framing.AboveFloor, -8)] });
    }

    public void Dispose() => player.Dispose();

    void Frames(int count, float seconds = .1f)
    {
        for (int i = 0; i < count; i++) player.World.Frame(seconds);
    }

    static float Yaw => PivotCamera.GetCameraCurrentRotation();
    float Size => eye.Get<Camera>()!.HalfHeight;

    void Turn(params float[] degrees)
    {
        foreach (float by in degrees) input.ManipulationTransformedHandler(new(default, by, 1, 2, PinchState.Changed));
    }

    [Theory]
    [InlineData(0, 0, -.707f), InlineData(540, 180, .707f), InlineData(200, -160, .664f), InlineData(-200, -200, .664f)]
    public void It_stands_behind_the_place_that_it_goes_to(float wanted, float yaw, float z)
    {
        PivotCamera.SnapToPositionAndRotation(new(1, 0, 2), wanted);
        Frames(12);
        Assert.Equal((yaw, 3), (Yaw, Size));
        Assert.Equal(2 + z, pivot.Position.Z, .01f);
        // In the catalogue it turns round the place, as far from it as it was.
        PivotCamera.Rotate(90, 0, forceCatalogOffset: true);
        Assert.Equal(.707f, Vector3.Distance(new(1, 0, 2), pivot.Position), .01f);
    }

    [Fact]
    public void Two_fingers_turn_the_house_only_when_they_mean_it()
    {
        Turn(6, 6);
        Assert.Equal(0, Yaw);
        Turn(6, 1);
        Assert.Equal(7, Yaw, .001f);
        // A jump is a finger that was mistaken for another; who hardly moves has stopped.
        Turn(100.5f, 1, .4f, 14);
        Assert.Equal(8, Yaw, .001f);
        PivotCamera.Rotate(90, 1);
        PivotCamera.Rotate(45, 0);
        Assert.True(PivotCamera.IsRotating());
        Frames(12);
        Assert.Equal(98, Yaw, .001f);
    }

    [Fact]
    public void One_finger_pulls_the_house_along_but_not_away()
    {
        float unit = Screen.Height / (2 * Size);
        Pull(-unit * 3);
        Assert.Equal(3, pivot.LocalPosition.X, .001f);
        Pull(-unit * 6);
        Assert.Equal(3, pivot.LocalPosition.X, .001f);
        // A place at the edge may lead it outside: it finds back.
        pivot.LocalPosition = new(9, 0, 0);
        Pull(unit);
        Assert.Equal(8, pivot.LocalPosition.X, .001f);
    }

    void Pull(float x) => input.ManipulationTransformedHandler(new(new(x, 0), 0, 1, 1, PinchState.Changed));

    [Fact]
    public void Pulled_aside_near_by_the_house_is_in_the_middle_again_when_all_of_it_is_seen()
    {
        void Spread(float scale) => input.ManipulationTransformedHandler(new(default, 0, scale, 2, PinchState.Changed));
        float all = Size;
        Spread(1.8f);
        Frames(10);
        Pull(-Screen.Height / 3f);
        Frames(20);
        float aside = pivot.LocalPosition.X;
        Assert.InRange(aside, 1, 8);
        Spread(.2f);
        Frames(20);
        Assert.Equal((all, 0), (Size, MathF.Round(pivot.LocalPosition.Length(), 2)));
    }

    [Theory]
    [InlineData("1"), InlineData("2"), InlineData("3")]
    public void From_every_side_and_in_every_window_all_of_a_house_lies_between_the_buttons(string id)
    {
        var house = HouseScene.Build(id).Get<HouseView>()!;
        foreach (float aspect in (float[])[16 / 9f, 4 / 3f, 9 / 16f])
            for (int yaw = -45; yaw < 315; yaw += 90)
            {
                var (place, halfHeight) = house.Seen(yaw, aspect);
                (pivot.LocalPosition, pivot.LocalAngles) = (place, new(0, yaw, 0));
                (eye.LocalPosition, eye.LocalAngles) = (new(0, Framing.AboveFloor, 0), new(Framing.Tilt, 0, 0));
                var window = new Vector2(aspect, 1) * Upright.UnitsHigh(aspect) / 2;
                foreach (var corner in house.Corners)
                {
                    var seen = Vector3.Transform(corner, eye.Get<Camera>()!.Look) * (window.Y / halfHeight);
                    Assert.InRange(MathF.Abs(seen.X), 0, window.X - 142);
                    Assert.InRange(MathF.Abs(seen.Y), 0, window.Y);
                    Assert.False(seen.X > window.X - 392 && seen.Y < 202 - window.Y, "it lies behind Play");
                    Assert.False(seen.X < 480 - window.X && seen.Y < 200 - window.Y, "it lies behind the buttons");
                }
            }
    }

    [Fact]
    public void A_sign_over_a_place_has_its_size_before_the_first_picture()
    {
        var sign = new SceneObject("Sign") { new Upright() }.Live();
        float first = sign.LocalScale.X;
        Frames(1);
        Assert.Equal(sign.LocalScale.X, first);
    }

    [Fact]
    public void A_window_that_gets_narrower_on_the_way_shows_as_much_of_the_house()
    {
        PivotCamera.DefaultZoomOut();
        Frames(3);
        ((NoPlatform)player.World.Platform).Width = Screen.Height / 2;
        Frames(12);
        Assert.Equal(input.ZoomLimits.Y, Size, .001f);
    }

    [Fact]
    public void Pulled_on_its_way_back_from_a_place_the_house_still_gets_straight_and_an_arrow_turns_it_from_there()
    {
        PivotCamera.SetDefaultZoom();
        PivotCamera.SnapToPositionAndRotation(new(1, 0, 2), 45);
        Frames(12);
        PivotCamera.RestoreZoom();
        Frames(3);
        input.ManipulationTransformedHandler(new(default, 0, 1, 1, PinchState.Began));
        Frames(3);
        PivotCamera.Rotate(90, .5f);
        Frames(12);
        Assert.Equal(90, Yaw, .001f);
    }

    [Fact]
    public void The_next_visit_begins_with_the_view_that_was_on_its_way_back_also_in_another_window()
    {
        PivotCamera.SetDefaultZoom();
        PivotCamera.SnapToPositionAndRotation(new(1, 0, 2), 45);
        Frames(12);
        PivotCamera.RestoreZoom();
        Frames(3);
        PivotCamera.SavePivotCameraState();
        (pivot.LocalPosition, pivot.LocalAngles) = (new(3, 0, 3), default);
        Frames(12);
        ((NoPlatform)player.World.Platform).Width = Screen.Height / 2;
        Frames(1);
        PivotCamera.LoadPivotCameraState();
        Assert.Equal((input.ZoomLimits.Y, 0, Vector3.Zero), (Size, Yaw, pivot.Position));
    }

    [Fact]
    public void After_a_visit_to_a_place_all_is_seen_as_before()
    {
        PivotCamera.InitPivotCamera(45);
        // The place came into view, and was tapped before the house stood still.
        PivotCamera.Rotate(-90, .5f);
        Frames(2);
        PivotCamera.SetDefaultZoom();
        PivotCamera.SnapToPositionAndRotation(new(1, 0, 2), 45);
        Frames(3);
        // Tapped again on the way: that isn't the view to come back to.
        PivotCamera.SetDefaultZoom();
        PivotCamera.RestoreZoom();
        Frames(12);
        Assert.Equal((input.ZoomLimits.Y, -45, Vector3.Zero), (Size, MathF.Round(Yaw), pivot.Position));
    }
}
