using System.Numerics;

namespace Match3Base;

/// <summary>What Hazel says in a tutorial. It comes from the edge at which there is room.</summary>
public sealed class Match3TutorialBox : Component
{
    const float animationDuration = .32f, Width = 1080, Height = 166, Hidden = 340, Broad = 1.45f;

    public required Text tutorialText { get; init; }
    public required SceneObject Upper { get; init; }
    public required SceneObject Lower { get; init; }

    public void SetTutorialText(string text) => tutorialText.Value = text;

    public void Show(bool showUpper)
    {
        Tween.KillOf(Object.Rect);
        // Beside the panel her speech has a tip that reaches to her window.
        bool isBroad = Screen.Width >= Broad * Screen.Height, speaks = showUpper && isBroad;
        (Upper.Active, Lower.Active) = (speaks, !speaks);
        // Elsewhere it is as large as what lies at the edges, and keeps clear of that.
        var room = Object.Parent!.Rect.Size;
        float size = isBroad ? 1 : MathF.Min(room.X, room.Y) / 1080;
        bool isUpright = room.X < room.Y;
        // The arrow to a tool wants room, too.
        float x = !isBroad ? 0 : showUpper ? 486 : 436, inside = (isBroad ? showUpper ? 60 : 88 : showUpper ? 240 : isUpright ? 256 : 40) * size, side = showUpper ? -1 : 1;
        Object.Hold(isBroad ? showUpper ? Anchor.UpperLeft : Anchor.LowerLeft : showUpper ? Anchor.Top : Anchor.Bottom, x, -side * Hidden);
        Object.LocalScale = new(isBroad ? 1 : size * .94f);
        Object.Rect.SlideYTo(side * inside, animationDuration).Ease(Ease.OutBack).Unscaled().Play();
    }

    public void Hide()
    {
        Tween.KillOf(Object.Rect);
        var rect = Object.Rect;
        rect.SlideYTo(rect.Anchor.Y > .5f ? Hidden : -Hidden, animationDuration).Ease(Ease.InQuad).Unscaled().OnComplete(() => Object.Destroy()).Play();
    }

    [Template("Match3/TutorialBox")]
    static SceneObject Build()
    {
        SceneObject Paper(Vector2 tip) => Kit.Bubble(Width, Height, tip).At(0, 0);
        var (upper, lower) = (Paper(new(-134, 190)), Paper(new(Width / 2, Height / 2)));
        var says = Kit.Sentence("", 54, Width - 80).Sized(Width - 80, Height - 20).Hold(Anchor.Middle);
        return Kit.Box("TutorialBox", Width, Height, upper, lower, says).With(_ => new Match3TutorialBox { tutorialText = says.Get<Text>()!, Upper = upper, Lower = lower });
    }
}
