namespace Lunvik.House;

/// <summary>Leads to the next level and says which it is.</summary>
public sealed class HousePregameButton : Component
{
    static readonly Colour unavailable = "#b9aecf";

    Button housePregameButton = null!;

    public required LocalisedText Level { get; init; }
    public required Text[] Words { get; init; }
    public required Image ButtonBg { get; init; }
    public SceneObject? onboardingArrow { get; init; }

    public event Action? OnClickPregame;

    protected override void OnCreated()
    {
        housePregameButton = Object.GetInChildren<Button>()!;
        housePregameButton.Clicked += Click;
    }

    protected override void OnDestroyed() => housePregameButton.RemoveListeners();

    void Click()
    {
        OnClickPregame?.Invoke();
        SetActiveOnboardingArrow(false);
    }

    public void SetButtonState(bool available)
    {
        ButtonBg.Colour = available ? Colour.White : unavailable;
        foreach (var word in Words) word.Colour = ButtonBg.Colour;
    }

    public void SetMatch3LevelText(int match3Level) => Level["0"] = match3Level;
    public void SetActiveOnboardingArrow(bool enable) => onboardingArrow?.Active = enable;
}
