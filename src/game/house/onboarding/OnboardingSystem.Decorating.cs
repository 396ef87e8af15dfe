using Lunvik.General.Collection;
using static Lunvik.House.OnboardingIntroSteps;

namespace Lunvik.House;

/// <summary>The first decoration: from the catalogue into the room.</summary>
public sealed partial class OnboardingSystem
{
    public bool ShowHouseFirstDecorationEnabled()
    {
        if (CurrentStep != INTRO_PRESENT_DECORATION) return false;
        // Without the button that it lights, the other dialogue would leave the player in the dark.
        Tell(new CollectionCatalogRemoteConfig().ShowCatalogSetButtonInHUD
            ? TranslateOnboardingStepToNewCatalogFeature(INTRO_PRESENT_DECORATION) : nameof(INTRO_PRESENT_DECORATION), again: true);
        eventManager.AddEventListener<CatalogOpenRequestEvent>(OnCatalogOpenRequestEvent);
        // Who taps the place itself comes to the catalogue without its lesson, and has learnt it all the same.
        eventManager.AddEventListener<DecorateSlotEvent>(OnDecorateSlotEvent);
        Begin("tutorial_deco_step0", 5);
        return true;
    }

    void OnCatalogOpenRequestEvent(CatalogOpenRequestEvent? request)
    {
        eventManager.RemoveEventListener<CatalogOpenRequestEvent>(OnCatalogOpenRequestEvent);
        eventManager.DispatchEvent<EndDialogEvent>();
        CurrentStep = INTRO_PRESENT_CATALOG;
        Finish("tutorial_deco_step0", 5);
    }

    public bool ShowHouseFirstCatalogAccess()
    {
        if (CurrentStep != INTRO_PRESENT_CATALOG) return false;
        Tell(TranslateOnboardingStepToNewCatalogFeature(INTRO_PRESENT_CATALOG), again: true);
        eventManager.AddEventListener<DecorateSlotEvent>(OnDecorateSlotEvent);
        eventManager.AddEventListener<CatalogCancelEvent>(OnCatalogCancelEvent);
        if (isSetCatalogFeatureEnabled)
        {
            eventManager.AddEventListener<CatalogSelectSetEvent>(OnCatalogSelectSet);
            eventManager.AddEventListener<CollectionCatalogCloseEvent>(OnCollectionCatalogCloseEvent);
        }
        else eventManager.AddEventListener<CatalogDragEvent>(OnCatalogDrag);
        Begin("tutorial_deco_step1", 6);
        return true;
    }

    void OnCatalogDrag(CatalogDragEvent? drag)
    {
        if (CurrentStep != INTRO_PRESENT_CATALOG) return;
        eventManager.RemoveEventListener<CatalogDragEvent>(OnCatalogDrag);
        OnCatalogInteraction();
    }

    void OnCatalogSelectSet(CatalogSelectSetEvent? choice)
    {
        if (CurrentStep != INTRO_PRESENT_CATALOG) return;
        eventManager.DispatchEvent<EndDialogEvent>();
        eventManager.RemoveEventListener<CatalogSelectSetEvent>(OnCatalogSelectSet);
        OnCatalogInteraction();
        CurrentStep = INTRO_PRESENT_SET_CATALOG_SELECT;
        Tell(nameof(INTRO_PRESENT_SET_CATALOG_SELECT), again: true);
    }

    void OnCatalogInteraction()
    {
        Finish("tutorial_deco_step1", 6);
        Begin("tutorial_deco_step2", 7);
    }

    void OnDecorateSlotEvent(DecorateSlotEvent? decoration)
    {
        StopWatchingTheCatalogue();
        eventManager.RemoveEventListener<CatalogOpenRequestEvent>(OnCatalogOpenRequestEvent);
        eventManager.RemoveEventListener<CatalogDragEvent>(OnCatalogDrag);
        eventManager.RemoveEventListener<CatalogSelectSetEvent>(OnCatalogSelectSet);
        eventManager.DispatchEvent<EndDialogEvent>();
        CurrentStep = INTRO_PRESENT_PROGRESSION_BAR;
        Keep(INTRO_HOUSE1_DONE);
        Finish("tutorial_deco_step2", 7);
    }

    void OnCatalogCancelEvent(CatalogCancelEvent? cancel) => BackToDecorating();
    void OnCollectionCatalogCloseEvent(CollectionCatalogCloseEvent? close) => BackToDecorating();

    void BackToDecorating()
    {
        StopWatchingTheCatalogue();
        CurrentStep = INTRO_PRESENT_DECORATION;
    }

    void StopWatchingTheCatalogue()
    {
        eventManager.RemoveEventListener<DecorateSlotEvent>(OnDecorateSlotEvent);
        eventManager.RemoveEventListener<CatalogCancelEvent>(OnCatalogCancelEvent);
        eventManager.RemoveEventListener<CollectionCatalogCloseEvent>(OnCollectionCatalogCloseEvent);
    }

    public bool ShowProgressionBar(Action? runAfterNarrativeAction)
    {
        if (CurrentStep != INTRO_PRESENT_PROGRESSION_BAR) return false;
        AfterDialogue(() =>
        {
            GoTo(INTRO_HOUSE1_DONE);
            if (runAfterNarrativeAction is null) return;
            runAfterNarrativeAction();
            eventManager.DispatchEvent<PresentFirstRoomEvent>();
        }, () => Tell(nameof(INTRO_PRESENT_PROGRESSION_BAR)));
        return true;
    }
}
