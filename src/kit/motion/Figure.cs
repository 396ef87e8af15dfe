namespace Engine;

/// <summary>Somebody of the cottage: breathes, blinks now and then, and shows by the face how things go.</summary>
public sealed class Figure : Component
{
    const float BreathSeconds = 2.4f, Rise = .008f, BlinkSeconds = .09f;

    public required Rect Body { get; init; }
    public required Image Face { get; init; }

    /// <summary>Closed eyes over the open ones.</summary>
    public required SceneObject Lids { get; init; }

    float phase, untilBlink, hop;
    bool hasClosedEyes;

    public void Show(string face)
    {
        Face.Sprite = Sprite.At("hero/" + face);
        hasClosedEyes = face.Split('-')[^1] is "proud" or "asleep" or "breathless";
    }

    /// <summary>For joy.</summary>
    public void Hop()
    {
        const float High = 8, Seconds = .11f;
        Tween.KillOf(this);
        Sequence.Of(
            Tween.Value(hop, High, Seconds, v => hop = v).Ease(Ease.OutQuad),
            Tween.Value(High, 0, Seconds, v => hop = v).Ease(Ease.InQuad)).For(this).Unscaled().Play();
    }

    protected override void OnCreated()
    {
        Show(Face.Sprite!.Name["hero/".Length..]);
        phase = Random.Looks.Value;
        WaitForBlink();
    }

    void WaitForBlink() => untilBlink = Random.Looks.Range(3f, 5f);

    protected override void OnUpdate()
    {
        double breath = phase + IdleBeat.Now / BreathSeconds;
        Body.AnchoredPosition = new(0, hop + Body.Height * Rise * (float)Math.Sin(breath * Math.Tau));
        untilBlink -= Time.UnscaledDelta;
        Lids.Active = untilBlink < 0 && !hasClosedEyes;
        if (untilBlink < -BlinkSeconds) WaitForBlink();
    }
}
