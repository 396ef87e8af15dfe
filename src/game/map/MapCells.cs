using Lunvik.House.Outdoors;

namespace Lunvik.Map;

/// <summary>The pieces of the valley, side by side. On each stands a house or the banner of a season.</summary>
static class MapCells
{
    public static SceneObject Cell(string name, SceneObject land, params ReadOnlySpan<SceneObject> content)
    {
        var inner = new SceneObject("Content") { Rect.Filling(), land }.With(content);
        return Kit.Box(name, Valley.Width, Valley.Height, inner)
            .With(_ => new TouchArea())
            .With(_ => new Button { Colours = ControlColours.None })
            .With(_ => new ScrollCell { contentCell = inner.Rect });
    }

    /// <summary>The ground of a cell: a little wider than its place, and soft at the seam.</summary>
    /// <param name="land">None where the house brings its own.</param>
    public static SceneObject Land(Template? land = null)
    {
        const float Seam = 24;
        return new("Land")
        {
            Rect.Filling(-Seam, 0, -Seam, 0),
            new Portrait { UnitsInMetre = Valley.UnitsInMetre, ComesSoftly = false, SoftEdge = 2 * Seam / (Valley.Width + 2 * Seam), Of = land },
        };
    }

    /// <summary>Trees continue the valley before the first cell and behind the last.</summary>
    public static SceneObject Orchard(float x) =>
        Kit.Box("Orchard", Valley.Width, Valley.Height, Land(Template.At("Landscapes/Valley/Orchard"))).At(x, 0);
}
