namespace Lunvik.Map;

/// <summary>Says which season the player looks at, as soon as its banner has passed.</summary>
public sealed class SeasonHeaderView : Component
{
    int shown;

    public required LocalisedText seasonTitle { get; init; }
    public required CanvasGroup group { get; init; }

    public float Width => Object.Rect.Width;
    // A header that is nearly clear would look like dirt on the sky.
    public float Alpha { set => group.Alpha = value < .1f ? 0 : value; }

    public System.Numerics.Vector3 GetCenterPosition() => Object.Position;

    public void ShowSeason(int number)
    {
        if (number == shown) return;
        seasonTitle["0"] = shown = number;
    }

    public static SceneObject Build()
    {
        var ribbon = Kit.Ribbon("map_season", 420, 108, 54).Hold(Anchor.Top, 0, -16);
        var group = new CanvasGroup { BlocksTouches = false };
        // The box is so wide that the header stays away until the banner with the same words has left the window.
        return Kit.Box("Season", 960, 130, ribbon).Hold(Anchor.Top).With(_ => group)
            .With(_ => new SeasonHeaderView { seasonTitle = ribbon.LocalisedText("Title"), group = group });
    }
}
