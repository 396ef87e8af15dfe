namespace Lunvik.House;

public sealed class MapAccessButton : Component
{
    Button button = null!;

    public SceneObject? onboardingArrow { get; init; }

    public event Action? OnClick;

    protected override void OnCreated()
    {
        button = Object.GetInChildren<Button>()!;
        button.Clicked += Click;
    }

    protected override void OnDestroyed() => button.RemoveListeners();

    void Click()
    {
        OnClick?.Invoke();
        SetActiveOnboardingArrow(false);
    }

    public void SetActiveOnboardingArrow(bool enable) => onboardingArrow?.Active = enable;
}

/// <summary>Takes the pins away to look at the house, and brings them back.</summary>
public sealed class HouseEditModeButton : Component
{
    Button houseEditModeButton = null!;

    public event Action? OnClickEditMode;

    protected override void OnCreated()
    {
        houseEditModeButton = Object.GetInChildren<Button>()!;
        houseEditModeButton.Clicked += Click;
    }

    protected override void OnDestroyed() => houseEditModeButton.RemoveListeners();

    void Click() => OnClickEditMode?.Invoke();
}
