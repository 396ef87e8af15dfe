using Lunvik.Core;
using Lunvik.General.Collection;
using Lunvik.House;
using Lunvik.Levels;
using ZKQuorl;
using ZKQuorl.Flow;

namespace Lunvik.Catalogue;

/// <summary>Lives with the house. It turns what the player does on the carousel into purchases, and tells the slot.</summary>
public sealed class DecorationCatalogController : Component
{
    readonly List<DecorationModel> seen = [];
    DecorationCatalogParams? catalog;
    DecorationCatalogView? view;
    bool isListening, wasConfirmDecoration;

    static ZKMachina Flow => ZKMachina.Instance;

    protected override void OnCreated()
    {
        isListening = !new CollectionCatalogRemoteConfig().CatalogToggle;
        if (!isListening) return;
        Flow.AddStateListener(ZKMachinaStates.CATALOG, StateCallback.OnWillEnter, HandleCatalogOpen);
        Flow.AddStateListener(ZKMachinaStates.CATALOG, StateCallback.OnExit, HandleCatalogClose);
        Flow.AddStateListener(ZKMachinaStates.DIALOG_ONBOARD, StateCallback.OnWillExit, HandleOnboardingDialogExiting);
    }

    protected override void OnDestroyed()
    {
        if (!isListening) return;
        Flow.RemoveStateListener(ZKMachinaStates.CATALOG, StateCallback.OnWillEnter, HandleCatalogOpen);
        Flow.RemoveStateListener(ZKMachinaStates.CATALOG, StateCallback.OnExit, HandleCatalogClose);
        Flow.RemoveStateListener(ZKMachinaStates.DIALOG_ONBOARD, StateCallback.OnWillExit, HandleOnboardingDialogExiting);
    }

    void HandleCatalogOpen(ZKMachinaScreenBase? screen)
    {
        seen.Clear();
        if (screen is not DecorationCatalogView { ScreenParams: DecorationCatalogParams parameters } opened)
        {
            ZKDebug.LogError("Assertion Failed!");
            return;
        }
        (catalog, view) = (parameters, opened);
        // They end with their screen.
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
            if (isNewDecoration && Buy(decoration) is { Succeeded: false } attempt)
            {
                catalog!.OnDecorationCanceled();
                PivotCamera.SavePivotCameraState();
                Flow.DispatchTrigger(ZKMachinaTriggers.NotEnoughCurrency, Match3NotEnoughCoinViewScreenParams.Create(attempt));
                return;
            }
            ZKApp.Audio.PlaySound("sfx_customization_object_bounce_purchase");
        }
        wasConfirmDecoration = true;
        catalog!.OnDecorationConfirmed(decoration, isNewDecoration);
    }

    /// <summary>What follows the first decoration of a place is cheaper.</summary>
    PurchaseAttempt Buy(DecorationConfig decoration) =>
        catalog!.GameStatusInstance.ProgressionSystem.DecorationPurchases.TryBuy(decoration, catalog.SlotId, isRedecoration: catalog.SelectedDecoration is not null);

    void HandleOnCancelDecoration()
    {
        wasConfirmDecoration = false;
        catalog!.OnDecorationCanceled();
        TellCancelled();
        Flow.DispatchTrigger(ZKMachinaTriggers.BackKey);
    }

    void TellCancelled() => catalog!.eventManager.DispatchEvent(new CatalogCancelEvent { SlotId = catalog.SlotId });

    void HandleOnDecorationSeen(DecorationModel decoration)
    {
        seen.Add(decoration);
        decoration.IsNew = false;
    }

    void HandleCatalogClose(ZKMachinaScreenBase? screen) => catalog?.GameStatusInstance.ProgressionSystem.decorationSystem.MarkDecorationsAsSeen(seen);

    /// <summary>A dialogue lay over the carousel, and with it ends a visit without a choice.</summary>
    void HandleOnboardingDialogExiting(ZKMachinaScreenBase? screen)
    {
        if (wasConfirmDecoration || catalog is null) return;
        TellCancelled();
        Flow.ScheduleTrigger(ZKMachinaStates.CATALOG, ZKMachinaTriggers.House);
    }
}
