namespace Lunvik.House;

/// <summary>Leads to the next level and says which it is.</summary>
public sealed class HousePregameButton : Component
{
    const float OverLevel = 28, Alone = 6;

    Button housePregameButton = null!;

    public required LocalisedText Level { get; init; }
    public required SceneObject Word { get; init; }
    public required Veil Veil { get; init; }
    public SceneObject? onboardingArrow { get; init; }

    public event Action? OnClickPregame;

    protected override void OnCreated()
    {
        housePregameButton = Object.GetInChildren<Button>()!;
        housePregameButton.Clicked += Click;
        SetButtonState(available: true);
    }

    protected override void OnDestroyed() => housePregameButton.RemoveListeners();

    void Click()
    {
        OnClickPregame?.Invoke();
        SetActiveOnboardingArrow(false);
    }

    /// <summary>Without a next level it's pale, and has no number to tell.</summary>
    public void SetButtonState(bool available)
    {
        // A clear one would also take off the veil of all the display.
        Veil.Enabled = !available;
        Level.Object.Active = available;
        Word.Hold(Anchor.Middle, 0, available ? OverLevel : Alone);
    }

    public void SetMatch3LevelText(int match3Level) => Level["0"] = match3Level;
    public void SetActiveOnboardingArrow(bool enable) => onboardingArrow?.Active = enable;
}
