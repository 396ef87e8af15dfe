using System.Collections;
using Lunvik.Catalogue;
using Lunvik.House;
using Lunvik.HUD;

namespace Lunvik.General.Collection;

/// <summary>Shows sets and their things, or the things for one place, depending on how the player came here.</summary>
public sealed class CollectionCatalogScreen : ZKMachinaScreenBase
{
    const float DarkSeconds = .35f;

    readonly ICollectionCatalogModel collectionCatalogModel = GameServices.GetService<ICollectionCatalogModel>()!;
    readonly IEventManager eventManager = GameServices.GetService<IEventManager>()!;
    ZKBackKeyAction? backToSets;
    bool hasClosedSets, isIntroduced;

    /// <summary>The dark between the house and the panels while a new player is to choose a set.</summary>
    public required HUDSpotlightBehaviour Spotlight { get; init; }
    public required UICollectionSetCatalog CollectionSetCatalog { get; init; }
    public required UICollectionDecorationCatalog CollectionDecorationCatalog { get; init; }

    static HouseSceneController? House => HouseSceneController.GetInstance();
    CollectionCatalogScreenParams? Params => ScreenParams as CollectionCatalogScreenParams;

    protected override void OnCreated()
    {
        base.OnCreated();
        // The lesson is begun before the screen opens. Otherwise the counters would come for a moment, until somebody speaks.
        isIntroduced = GameStatus.Instance.OnboardingSystem.ShowHouseFirstCatalogAccess();
    }

    protected override void OnStarted()
    {
        CollectionSetCatalog.OnCloseButtonClick += HandleSetsClosed;
        CollectionSetCatalog.OnCatalogSetClick += HandleSetChosen;
        UICollectionDecorationCatalog.OnCloseButtonClick += HandleListClosed;
        if (Params is { SlotController: { } slot }) CollectionDecorationCatalog.Open(slot);
        else OpenSets();
        OnBeginHide += () =>
        {
            Brighten();
            eventManager.DispatchEvent<CollectionCatalogCloseEvent>();
        };
        if (isIntroduced) Introduce();
        Flow.OnStartSwitch += LeaveWithLesson;
        House?.ExitEditMode();
    }

    /// <summary>The back key leaves a lesson together with the catalogue below it, which then ends unannounced: its end is told here.</summary>
    void LeaveWithLesson(ZKMachinaStates? from, ZKMachinaStates to)
    {
        if (from == ZKMachinaStates.COLLECTION_CATALOG || to != ZKMachinaStates.HOUSE) return;
        Brighten();
        Run(HideAnimation()!);
        eventManager.DispatchEvent<CollectionCatalogCloseEvent>();
    }

    void OpenSets()
    {
        if (collectionCatalogModel.GetCurrentHouse() is { Rooms: [_, ..] rooms }) CollectionSetCatalog.Open(rooms);
    }

    /// <summary>A new player is to choose a set of the first room.</summary>
    void Introduce()
    {
        // As fast as the dark round the button that led here goes.
        Spotlight.Show(Ease.InQuad, DarkSeconds);
        if (CollectionSetCatalog.Tabs is [_, var second, ..]) second.SetButtonInteractable(false);
        Flow.AddStateListener(ZKMachinaStates.DIALOG_ONBOARD, StateCallback.OnWillExit, HandleOnboardingDialogExiting);
    }

    void Brighten() => Spotlight.Hide(Ease.OutQuad, DarkSeconds);

    void HandleSetChosen(UIDecorationSet set)
    {
        // This may be a second tap, while the first one already leads on.
        if (backToSets is not null) return;
        eventManager.DispatchEvent(new CatalogSelectSetEvent { DecorationSet = set });
        Brighten();
        var (chosen, room) = (set.DecorationSetConfig, (CollectionSetCatalog.SelectedTab as UITabRoom)?.RoomConfig);
        CollectionSetCatalog.Close(() => CollectionDecorationCatalog.Open(chosen, room));
        ZKBackKeyManager.Instance.PushAction(backToSets = new(() => HandleListClosed(CollectionDecorationCatalog), shouldPopAutomatically: false));
    }

    void HandleListClosed(UICollectionDecorationCatalog list)
    {
        if (Params is not { EntryPoint: DecorationCatalogScreenEntryPoint.Set }) Leave(() => list.Close());
        else if (list.IsOpen)
        {
            // Nobody asks for a piece any more.
            eventManager.DispatchEvent<EndDialogEvent>();
            list.Close(() =>
            {
                ForgetWayBack();
                OpenSets();
            });
        }
    }

    void ForgetWayBack()
    {
        if (backToSets is not null) ZKBackKeyManager.Instance.RemoveAction(backToSets);
        backToSets = null;
    }

    void HandleSetsClosed(UICollectionSetCatalog sets)
    {
        if (backToSets is not null) return;
        hasClosedSets = true;
        Leave(() =>
        {
            Brighten();
            sets.Close();
        });
    }

