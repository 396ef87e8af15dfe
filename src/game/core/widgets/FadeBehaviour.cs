namespace Lunvik.Core;

/// <summary>Colours the screen and clears it again, once. What changes behind it isn't seen changing.</summary>
public sealed class FadeBehaviour : Component
{
    public required Image fadeImage { get; init; }
    public required Colour fadeInColor { get; init; }
    public required Colour fadeOutColor { get; init; }
    public float fadeTime { get; init; } = 1;

    public event Action? OnCompleteFadeIn;

    protected override void OnStarted() => Sequence.Of(fadeImage.ColourTo(fadeInColor, fadeTime))
        .Append(() => OnCompleteFadeIn?.Invoke())
        .Append(fadeImage.ColourTo(fadeOutColor, fadeTime))
        .OnComplete(() => ZKApp.InstanceManager.Destroy(Object)).For(this).Play();
}
