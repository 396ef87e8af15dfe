namespace Lunvik.HUD;

/// <summary>A bar that fills at its own speed and tells when it's done.</summary>
public sealed class ProgressBarView : Component
{
    const float Tolerance = 1e-6f;

    public float animationSpeed { get; init; } = 1;
    public Ease easing { get; init; } = Ease.Linear;
    public Image? icon { get; init; }
    public required Slider slider { get; init; }

    public event Action? CompleteBarEvent, StartChangeEvent, FinishUpdatingEvent;

    /// <summary>Makes a bar of the kit follow it.</summary>
    public static ProgressBarView On(SceneObject bar, float speed = 1)
    {
        var slider = new Slider { Interactable = false, Colours = ControlColours.None };
        slider.Changed += value => bar.Get<ProgressBar>()!.Part = value / slider.Max;
        bar.Add(slider);
        return new() { slider = slider, animationSpeed = speed };
    }

    public float CurrentValue() => slider.Value;

    public void SetIcon(Sprite? sprite)
    {
        if (icon is not null) icon.Sprite = sprite;
    }

    public void SetRange(float min, float max)
    {
        slider.Enabled = true;
        (slider.Min, slider.Max) = (min, max);
        slider.Enabled = false;
    }

    public Tween? SetValue(float value, bool animated)
    {
        slider.Enabled = true;
        if (!animated)
        {
            slider.Value = value;
            slider.Enabled = false;
            return null;
        }
        value = MathF.Min(value, slider.Max);
        StartChangeEvent?.Invoke();
        if (MathF.Abs(value - slider.Value) > Tolerance * MathF.Max(MathF.Abs(value), MathF.Abs(slider.Value)))
            return Tween.To(() => slider.Value, v => slider.Value = v, value, 0, this).AtSpeed(animationSpeed * (slider.Max - slider.Min))
                .Ease(easing).OnComplete(() => Finish(value)).Play();
        Finish(value);
        return null;
    }

    void Finish(float value)
    {
        if (value >= slider.Max) CompleteBarEvent?.Invoke();
        FinishUpdatingEvent?.Invoke();
        slider.Enabled = false;
    }
}

/// <summary>Sets the bar on its object.</summary>
public class ProgressBarController : Component
{
    protected ProgressBarView View { get; private set; } = null!;

    protected override void OnCreated() => View = Get<ProgressBarView>()!;

    public void Init(float min, float max, float current)
    {
        ChangeRange(min, max);
        SetValue(current, animated: false);
    }

    public void ChangeRange(float min, float max) => View.SetRange(min, max);
    public void SetValue(float value, bool animated) => View.SetValue(value, animated);
}
