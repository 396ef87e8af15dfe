namespace Lunvik.House;

/// <summary>Leads from the house to the map.</summary>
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
