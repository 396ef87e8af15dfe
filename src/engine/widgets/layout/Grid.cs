using System.Numerics;

namespace Engine;

/// <summary>Puts its children into cells of one size, row by row from the upper left.</summary>
public sealed class Grid : Layout, IMeasured
{
    Vector2 cell = new(100), spacing;
    Insets margins;
    int columns;
    bool hugs;

    public Vector2 Cell { get => cell; set { cell = value; Changed(); } }
    public Vector2 Spacing { get => spacing; set { spacing = value; Changed(); } }
    public Insets Margins { get => margins; set { margins = value; Changed(); } }

    /// <summary>So many side by side; 0 for as many as find room.</summary>
    public int Columns { get => columns; set { columns = value; Changed(); } }

    /// <summary>It is as large as its cells need, except where it is held by two anchors.</summary>
    public bool Hugs { get => hugs; set { hugs = value; Changed(); } }

    public Vector2 Measure(float room)
    {
        int count = 0, across = Across(room);
        foreach (var child in Object.Children)
            if (Counts(child)) count++;
        int rows = (count + across - 1) / across;
        var size = new Vector2(Math.Min(count, across), rows) * (cell + spacing) - spacing;
        size = Vector2.Max(size, Vector2.Zero) + new Vector2(margins.Left + margins.Right, margins.Top + margins.Bottom);
        // As many as fit: that depends on its width, which therefore stays.
        return columns > 0 ? size : size with { X = room };
    }

    protected internal override void Arrange()
    {
        var rect = Object.Rect;
        if (hugs && Object.Parent?.Get<Layout>() is null) rect.Hug(Measure(rect.Width));
        int i = 0, across = Across(rect.Width);
        foreach (var child in Object.Children)
        {
            if (!Counts(child)) continue;
            child.Rect.Lay(new Vector2(margins.Left, margins.Top) + new Vector2(i % across, i / across) * (cell + spacing), cell);
            i++;
        }
    }

    int Across(float room) => columns > 0 ? columns : Math.Max(1, (int)((room - margins.Left - margins.Right + spacing.X + .01f) / (cell.X + spacing.X)));

    static bool Counts(SceneObject child) => child.Active && !child.Rect.IsFree;
}
