using Lunvik.Catalogue;

namespace Lunvik.General.Collection;

public sealed partial class UICollectionDecorationCatalog
{
    const float Seconds = .25f, ButtonSeconds = .2f, Rest = 14, Away = Shelf.Height + 90;

    void SlideIn(Action? then) => Object.Rect.SlideYTo(Rest, Seconds).From(Rest - Away).OnComplete(() => then?.Invoke()).Play();

    void SlideOut(Action then) => Object.Rect.SlideYTo(Rest - Away, Seconds).Ease(Ease.InQuad).OnComplete(() =>
    {
        Object.Active = false;
        then();
    }).Play();

    /// <summary>They come with the first thing that is tried.</summary>
    void UpdateButtons()
    {
        bool isShown = FocusedDecoration is not null;
        if (FocusedDecoration is { State: var state }) BuyButton.Object.GetInChildren<LocalisedText>()!.Term = state == DecorationState.Available ? "catalogue_buy" : "catalogue_place";
        foreach (var button in (ReadOnlySpan<Button>)[BuyButton, CancelButton])
        {
            if (button.Interactable == isShown) continue;
            button.Interactable = isShown;
            button.Object.Active = true;
            button.Object.ScaleTo(isShown ? 1 : 0, ButtonSeconds).Ease(isShown ? Ease.OutBack : Ease.InBack).Play();
        }
    }
}
