using Lunvik.House;
using Lunvik.HUD;

namespace Lunvik.General.Collection;

/// <summary>The way from the house to its sets.</summary>
public sealed class UIOpenCollectionSetCatalog : HUDElement
{
    readonly IEventManager eventManager = GameServices.GetService<IEventManager>()!;

    /// <summary>Shows a new player where to begin.</summary>
    public required SceneObject OnboardingArrow { get; init; }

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

    void Open()
    {
        if (!ZKMachina.Instance.IsIdle) return;
        eventManager.DispatchEvent(new CatalogOpenRequestEvent { SlotId = "" });
        ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.OpenCollectionCatalog, CollectionCatalogScreenParams.Create(DecorationCatalogScreenEntryPoint.Set, null));
    }

    [Template("HUD/Sets")]
    static SceneObject Build()
    {
        var arrow = HouseButtons.Arrow();
        return HouseButtons.WithWord("icons/sofa", "house_sets").Named("Sets").With(arrow).Hold(Anchor.LowerLeft)
            .With(_ => new UIOpenCollectionSetCatalog
            {
                OnboardingArrow = arrow,
                ShownPosition = new(HouseButtons.Third, HouseButtons.Up, 0), HiddenPosition = new(HouseButtons.Third, HouseButtons.Below, 0),
            });
    }
}
