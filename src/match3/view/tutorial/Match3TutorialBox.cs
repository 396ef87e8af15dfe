using System.Numerics;

namespace Match3Base;

/// <summary>What Hazel says in a tutorial. It comes from the edge at which there is room.</summary>
public sealed class Match3TutorialBox : Component
{
    const float animationDuration = .32f, Width = 1080, Height = 166, Hidden = 340, Narrower = .94f;

    bool isUpper;
    Vector2 room;

    public required Text tutorialText { get; init; }
    public required SceneObject Upper { get; init; }
    public required SceneObject Lower { get; init; }

    public void SetTutorialText(string text) => tutorialText.Value = text;

    // A popup that it lies in has its new size only after the window.
    protected override void OnLateUpdate()
    {
        if (room != Object.Parent!.Rect.Size) Stay();
    }

    public void Show(bool showUpper)
    {
        isUpper = showUpper;
        Tween.KillOf(Object.Rect);
        float rest = FindPlace();
        Object.Rect.SlideYTo(rest, animationDuration).From(isUpper ? Hidden : -Hidden).Ease(Ease.OutBack).Unscaled().Play();
    }

    void Stay()
    {
        Tween.KillOf(Object.Rect);
        float rest = FindPlace();
        Object.Rect.AnchoredPosition = Object.Rect.AnchoredPosition with { Y = rest };
    }

    /// <summary>Takes its edge and its size, and tells how far from the edge it rests.</summary>
    float FindPlace()
    {
        // Beside the panel her speech has a tip that reaches to her window.
        room = Object.Parent!.Rect.Size;
        bool isBroad = Match3Hud.IsBroad, isUpright = room.X < room.Y, speaks = isUpper && isBroad;
        (Upper.Active, Lower.Active) = (speaks, !speaks);
        // Elsewhere it is as large as what lies at the edges, and keeps clear of that.
        float size = isBroad ? 1 : MathF.Min(room.X, room.Y) / 1080;
        // The arrow to a tool wants room, too.
        float lower = isBroad ? 88 : !isUpright ? 40 : Scenes.Find<Nodding>().Exists() ? 430 : 286;
        float aside = -MathF.Min(isUpper ? 100 : 190, (room.X / size - Width * Narrower) / 2 - 22);
        if (isBroad) Object.Hold(isUpper ? Anchor.UpperLeft : Anchor.LowerLeft, isUpper ? 486 : 436);
        else Object.Hold(isUpper ? Anchor.Top : Anchor.Bottom, aside * size);
        Object.LocalScale = new(isBroad ? 1 : size * Narrower);
        return isUpper ? -(isBroad ? 60 : 240) * size : lower * size;
    }

    public void Hide()
    {
        Enabled = false;
        Tween.KillOf(Object.Rect);
        Object.Rect.SlideYTo(isUpper ? Hidden : -Hidden, animationDuration).Ease(Ease.InQuad).Unscaled().OnComplete(() => Object.Destroy()).Play();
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
