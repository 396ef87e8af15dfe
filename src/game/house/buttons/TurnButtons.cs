using Lunvik.HUD;

namespace Lunvik.House;

/// <summary>Each arrow turns the house to its side, and comes from there.</summary>
sealed class TurnButtons : Component
{
    const float Shown = 32, Hidden = -160, Seconds = .3f;

    public required Button Left { get; init; }
    public required Button Right { get; init; }

    protected override void OnCreated()
    {
        var (camera, element) = (Get<RotateCamera>()!, Get<HUDElement>()!);
        Left.Clicked += () => camera.Rotate(1);
        Right.Clicked += () => camera.Rotate(-1);
        element.OnShowRequest += () => Slide(Shown);
        element.OnHideRequest += () => Slide(Hidden);
        (Left.Object.Rect.AnchoredPosition, Right.Object.Rect.AnchoredPosition) = (new(Hidden, 0), new(-Hidden, 0));
    }

    void Slide(float to)
    {
        Tween.KillOf(this);
        Tween.To(() => Left.Object.Rect.AnchoredPosition.X, Place, to, Seconds, this).Unscaled().Play();
    }

    void Place(float x) => (Left.Object.Rect.AnchoredPosition, Right.Object.Rect.AnchoredPosition) = (new(x, 0), new(-x, 0));
}

/// <summary>Shows a new player where to tap.</summary>
sealed class Pointing : Component
{
    const float High = 26, Seconds = .5f;

    protected override void OnEnabled() => Get<Rect>()?.SlideYTo(High, Seconds).Relative().Ease(Ease.InOutQuad).Forever(backAndForth: true).Play();
}
