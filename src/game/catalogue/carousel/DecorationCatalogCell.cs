using Lunvik.House;

namespace Lunvik.Catalogue;

/// <summary>A decoration on the carousel. In the middle, the chosen one rises.</summary>
public sealed class DecorationCatalogCell : ScrollCell
{
    const float Rise = 10, RiseSeconds = .16f, LockedAlpha = .75f;

    float rest;
    bool isFocused, isAvailable, isLocked;

    public event Action<DecorationCatalogCell>? OnSelect;
    public event Action<DecorationModel>? OnDecorationSeen;

    public DecorationModel decoration { get; private set; } = null!;

    /// <summary>The decoration was bought for the slot already.</summary>
    public bool IsAvailable() => isAvailable;
    public bool IsDecorationLocked() => isLocked;

    public required DecorationCatalogState DefaultStateConfig { get; init; }
    public required DecorationCatalogState EquippedConfig { get; init; }
    public required DecorationCatalogState OwnedStateConfig { get; init; }
    public required DecorationCard Card { get; init; }
    public required Button cellButton { get; init; }

    public void Init(DecorationModel decoration, bool isEquipped, bool isLocked, bool isAvailable, bool isRedecoration)
    {
        (this.decoration, this.isLocked, this.isAvailable) = (decoration, isLocked, isAvailable);
        rest = contentCell.AnchoredPosition.Y;
        cellButton.Clicked += Select;
        OnCellInFlatArea += CellInFlatAreaEvent;
        OnCellEnterFlatArea += static () => ZKApp.Audio.PlaySound("sfx_customization_catalogue_swipe");
        Card.Show(decoration.Config);
        if (isLocked) Card.Stage.Colour = Colour.White.WithAlpha(LockedAlpha);
        OnDecorationSeen?.Invoke(decoration);
        if (isEquipped) Card.ShowStatus("catalog_equipped_decoration_text", isTicked: true);
        else if (isAvailable) Card.ShowStatus("catalog_owned_decoration_text");
        else Card.ShowPrices(decoration.Config.GetPrice(isRedecoration));
        Get<DecorationCellSkin>()!.ApplySkin(isEquipped ? EquippedConfig : isAvailable ? OwnedStateConfig : DefaultStateConfig);
    }

    void Select()
    {
        if (!isLocked) OnSelect?.Invoke(this);
    }

    void CellInFlatAreaEvent()
    {
        decoration.IsNew = false;
        if (DecorationCatalogView.SelectedCell == this) Focus();
    }

    public void Focus() => SetFocus(true);
    public void Unfocus() => SetFocus(false);

    void SetFocus(bool focused)
    {
        if (isFocused == focused) return;
        isFocused = Card.IsChosen = focused;
        contentCell.SlideYTo(rest + (focused ? Rise : 0), RiseSeconds).Play();
    }

    [Template("Catalogue/Cell")]
    static SceneObject Build()
    {
        static DecorationCatalogState State(string name) => Resources.Load<DecorationCatalogState>("Catalogue/" + name)!;
        var card = DecorationCard.Build();
        var words = new SceneObject("Words") { Rect.At(Anchor.Bottom, 0, 8, DecorationCard.Width - 20, 56), new Image("ui/swatch") { TakesTouches = false }, new SkinnableImage() };
        card.Add(words);
        words.ToBack();
        card.Add(new SkinnableImage());
        return Kit.Box("Cell", DecorationCard.Width, DecorationCard.Height, card.Hold(Anchor.Middle))
            .With(_ => new CanvasGroup())
            .With(c => new DecorationCellSkin { CellBg = card.Get<SkinnableImage>()!, DescriptionHolder = words.Get<SkinnableImage>()! })
            .With(c => new DecorationCatalogCell
            {
                DefaultStateConfig = State("DefaultState"), EquippedConfig = State("EquippedState"), OwnedStateConfig = State("OwnedState"),
                Card = card.Get<DecorationCard>()!, cellButton = card.Get<Button>()!,
                contentCell = card.Rect, CanvasGroup = c.Get<CanvasGroup>(), minCellAlpha = .7f,
            });
    }
}
