using System.Numerics;

namespace Engine.Tests.Widgets;

public class LayoutTests
{
    readonly World world = new();
    readonly SceneObject canvas = new SceneObject("Canvas") { new Canvas() }.Live();

    static SceneObject Box(float width, float height, float share = 0) =>
        new("Box") { new Rect { Size = new(width, height), Share = share } };

    /// <summary>Distance from the parent's upper left corner to a child's, and the child's size.</summary>
    static (float, float, float, float) Place(SceneObject child)
    {
        var (own, outer) = (child.Rect, child.Parent!.Rect.Area);
        return (child.LocalPosition.X + own.Area.X - outer.X, outer.Top - child.LocalPosition.Y - own.Area.Top, own.Width, own.Height);
    }

    [Fact]
    public void A_column_of_rows_grows_with_what_they_hold()
    {
        SceneObject small = Box(30, 20), large = Box(50, 40), wide = Box(200, 10);
        var row = new SceneObject("Row") { new Row { Spacing = 5 }, small, large };
        var column = new SceneObject("Column") { new Column { Hugs = true, Spacing = 10, Margins = new(1, 2, 3, 4), Align = Anchor.Left }, row, wide };
        canvas.Add(column);
        Layout.Now();
        Assert.Equal(new(204, 2 + 40 + 10 + 10 + 4), column.Rect.Size);
        Assert.Equal((1, 2, 85, 40), Place(row));
        Assert.Equal((0, 10, 30, 20), Place(small));
        Assert.Equal((1, 52, 200, 10), Place(wide));

        small.Rect.Width = 300;
        large.Active = false;
        world.Frame(.02f);
        Assert.Equal(new(304, 46), column.Rect.Size);
    }

    [Fact]
    public void What_is_left_of_a_row_is_shared_out()
    {
        SceneObject fixedOne = Box(100, 10), one = Box(0, 10, share: 1), three = Box(0, 10, share: 3);
        canvas.Add(new SceneObject("Row") { new Rect { Size = new(520, 60) }, new Row { Spacing = 10, Stretches = true }, one, fixedOne, three });
        Layout.Now();
        Assert.Equal((0, 0, 100, 60), Place(one));
        Assert.Equal((220, 0, 300, 60), Place(three));
    }

    [Fact]
    public void A_grid_takes_as_many_columns_as_fit_and_follows_the_order_of_its_children()
    {
        var grid = new SceneObject("Grid") { new Rect { Size = new(230, 0) }, new Grid { Cell = new(50, 20), Spacing = new(10, 5), Hugs = true, Columns = 0 } };
        for (int i = 0; i < 5; i++) grid.Add(Box(1, 1));
        canvas.Add(grid);
        Layout.Now();
        Assert.Equal((0, 25, 50, 20), Place(grid.Children[4]));
        Assert.Equal(45, grid.Rect.Height);
        var last = grid.Children[4];
        last.ToBack();
        world.Frame(.02f);
        Assert.Equal((0, 0, 50, 20), Place(last));
    }

    sealed class Pile : Layout
    {
        public int Times;
        protected override void Arrange() => Times++;
    }

    [Fact]
    public void A_layout_of_our_own_is_asked_once_for_all_changes_of_a_frame_and_never_without_one()
    {
        var pile = new Pile();
        var o = new SceneObject("Pile") { pile };
        for (int i = 0; i < 300; i++) o.Add(Box(10, 10));
        canvas.Add(o);
        world.Frame(.02f);
        Assert.Equal(1, pile.Times);
        o.LocalPosition += Vector3.UnitX;
        world.Frame(.02f);
        Assert.Equal(1, pile.Times);
        o.Children[7].Rect.Height = 20;
        o.Children[8].Active = false;
        world.Frame(.02f);
        Assert.Equal(2, pile.Times);
    }
}
