using Lunvik.House;
using Lunvik.HUD;

namespace Lunvik.General.Collection;

/// <summary>The way from the house to its sets.</summary>
public sealed class UIOpenCollectionSetCatalog : HUDElement
{
    readonly IEventManager eventManager = GameServices.GetService<IEventManager>()!;

    /// <summary>Shows a new player where to begin.</summary>
    public required SceneObject OnboardingArrow { get; init; }

    /// <summary>The number of complete sets whose reward waits.</summary>
    public required SceneObject Gifts { get; init; }

    protected override void OnCreated()
    {
        base.OnCreated();
        OnShowRequest += ShowGifts;
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        Object.GetInChildren<Button>()!.Clicked += Open;
        eventManager.AddEventListener<OnboardingProgressEvent>(UpdateArrow);
        UpdateArrow(null);
    }

    protected override void OnDestroyed() => eventManager.RemoveEventListener<OnboardingProgressEvent>(UpdateArrow);

    void UpdateArrow(OnboardingProgressEvent? progress) =>
        OnboardingArrow.Active = GameStatus.Instance.OnboardingSystem.IsOnFirstCatalogAccess() && new CollectionCatalogRemoteConfig().CatalogToggle;

    public void ShowGifts() =>
        Gifts.Tell(GameServices.GetService<ICollectionCatalogModel>() is { } model ? model.GetAllHouses().SelectMany(static h => h.Rooms).Sum(model.CountSetRewards) : 0);

    void Open()
    {
        if (!ZKMachina.Instance.IsIdle) return;
        eventManager.DispatchEvent(new CatalogOpenRequestEvent { SlotId = "" });
        ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.OpenCollectionCatalog, CollectionCatalogScreenParams.Create(DecorationCatalogScreenEntryPoint.Set, null));
    }

    [Template("HUD/Sets")]
    static SceneObject Build()
    {
        SceneObject arrow = HouseButtons.Arrow(), gifts = Kit.Badge("").Hold(Anchor.UpperLeft, -22, 20).Shown(false);
        return HouseButtons.WithWord("icons/sofa", "house_sets").Named("Sets").With(arrow, gifts).Hold(Anchor.LowerLeft)
            .With(_ => new UIOpenCollectionSetCatalog
            {
                OnboardingArrow = arrow, Gifts = gifts,
                ShownPosition = new(HouseButtons.Third, HouseButtons.Up, 0), HiddenPosition = new(HouseButtons.Third, HouseButtons.Below, 0),
            });
    }
}