    static void Leave(Action close)
    {
        if (!Flow.IsIdle) return;
        close();
        Flow.DispatchTrigger(ZKMachinaTriggers.BackKey);
    }

    void HandleOnboardingDialogExiting(ZKMachinaScreenBase? dialogue)
    {
        if (!hasClosedSets) return;
        eventManager.DispatchEvent(new CatalogCancelEvent { SlotId = "" });
        Flow.ScheduleTrigger(ZKMachinaStates.COLLECTION_CATALOG, ZKMachinaTriggers.House);
    }

    /// <summary>What stands there slides out, as it came.</summary>
    protected override IEnumerator? HideAnimation()
    {
        foreach (var panel in Object.AllInChildren<LowerPanel>()) yield return panel.LowerTo(panel.Away).Ease(Ease.InQuad).Play();
        Object.Active = false;
    }

    protected override void OnDestroyed()
    {
        UICollectionDecorationCatalog.OnCloseButtonClick -= HandleListClosed;
        Flow.OnStartSwitch -= LeaveWithLesson;
        ForgetWayBack();
        Flow.RemoveStateListener(ZKMachinaStates.DIALOG_ONBOARD, StateCallback.OnWillExit, HandleOnboardingDialogExiting);
        if (House is not { } house) return;
        // The camera stays near what was chosen until that has been praised.
        if (Flow.GetCurrentState() is not (ZKMachinaStates.FEEDBACK or ZKMachinaStates.ROOM_RENOVATION))
        {
            PivotCamera.RestoreZoom();
            // Whoever goes on to a level comes back to this view.
            PivotCamera.SavePivotCameraState();
        }
        house.EnterEditMode();
    }

    [Template("Screens/CollectionCatalog")]
    static SceneObject Build()
    {
        var list = Shelf.Build("catalogue_buy").Named("List");
        list.Below("Content").Add(new FewCards());
        list.Add(Kit.Cross().Hold(Anchor.UpperRight, 14, 40));
        // Both buttons grow with the first decoration that is tried.
        foreach (var button in (ReadOnlySpan<Button>)[list.Button("Confirm"), list.Button("Cancel")])
        {
            button.Object.LocalScale = default;
            button.Interactable = false;
        }
        list.Add(new UICollectionDecorationCatalog
        {
            Cards = list.Below("Cards").Get<ScrollView>()!, Title = list.LocalisedText("Title"),
            CloseButton = list.Button("Close"), BuyButton = list.Button("Confirm"), CancelButton = list.Button("Cancel"),
        });
        SceneObject sets = Sets(), dark = HUDSpotlightBehaviour.Build();
        list.Active = sets.Active = dark.Active = false;
        // By its group a popup knows that the catalogue stays behind it, and takes its dark away softly.
        return new SceneObject("Catalogue") { Rect.Filling(), new CanvasGroup(), dark, sets, list }.With(_ => new CollectionCatalogScreen
        {
            Spotlight = dark.Get<HUDSpotlightBehaviour>()!, CollectionSetCatalog = sets.Get<UICollectionSetCatalog>()!,
            CollectionDecorationCatalog = list.Get<UICollectionDecorationCatalog>()!, UsesDefaultModal = false,
        });
    }

    static SceneObject Sets()
    {
        const float Apart = 18, Card = UIDecorationSet.Width + Apart, Edges = 120 - Apart, Width = Edges + 4 * Card, Height = 486;
        var cards = Kit.Strip(0, 0, Apart).Named("Sets");
        cards.Rect.Fill(48, 68, 48, 32);
        cards.Below("Content").With(_ => new FewCards()).Get<Row>()!.Margins = new(12, 10, 12, 10);
        var rooms = new SceneObject("Rooms") { Rect.At(Anchor.UpperLeft, -UITabRoom.Width, -32, UITabRoom.Width, Height - 32), new Column { Spacing = UITabRoom.Apart, Align = Anchor.Top } };
        return Kit.Panel(Width, Height, rooms, cards, Kit.Ribbon("", 560, 112, 56).Hold(Anchor.Top, 0, 56), Kit.Cross().Hold(Anchor.UpperRight, 14, 40))
            .Named("SetCatalogue").Hold(Anchor.Bottom).With(_ => new LowerPanel { Widest = Width, WidthIn = WithHalfACard, Outside = UITabRoom.Width })
            .With(p => new UICollectionSetCatalog { Rooms = rooms, Sets = cards.Get<ScrollView>()!, Title = p.LocalisedText("Title"), CloseButton = p.Button("Close") });

        // Where not all sets fit, half a card tells that there are more.
        static float WithHalfACard(float free) => Edges + (MathF.Ceiling((free - Edges) / Card - .5f) + .5f) * Card;
    }
}
