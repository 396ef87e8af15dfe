using Lunvik.HUD;

namespace Lunvik.House;

/// <summary>Each arrow turns the house to its side, and comes from there.</summary>
sealed class TurnButtons : Component
{
    const float Shown = HouseButtons.Edge, Hidden = -160, Seconds = .3f;

    public required Button Left { get; init; }
    public required Button Right { get; init; }

    protected override void OnCreated()
    {
        var (camera, element) = (Get<RotateCamera>()!, Get<HUDElement>()!);
        Left.Clicked += () => camera.Rotate(1);
        Right.Clicked += () => camera.Rotate(-1);
        element.OnShowRequest += () => Slide(Shown);
        element.OnHideRequest += () => Slide(Hidden);
        Place(Hidden);
    }

    void Slide(float to)
    {
        Tween.KillOf(this);
        Tween.To(() => Left.Object.Rect.AnchoredPosition.X, Place, to, Seconds, this).Unscaled().Play();
    }

    void Place(float fromEdge)
    {
        Left.Object.Rect.AnchoredPosition = new(fromEdge, 0);
        Right.Object.Rect.AnchoredPosition = new(-fromEdge, 0);
    }
}
