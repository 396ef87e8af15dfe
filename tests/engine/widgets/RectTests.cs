using System.Numerics;

namespace Engine.Tests.Widgets;

public class RectTests
{
    readonly NoPlatform window = new() { Width = 1920, Height = 1080 };
    readonly World world;
    readonly SceneObject canvas = new("Canvas") { new Canvas() };

    public RectTests()
    {
        world = new(window);
        canvas.Live();
    }

    [Fact]
    public void A_rectangle_follows_its_anchors_in_a_tree_that_is_still_being_built()
    {
        var label = new SceneObject("Label") { Rect.At(Anchor.UpperRight, -10, -20, 100, 50) };
        var panel = new SceneObject("Panel") { Rect.Filling(100, 40, 300, 0), label };
        Assert.Equal(new(100, 50), label.Rect.Size);

        canvas.Add(panel);
        Assert.Equal(new(1520, 1040), panel.Rect.Size);
        Assert.Equal(new(660 - 10, 500 - 20, 0), label.Position);

        window.Width = 2160;
        world.Frame(.02f);
        Assert.Equal(new(1760, 1040), panel.Rect.Size);
        Assert.Equal(new(780 - 10, 500 - 20, 0), label.Position);
    }

    [Fact]
    public void Who_moves_the_object_moves_the_rectangle()
    {
        var thing = new SceneObject("Thing") { Rect.At(Anchor.LowerLeft, 10, 10, 20, 20) };
        canvas.Add(thing);
        thing.Position += new Vector3(5, 0, 0);
        Assert.Equal(new(15, 10), thing.Rect.AnchoredPosition);

        var frame = new SceneObject("Frame") { Rect.At(Anchor.Middle, 0, 0, 200, 200) };
        canvas.Add(frame);
        var before = thing.Position;
        thing.SetParent(frame, keepWorldPose: true);
        Assert.Equal(before, thing.Position);
        Assert.Equal(new Vector2(-960 + 15 + 100, -540 + 10 + 100), thing.Rect.AnchoredPosition);

        thing.SetParent(canvas);
        Assert.Equal(new(-845 - 960, -430 - 540, 0), thing.Position);
    }

    [Fact]
    public void Offsets_corners_and_points_agree_with_a_turned_and_scaled_parent()
    {
        var outer = new SceneObject("Outer") { Rect.At(Anchor.Middle, 100, 0, 400, 200) };
        outer.LocalAngles = new(0, 0, 90);
        outer.LocalScale = new(.5f);
        var inner = new SceneObject("Inner") { Rect.Filling(20, 10, 0, 0) };
        outer.Add(inner);
        canvas.Add(outer);

        Span<Vector3> corners = stackalloc Vector3[4];
        inner.Rect.Corners(corners);
        Near(new(150, -90), corners[0]);
        Near(new(55, 100), corners[2]);

        var pixel = inner.Rect.Canvas!.ToScreen(corners[0]);
        Near(inner.Rect.Area.X, inner.Rect.Area.Y, inner.Rect.ToLocal(pixel));
    }

    [Fact]
    public void The_safe_area_keeps_clear_of_a_notch_in_the_frame_in_which_it_appears()
    {
        var safe = new SceneObject("Safe") { new SafeArea() };
        canvas.Add(safe);
        Assert.Equal(new(1920, 1080), safe.Rect.Size);
        window.SafeInsets = new(80, 0, 20, 30);
        world.Frame(.02f);
        Assert.Equal(new(80, 30), safe.Rect.OffsetMin);
        Assert.Equal(new(1820, 1050), safe.Rect.Size);
    }

    static void Near(Vector2 expected, Vector3 actual) => Near(expected.X, expected.Y, new(actual.X, actual.Y));
    static void Near(float x, float y, Vector2 actual) =>
        Assert.True(Vector2.Distance(new(x, y), actual) < .01f, $"{x}, {y} expected, {actual} found");
}
