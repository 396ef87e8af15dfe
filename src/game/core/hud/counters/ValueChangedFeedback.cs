namespace Lunvik.HUD;

/// <summary>Tells for a moment by how much a balance has dropped.</summary>
public sealed class ValueChangedFeedback : Component
{
    readonly IEventManager eventManager = GameServices.GetService<IEventManager>()!;

    public required string CreditType { get; init; }
    public required Text feedbackObjectValue { get; init; }
    public required HUDCurrencyFeedback feedbackObject { get; init; }

    public void DisplayFeedback(int value)
    {
        // Out of sight it would wait, and come with another purchase.
        if (!Object.ActiveInTree) return;
        eventManager.AddEventListener<HUDValueChangedFeedbackFinished>(OnFinished);
        feedbackObject.Object.Active = true;
        feedbackObjectValue.Value = value.ToString("N0", Localisation.Culture);
    }

    void OnFinished(HUDValueChangedFeedbackFinished? finished)
    {
        if (finished?.Id == CreditType) Stop();
    }

    protected override void OnDisabled() => Stop();

    void Stop()
    {
        eventManager.RemoveEventListener<HUDValueChangedFeedbackFinished>(OnFinished);
        feedbackObject.Object.Active = false;
    }
}

/// <summary>The number that drops out of a counter and fades.</summary>
public sealed class HUDCurrencyFeedback : Component
{
    const float Drop = 34, InSeconds = .24f, StaySeconds = .7f, OutSeconds = .25f;

    Sequence? falling;

    public required string CreditType { get; init; }

    protected override void OnEnabled()
    {
        var (rect, text) = (Object.Rect, Get<Text>()!);
        float rest = rect.AnchoredPosition.Y;
        text.Colour = text.Colour.WithAlpha(1);
        falling = Sequence.Of(rect.SlideYTo(rest, InSeconds).From(rest + Drop).Ease(Ease.OutBack))
            .Insert(InSeconds + StaySeconds, text.FadeTo(0, OutSeconds))
            .Append(OnFeedbackFinished).For(Object).Unscaled().Play();
    }

    // It stands where it belongs when it comes the next time.
    protected override void OnDisabled() => falling?.Kill(complete: true);

    public void OnFeedbackFinished() =>
        GameServices.GetService<IEventManager>()!.DispatchEvent(new HUDValueChangedFeedbackFinished { Id = CreditType });
}
