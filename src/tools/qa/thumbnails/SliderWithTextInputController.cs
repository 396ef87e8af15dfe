using System.Globalization;

namespace Lunvik.QA;

/// <summary>A number that can be pulled or written: a slider and a field show the same one.</summary>
public sealed class SliderWithTextInputController : Component
{
    bool hasChangedTriggered;

    public required Slider slider { get; init; }
    public required TextField input { get; init; }

    protected override void OnStarted()
    {
        Write(slider.Value);
        slider.Changed += value => Follow(() => Write(value));
        input.Changed += text => Follow(() => Read(text));
    }

    void Write(float value) => input.Value = value.ToString("0.##", CultureInfo.InvariantCulture);

    void Read(string text)
    {
        if (float.TryParse(text, CultureInfo.InvariantCulture, out float value)) slider.Value = value;
    }

    /// <summary>Only one follows the other, or half-written numbers would be written over.</summary>
    void Follow(Action other)
    {
        if (hasChangedTriggered) return;
        hasChangedTriggered = true;
        other();
        hasChangedTriggered = false;
    }
}
