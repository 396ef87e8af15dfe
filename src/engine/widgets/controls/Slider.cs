namespace Engine;

/// <summary>Chooses a number between two others by pulling a knob.</summary>
public sealed class Slider : Control, IDrag
{
    readonly Watched<float> chosen;
    float min, max = 1;
    bool whole;

    public Slider() => chosen = new(this, 0);

    public float Min { get => min; set { min = value; Value = Value; } }
    public float Max { get => max; set { max = value; Value = Value; } }
    public bool Whole { get => whole; set { whole = value; Value = Value; } }

    public float Value
    {
        get => chosen.Value;
        set
        {
            if (float.IsNaN(value)) return;
            value = Math.Clamp(whole ? MathF.Round(value) : value, min, MathF.Max(min, max));
            if (value == chosen.Value) return;
            Place(value);
            chosen.Set(value);
        }
    }

    public event Action<float>? Changed { add => chosen.Listeners.Add(value); remove => chosen.Listeners.Remove(value); }

    /// <summary>Fills up to the value.</summary>
    public Rect? Bar { get; init; }
    /// <summary>Stands at the value.</summary>
    public Rect? Knob { get; init; }

    protected internal override void OnCreated() => Place(Value);

    void Place(float value)
    {
        float part = max > min ? (value - min) / (max - min) : 0;
        if (Bar is not null) Bar.AnchorMax = Bar.AnchorMax with { X = part };
        if (Knob is null) return;
        Knob.AnchorMin = Knob.AnchorMin with { X = part };
        Knob.AnchorMax = Knob.AnchorMax with { X = part };
    }

    public override void OnPointerDown(Pointer pointer)
    {
        base.OnPointerDown(pointer);
        Follow(pointer);
    }

    public void OnDrag(Pointer pointer) => Follow(pointer);

    void Follow(Pointer pointer)
    {
        if (!pointer.IsMain || !IsUsable) return;
        // The knob moves on the rectangle that holds it.
        var way = (Knob?.Object.Parent ?? Object).Rect;
        var area = way.Area;
        Value = min + (way.ToLocal(pointer.Position).X - area.X) / MathF.Max(area.Width, 1) * (max - min);
    }

    internal override void OnKey(Key key)
    {
        float step = whole ? 1 : (max - min) / 20;
        if (IsUsable && key is Key.Left or Key.Right) Value += key == Key.Left ? -step : step;
    }
}
