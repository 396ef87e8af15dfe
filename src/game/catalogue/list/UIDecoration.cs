using Lunvik.Catalogue;
using Lunvik.House;
using Lunvik.PoolSystem;

namespace Lunvik.General.Collection;

/// <summary>A decoration for one place of the house.</summary>
public sealed class UIDecoration : Component, IListingItem<DecorationSlotPair>, IPoolable
{
    const float LockedAlpha = .7f;

    readonly ICollectionCatalogModel model = GameServices.GetService<ICollectionCatalogModel>()!;

    public event Action<UIDecoration>? OnClick;

    /// <summary>What the decoration was to the place when the list was made.</summary>
    public DecorationState State { get; private set; }
    public DecorationSlotPair DecorationSlotPair { get; private set; }

    public required DecorationCard Card { get; init; }
    public required Button Button { get; init; }
    /// <summary>Its set's mark, once the player has something of that set here. Before that, premium things wear a crown.</summary>
    public required Image Mark { get; init; }
    public required SceneObject Padlock { get; init; }

    public bool IsSelected { get => Card.IsChosen; set => Card.IsChosen = value; }

    protected override void OnCreated() => Button.Clicked += () => OnClick?.Invoke(this);

    void IPoolable.OnRecycle()
    {
        OnClick = null;
        Object.GetInChildren<HandOnboardingControl>()?.Object.DestroyNow();
    }

    public void Init(DecorationSlotPair data)
    {
        var (decoration, slot) = (data.DecorationConfig, data.SlotConfig);
        DecorationSlotPair = data;
        Object.Name = decoration.Name;
        Card.ShowIcon(decoration);
        Mark.Sprite = model.GetSetUnderWay(decoration, data.SlotController.RoomConfig)?.Mark
            ?? (model.GetDecorationSetByDecoration(decoration)?.LastOrDefault() is { IsPremium: true } ? Sprite.At("icons/crown") : null);
        Mark.Enabled = Mark.Sprite is not null;
        State = model.GetDecorationState(decoration, slot);
        Padlock.Active = State == DecorationState.Locked;
        switch (State)
        {
            case DecorationState.Equipped: Card.ShowStatus("catalog_equipped_decoration_text", isTicked: true); break;
            case DecorationState.Bought: Card.ShowStatus("catalog_owned_decoration_text"); break;
            case DecorationState.Available: Card.ShowPrices(model.GetDecorationPrices(decoration, slot)); break;
            default:
                Card.Stage.Colour = Colour.White.WithAlpha(LockedAlpha);
                Card.ShowStatus("catalogue_later");
                break;
        }
    }

    [Template("Catalogue/Decoration")]
    static SceneObject Plain() => Build(CardLook.Plain);

    [Template("Catalogue/TopChoice")]
    static SceneObject TopChoice() => Build(CardLook.Gold);

    [Template("Catalogue/Locked")]
    static SceneObject Locked() => Build(CardLook.Pale);

    static SceneObject Build(CardLook look)
    {
        var card = DecorationCard.Build(look);
        var mark = Kit.Picture("icons/crown", 70).Round(44, 42).Turned(12);
        var padlock = Kit.Picture("icons/lock", 68).Round(DecorationCard.Width - 42, 40).Shown(false);
        return card.With(mark, padlock)
            .With(_ => new UIDecoration { Card = card.Get<DecorationCard>()!, Button = card.Get<Button>()!, Mark = mark.Get<Image>()!, Padlock = padlock });
    }
}

/// <summary>Cards of things that we advise shine, and those of locked ones are pale.</summary>
public sealed class DecorationListing(SceneObject parent, ICollectionCatalogModel model)
    : SceneObjectListing<UIDecoration, DecorationSlotPair>(parent, Template.At("Catalogue/Decoration")!)
{
    static readonly Template TopChoicePrefab = Template.At("Catalogue/TopChoice")!, LockedPrefab = Template.At("Catalogue/Locked")!;

    protected override Template TemplateFor(DecorationSlotPair data, Template prefab)
    {
        if (data.DecorationConfig.IsTopChoice) return TopChoicePrefab;
        return model.GetDecorationState(data.DecorationConfig, data.SlotConfig) == DecorationState.Locked ? LockedPrefab : prefab;
    }
}
