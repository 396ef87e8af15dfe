namespace Lunvik.HUD;

/// <summary>Counts up to a number on the text beside it.</summary>
public sealed class IncrementalNumericText : Component
{
    int currentValue;
    Tween? counting;

    public float duration { get; init; }
    public float delay { get; init; }

    int Shown { set => Get<Text>()!.Value = value.ToString("N0", Localisation.Culture); }

    /// <summary>Changes only the text. Counting still begins at the number it last came to, at first 0.</summary>
    public void SetInitialValue(int value) => Shown = value;

    public Tween SetValue(int targetValue) =>
        counting = Tween.To(() => currentValue, value => Shown = currentValue = value, targetValue, duration, this).Delay(delay).Play();

    protected override void OnDestroyed() => counting?.Kill();
}
