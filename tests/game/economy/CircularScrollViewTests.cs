/*
 * Drives a CircularScrollView of three boxes through simulated frames and checks where they land.
 * Strip builds the scene and runs a first frame, after which Places gives the rounded x positions,
 * with 0 as the middle.
 */
using Lunvik.Shop;

namespace Game.Tests.Economy;

public sealed class CircularScrollViewTests : IDisposable
{
    readonly World world = new();
    readonly SceneObject[] items = [.. Enumerable.Range(0, 3).Select(i => Kit.Box($"item {i}", 100, 100))];

    public void Dispose() => world.Quit();

    CircularScrollView Strip(float width, bool snaps = false)
    {
        var strip = Kit.Box("strip", width, 100, items).With(_ => new CircularScrollView { Spacing = 10, SnapAtCenter = snaps, SnapSpeed = 20, DecelerationRate = 5 });
        new SceneObject("canvas") { new Canvas(), strip }.Live();
        world.Frame(.02f);
        return strip.Get<CircularScrollView>()!;
    }

    int[] Places => [.. items.Select(static i => (int)MathF.Round(i.Rect.AnchoredPosition.X))];

    void Wheel(float clicks) => world.Frame(.02f, [new(InputKind.Wheel, new(Screen.Width / 2, Screen.Height / 2), Amount: clicks)]);

    [Fact]
    public void What_leaves_on_one_side_comes_in_on_the_other()
    {
        var strip = Strip(600);
        Assert.Equal([0, 110, 220], Places);
        // Three boxes of 100 with a spacing of 10 repeat after 330. The wheel shifts them by -50
        // to -50, 60 and 170; the last two then go round by 330 to -270 and -160, which leaves
        // item 0 rightmost.
        Wheel(-20);
        Assert.Equal([-50, -270, -160], Places);
        Assert.Equal([items[1], items[2], items[0]], strip.Object.Children);
    }

    [Fact]
    public void The_wanted_one_comes_to_the_middle_and_is_told_once()
    {
        var strip = Strip(600, snaps: true);
        List<SceneObject> told = [];
        strip.OnSelectionChange += (_, now) => told.Add(now);
        strip.Selected = items[1];
        world.Frame(.02f);
        Assert.Equal(110 - 19.6f, items[1].Rect.AnchoredPosition.X, .01f);
        // The first frame covers 19.6 of the 110 to the middle; these 60 frames, 1.2 seconds,
        // finish the way.
        for (int i = 0; i < 60; i++) world.Frame(.02f);
        Assert.Equal((0, false), (Places[1], strip.IsSelecting));
        Assert.Equal([items[1]], told);
    }
}
