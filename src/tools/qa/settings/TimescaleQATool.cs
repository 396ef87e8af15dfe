namespace Lunvik.QA;

/// <summary>Lets the game run slower or faster until its scene ends.</summary>
public sealed class TimescaleQATool : Component
{
    public const string CURRENT_VALUE_TEMPLATE = "Timescale: {0:0.0}";

    public required Slider slider { get; init; }
    public required Text currentValueText { get; init; }

    protected override void OnStarted()
    {
        slider.Changed += OnSliderValueChanged;
        Show(slider.Value);
    }

    void OnSliderValueChanged(float value)
    {
        Time.Scale = value;
        Show(value);
    }

    void Show(float value) => currentValueText.Value = string.Format(CURRENT_VALUE_TEMPLATE, value);

    protected override void OnDestroyed() => Time.Scale = 1;

    [Template("QATools/House/Speed")]
    public static SceneObject Build()
    {
        var (slider, value) = (Plain.Slider(0, 10, 1, 480, 72, whole: false), Plain.Words("", 38, weight: Weight.Display, width: 320));
        return QALook.Tool(Kit.Row(24, value, slider), Steps(slider.Get<Slider>()!)).With(_ => new TimescaleQATool { slider = slider.Get<Slider>()!, currentValueText = value.Get<Text>()! });
    }

    /// <summary>The speeds that are wanted most, without aiming.</summary>
    static SceneObject Steps(Slider slider)
    {
        float[] speeds = [0, .1f, .5f, 1, 2, 5, 10];
        return Kit.Row(11, [.. speeds.Select(speed =>
        {
            var key = QALook.Key($"{speed}", 108);
            // After a fast forward the slider may stand there already, and would say nothing.
            key.Get<Button>()!.Clicked += () => Time.Scale = slider.Value = speed;
            return key;
        })]);
    }
}
