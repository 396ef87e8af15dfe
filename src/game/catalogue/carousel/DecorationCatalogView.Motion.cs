using System.Collections;

namespace Lunvik.Catalogue;

public sealed partial class DecorationCatalogView
{
    const float SlideSeconds = .3f;

    /// <summary>Put aside, the shelf still shows its title and the way back.</summary>
    const float Aside = Shelf.Height - 46;

    bool hiddenCatalog, isShown;

    LowerPanel Drawer => Object.GetInChildren<LowerPanel>()!;

    protected override IEnumerator? ShowAnimation()
    {
        ShowCatalogButtons();
        Object.Active = true;
        hiddenCatalog = false;
        yield return Slide(0).From(Drawer.Away).Play();
        if (isShown) yield break;
        isShown = true;
        // Only what the player pulls from now on counts.
        initialScrollRectPosition = scrollRect.NormalisedPosition;
        scrollRect.Changed += OnScrollChangeEvent;
    }

    protected override IEnumerator? HideAnimation()
    {
        HideCatalogButtons();
        yield return Slide(Drawer.Away).Play();
        Object.Active = false;
    }

    void ToggleCatalogVisibility()
    {
        hiddenCatalog = !hiddenCatalog;
        Slide(hiddenCatalog ? Aside : 0).Play();
        collapseCatalogButton.Object.TurnTo(new(0, 0, hiddenCatalog ? 90 : -90), SlideSeconds).Play();
    }

    Tween<float> Slide(float down) => Drawer.LowerTo(down, SlideSeconds);

    void ShowCatalogButtons()
    {
        Grow(confirmDecorationButton, .1f);
        Grow(cancelDecorationButton, .2f);

        static void Grow(Button button, float delay)
        {
            button.Interactable = true;
            button.Object.LocalScale = default;
            button.Object.ScaleTo(1, .35f).Delay(delay).Ease(Ease.OutBack).Play();
        }
    }

    void HideCatalogButtons()
    {
        foreach (var button in (ReadOnlySpan<Button>)[confirmDecorationButton, cancelDecorationButton])
        {
            button.Interactable = false;
            button.Object.ScaleTo(0, .2f).Ease(Ease.InBack).Play();
        }
    }
}
