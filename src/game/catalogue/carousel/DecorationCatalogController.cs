using Lunvik.General.Collection;
using Lunvik.House;

namespace Lunvik.Catalogue;

/// <summary>Lives with the house. It turns what the player does on the carousel into purchases, and tells the slot.</summary>
public sealed class DecorationCatalogController : Component
{
    DecorationCatalogParams? catalog;
    DecorationCatalogView? view;
    DecorationCatalogModel? model;
    bool hasConfirmed;

    static ZKMachina Flow => ZKMachina.Instance;

    protected override void OnCreated()
    {
        // The catalogue of sets takes the carousel's place.
        if (new CollectionCatalogRemoteConfig().CatalogToggle) return;
        Flow.AddStateListener(ZKMachinaStates.CATALOG, StateCallback.OnWillEnter, HandleCatalogOpen);
        Flow.AddStateListener(ZKMachinaStates.CATALOG, StateCallback.OnExit, HandleCatalogClose);
        Flow.OnStartSwitch += HandleOnboardingDialogExiting;
    }

    protected override void OnDestroyed()
    {
        Flow.RemoveStateListener(ZKMachinaStates.CATALOG, StateCallback.OnWillEnter, HandleCatalogOpen);
        Flow.RemoveStateListener(ZKMachinaStates.CATALOG, StateCallback.OnExit, HandleCatalogClose);
        Flow.OnStartSwitch -= HandleOnboardingDialogExiting;
    }

    void HandleCatalogOpen(ZKMachinaScreenBase? screen)
    {
        (view, model) = (null, null);
        if (screen is not DecorationCatalogView { ScreenParams: DecorationCatalogParams parameters } opened)
        {
            ZKDebug.LogError("Assertion Failed!");
            return;
        }
        (catalog, view, model) = (parameters, opened, new(parameters));
        // These listeners end with their screen.
        view.OnConfirmDecoration += HandleOnConfirmDecoration;
        view.OnCancelDecoration += HandleOnCancelDecoration;
        view.OnDecorationSeen += HandleOnDecorationSeen;
        view.OnCatalogBeginFirstDrag += () => parameters.eventManager.DispatchEvent(new CatalogDragEvent());
        parameters.GameStatusInstance.OnboardingSystem.ShowHouseFirstCatalogAccess();
    }

    void HandleOnConfirmDecoration(DecorationConfig decoration)
    {
        bool isNewDecoration = false;
        if (decoration != view!.CurrentDecoration)
        {
            isNewDecoration = DecorationCatalogView.SelectedCell is { } cell && !cell.IsAvailable();
            if (isNewDecoration && model!.Buy(decoration) is { Succeeded: false } attempt)
            {
                // On a full disk nothing is missing, and the player can try again.
                if (attempt.MissingCredits.Count > 0) OfferToEarn(attempt);
                return;
            }
            ZKApp.Audio.PlaySound("sfx_customization_object_bounce_purchase");
        }
        hasConfirmed = true;
        catalog!.OnDecorationConfirmed(decoration, isNewDecoration);
    }

    void OfferToEarn(PurchaseAttempt attempt)
    {
        catalog!.OnDecorationCanceled();
        PivotCamera.SavePivotCameraState();
        Flow.DispatchTrigger(ZKMachinaTriggers.NotEnoughCurrency, Match3NotEnoughCoinViewScreenParams.Create(attempt));
    }

    void HandleOnCancelDecoration()
    {
        hasConfirmed = false;
        catalog!.OnDecorationCanceled();
        TellCancelled();
        Flow.DispatchTrigger(ZKMachinaTriggers.BackKey);
    }

    void TellCancelled() => catalog!.eventManager.DispatchEvent(new CatalogCancelEvent { SlotId = catalog.SlotId });

    void HandleOnDecorationSeen(DecorationModel decoration)
    {
        model!.AddDecorationToMarkAsSeen(decoration);
        decoration.IsNew = false;
    }

    void HandleCatalogClose(ZKMachinaScreenBase? screen) => model?.MarkDecorationsAsSeen();

    /// <summary>A dialogue over the carousel has ended. Without a choice, so has the visit to the carousel.</summary>
    void HandleOnboardingDialogExiting(ZKMachinaStates? from, ZKMachinaStates to)
    {
        if (from != ZKMachinaStates.DIALOG_ONBOARD || hasConfirmed || catalog is null) return;
        TellCancelled();
        // The back key has left the carousel, too: its next visit would end at once.
        if (to == ZKMachinaStates.CATALOG) Flow.ScheduleTrigger(ZKMachinaStates.CATALOG, ZKMachinaTriggers.House);
    }
}
