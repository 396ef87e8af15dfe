namespace Lunvik.QA;

/// <summary>Changes the speed of a level, and shows what its board is doing.</summary>
public sealed class Match3QATools : Component
{
    public required Text StateDisplayText { get; init; }

    public void SetTimescale(float timescale) => Time.Scale = timescale;
    public void ToggleStateDisplayTexts() => StateDisplayText.Object.Active = !StateDisplayText.Object.Active;

    [Template("QATools/Match/Speed")]
    static SceneObject Build()
    {
        var (fast, state) = (QALook.Key("x 100", 240), QALook.Key("Show or hide", 300));
        fast.Get<Button>()!.Clicked += static () => Scenes.Find<Match3QATools>()!.SetTimescale(100);
        state.Get<Button>()!.Clicked += static () => Scenes.Find<Match3QATools>()!.ToggleStateDisplayTexts();
        return TimescaleQATool.Build().With(QALook.Line("Fast forward", fast), QALook.Line("What the board is doing", state));
    }
}
