/*
 * Draws the state of a Toggle on the Image of the same object, by tint or by sprite. A second
 * component, EnableCanvasGroup, makes a group invisible and deaf to touches while its object stays
 * active.
 */
namespace ZKQuorl;

public enum ToggleTransition { None, ColorTint, SpriteSwap }

/// <summary>Lets the toggle beside it look pressed for as long as it is on.</summary>
public sealed class ZKToggleButton : Component
{
    Sprite? normalSprite;

    public bool defaulValue { get; init; }
    /// <summary>
    /// Has to be set to ColorTint or SpriteSwap: None, the default, ends in Show's exception.
    /// </summary>
    public ToggleTransition transition { get; init; }
    public Colour normalColor { get; init; } = Colour.White;
    public Colour pressedColor { get; init; } = "#c8c8c8";
    public Sprite? pressedSprite { get; init; }

    protected override void OnStarted()
    {
        var toggle = Object.Get<Toggle>()!;
        // Remembered before Show can replace it, or there would be no way back from pressedSprite.
        normalSprite = Object.Get<Image>()!.Sprite;
        toggle.Changed += Show;
        toggle.IsOn = defaulValue;
        // Draws the first look even if setting IsOn raised no Changed.
        Show(toggle.IsOn);
    }

    void Show(bool on)
    {
        var image = Object.Get<Image>()!;
        if (transition == ToggleTransition.SpriteSwap) image.Sprite = on ? pressedSprite : normalSprite;
        else if (transition == ToggleTransition.ColorTint) image.Colour = on ? pressedColor : normalColor;
        else throw new NotImplementedException($"a toggle can't look pressed by {transition}");
    }
}

/// <summary>Hides what hangs in its object without switching it off.</summary>
public sealed class EnableCanvasGroup : Component
{
    CanvasGroup? canvasGroup;

    protected override void OnStarted() => canvasGroup = Object.Get<CanvasGroup>();

    public void SetRenderer(bool active)
    {
        if (active) EnableRenderer();
        else DisableRenderer();
    }

    public void EnableRenderer() => Set(1, true);
    public void DisableRenderer() => Set(0, false);

    void Set(float alpha, bool usable)
    {
        // While canvasGroup is null, as it is before OnStarted, a call is dropped and not made up
        // for later.
        if (canvasGroup is not null) (canvasGroup.Alpha, canvasGroup.Interactable, canvasGroup.BlocksTouches) = (alpha, usable, usable);
    }
}
