using Lunvik.Core;

namespace Game.Tests.Core;

public sealed class WidgetTests
{
    readonly World world = new();

    // Five cells of half a window's width, the third of them: it stands in the middle when the list is half-way, and at an edge a third before and after.
    [Theory]
    [InlineData(.5f, 1, 1, "enter in")]
    [InlineData(1 / 6f, .7f, .3f, "out")]
    [InlineData(5 / 6f, .7f, .3f, "out")]
    [InlineData(.45f, 1, 1, "enter in")]
    public void A_cell_is_largest_and_brightest_in_the_middle(float at, float scale, float alpha, string told)
    {
        var (content, group) = (Kit.Box("content", 1000, 100).Rect, new CanvasGroup());
        var list = new SceneObject("list") { new Rect { Size = new(400, 100) }, new ScrollView { Content = content, Horizontal = true }, content.Object };
        var cell = Kit.Box("cell", 200, 100, Kit.Box("inner", 200, 100)).Round(500, 50);
        var scroll = new ScrollCell { contentCell = cell.Children[0].Rect, CanvasGroup = group, scalableScroll = true };
        content.Object.Add(cell);
        cell.Add(scroll);
        cell.Add(group);
        list.Live();
        List<string> heard = [];
        scroll.OnCellEnterFlatArea += () => heard.Add("enter");
        scroll.OnCellInFlatArea += () => heard.Add("in");
        scroll.OnCellOutOfFlatArea += () => heard.Add("out");
        scroll.UpdateLayoutValues(list.Get<ScrollView>()!);
        scroll.UpdateCell(at);
        Assert.Equal(scale, scroll.contentCell.Object.LocalScale.X, 3);
        Assert.Equal((alpha, told), (group.Alpha, string.Join(' ', heard)));
        scroll.CellTransformUpdate();
        scroll.SnapPosition(smooth: false, 1);
        world.Frame(.02f);
        Assert.Equal(.5f, list.Get<ScrollView>()!.HorizontalPosition, 3);
    }

    [Theory]
    [InlineData(true, false, false)]
    [InlineData(true, true, true)]
    [InlineData(false, false, true)]
    public void Of_several_buttons_only_the_first_tap_counts(bool enabled, bool unlocks, bool usableLater)
    {
        var buttons = Enumerable.Range(0, 3).Select(_ => Kit.Button("ok")).ToArray();
        var controller = new MutexButtonController { Enabled = enabled, AutoUnlockAfterSeconds = unlocks };
        new SceneObject("row") { controller }.With(buttons).Live();
        foreach (var button in buttons) button.Add(new MutexButton { Controller = controller });
        buttons[1].Get<Button>()!.Click();
        Assert.All(buttons, b => Assert.Equal(!enabled, b.Get<Button>()!.Interactable));
        for (int i = 0; i < 10; i++) world.Frame(.02f);
        Assert.All(buttons, b => Assert.Equal(usableLater, b.Get<Button>()!.Interactable));
        controller.UnlockAll();
        Assert.All(buttons, b => Assert.True(b.Get<Button>()!.Interactable));
    }
}
