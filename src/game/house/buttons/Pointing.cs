namespace Lunvik.House;

/// <summary>Shows a new player where to tap.</summary>
sealed class Pointing : Component
{
    const float High = 26, Seconds = .5f;

    protected override void OnCreated() => Get<Rect>()?.SlideYTo(High, Seconds).Relative().Ease(Ease.InOutQuad).Forever(backAndForth: true).Play();
}
