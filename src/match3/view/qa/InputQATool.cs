using System.Globalization;

namespace Match3Base.QA;

/// <summary>Lets a tester change while playing how pieces follow the finger.</summary>
public sealed class InputQATool : Component
{
    public required TextField MovementThresholdText { get; init; }
    public required TextField DeadZoneText { get; init; }
    public required TextField FollowRatioText { get; init; }
    public required Toggle FollowFingerToggle { get; init; }
    public required Toggle SwapOnReleaseToggle { get; init; }
    public required Toggle SwapOnThresholdToggle { get; init; }

    protected override void OnStarted()
    {
        foreach (var field in new[] { MovementThresholdText, DeadZoneText, FollowRatioText }) field.Changed += ReceiveInputField;
        foreach (var toggle in new[] { FollowFingerToggle, SwapOnReleaseToggle, SwapOnThresholdToggle }) toggle.Changed += OnToggle;
    }

    public void ReceiveInputField(string changedValue) => SendChangedInputEvent();
    public void OnToggle(bool selected) => SendChangedInputEvent();

    /// <summary>Half a number isn't sent: the tester is still writing.</summary>
    public void SendChangedInputEvent()
    {
        if (Read(MovementThresholdText) is { } threshold && Read(DeadZoneText) is { } deadZone && Read(FollowRatioText) is { } ratio)
            Scenes.Find<Match3BoardView>()?.ChangeInputValues(new(threshold, deadZone, ratio, FollowFingerToggle.IsOn, SwapOnReleaseToggle.IsOn, SwapOnThresholdToggle.IsOn));
    }

    static float? Read(TextField field) => float.TryParse(field.Value, CultureInfo.InvariantCulture, out float value) ? value : null;
}
