namespace Lunvik.House;

/// <summary>Takes the pins away to look at the house, and brings them back to decorate it.</summary>
public sealed class HouseEditModeButton : Component
{
    Button houseEditModeButton = null!;

    public required Image Sign { get; init; }
    public required LocalisedText Word { get; init; }

    public event Action? OnClickEditMode;

    protected override void OnCreated()
    {
        houseEditModeButton = Object.GetInChildren<Button>()!;
        houseEditModeButton.Clicked += Click;
        ShowMode(isLooking: false);
    }

    protected override void OnDestroyed() => houseEditModeButton.RemoveListeners();

    void Click() => OnClickEditMode?.Invoke();

    /// <summary>It says what a tap leads to.</summary>
    public void ShowMode(bool isLooking) => (Sign.Sprite, Word.Term) = isLooking ? (Sprite.At("icons/edit"), "house_decorate") : (Sprite.At("icons/eye"), "house_look");
}
