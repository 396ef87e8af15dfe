/*
 * Groups the furniture templates by the folder after "Furniture/" and lays one portrait per style
 * and kind into a grid on a panel.
 */
namespace Lunvik.Gallery;

/// <summary>All furniture: a column for each kind, a row for each style.</summary>
static class FurniturePage
{
    public static SceneObject Build()
    {
        var pieces = Template.Below("Furniture/").OrderBy(static t => t.Path).ToLookup(static t => t.Path.Split('/')[1]);
        // A kind without the style still gets a cell, with null for its portrait; otherwise the
        // cells after it would slide out of their columns.
        var cells = from style in pieces.SelectMany(static k => k).Select(static t => t.Name).Distinct()
                    from kind in pieces
                    select new SceneObject(kind.Key) { new Rect(), new Portrait { Of = kind.FirstOrDefault(t => t.Name == style) } };
        var grid = Kit.Grid(pieces.Count, new(106, 146), 4, [.. cells]);
        grid.Get<Grid>()!.Margins = new(30, 30, 30, 40);
        grid.Add(new Image("ui/panel") { Edges = .6f });
        return grid.Hold(Anchor.Middle, 0, 20);
    }
}
