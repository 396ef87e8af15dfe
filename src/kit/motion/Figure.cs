namespace Engine;

/// <summary>Somebody of the cottage: breathes, blinks now and then, and shows by the face how things go.</summary>
public sealed class Figure : Component
{
    const float BreathSeconds = 2.4f, Rise = .008f, BlinkSeconds = .09f;

    public required Rect Body { get; init; }
    public required Image Face { get; init; }

    /// <summary>Closed eyes over the open ones.</summary>
    public required SceneObject Lids { get; init; }

    float begun, untilBlink;

    public void Show(string face) => Face.Sprite = Sprite.At("hero/" + face);

    protected override void OnCreated()
    {
        begun = Random.Looks.Range(0f, BreathSeconds);
        WaitForBlink();
    }

    void WaitForBlink() => untilBlink = Random.Looks.Range(3f, 5f);

    protected override void OnUpdate()
    {
        begun += Time.UnscaledDelta;
        Body.AnchoredPosition = new(0, Body.Height * Rise * MathF.Sin(begun / BreathSeconds * MathF.Tau));
        untilBlink -= Time.UnscaledDelta;
        // Some faces have their eyes closed anyway.
        Lids.Active = untilBlink < 0 && Face.Sprite?.Name != "hero/proud";
        if (untilBlink < -BlinkSeconds) WaitForBlink();
    }
}
