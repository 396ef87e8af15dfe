namespace Lunvik.General.Collection;

public sealed partial class UICollectionDecorationCatalog
{
    const float ButtonSeconds = .2f;

    /// <summary>Buy and Cancel come with the first decoration that is tried.</summary>
    void UpdateButtons()
    {
        bool isShown = FocusedDecoration is not null;
        if (FocusedDecoration is { State: var state }) BuyButton.Object.GetInChildren<LocalisedText>()!.Term = state switch
        {
            DecorationState.Available => "catalogue_buy",
            DecorationState.Bought => "catalogue_place",
            _ => "catalog_equipped_decoration_text",
        };
        foreach (var button in (ReadOnlySpan<Button>)[BuyButton, CancelButton])
        {
            if (button.Interactable == isShown) continue;
            button.Interactable = isShown;
            button.Object.Active = true;
            button.Object.ScaleTo(isShown ? 1 : 0, ButtonSeconds).Ease(isShown ? Ease.OutBack : Ease.InBack).Play();
        }
    }
}
