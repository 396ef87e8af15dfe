using System.Numerics;

namespace Lunvik.House;

/// <summary>Takes the pins away to look at the house, and brings them back.</summary>
public sealed class HouseEditModeButton : Component
{
    Button houseEditModeButton = null!;

    /// <summary>Tells that the pins are gone only as long as the player looks.</summary>
    public required SceneObject Eye { get; init; }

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
        if (Eye.Active == isLooking) return;
        Eye.Active = isLooking;
        if (isLooking) Eye.ScaleTo(1, .35f).From(Vector3.Zero).Ease(Ease.OutBack).Play();
    }
}
