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

    /// <summary>Tells that the pins are gone only as long as the player looks.</summary>
    public SceneObject? Eye { get; init; }

    public event Action? OnClickEditMode;

    protected override void OnCreated()
    {
        houseEditModeButton = Object.GetInChildren<Button>()!;
        houseEditModeButton.Clicked += Click;
    }

    protected override void OnDestroyed() => houseEditModeButton.RemoveListeners();

    void Click() => OnClickEditMode?.Invoke();

    public void ShowMode(bool isLooking)
    {
        if (Eye is null || Eye.Active == isLooking) return;
        Eye.Active = isLooking;
        if (isLooking) Eye.ScaleTo(1, .35f).From(default(System.Numerics.Vector3)).Ease(Ease.OutBack).Play();
    }
}
