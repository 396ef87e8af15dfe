namespace Engine;

/// <summary>Shows how far something has come.</summary>
public sealed class ProgressBar : Component
{
    float part;

    public required Rect Bar { get; init; }

    /// <summary>From 0 to 1.</summary>
    public float Part
    {
        get => part;
        set
        {
            part = Math.Clamp(value, 0, 1);
            if (HasObject) Show();
        }
    }

    protected override void OnCreated() => Show();

    // The least that shows is a round dot, and nothing at all is empty.
    void Show()
    {
        var room = Bar.Object.Parent!.Rect;
        Bar.Object.Active = part > 0;
        Bar.AnchorMax = new(MathF.Max(part, MathF.Min(1, room.Height / MathF.Max(room.Width, 1))), 1);
    }
}
