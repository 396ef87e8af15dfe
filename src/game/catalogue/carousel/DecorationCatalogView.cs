using System.Collections;
using System.Numerics;
using Lunvik.House;

namespace Lunvik.Catalogue;

/// <summary>The carousel of everything that one slot takes. What is chosen is tried in the room; it buys nothing itself.</summary>
public sealed partial class DecorationCatalogView : ZKMachinaScreenBase
{
    const float SnapSeconds = .5f, FirstDrag = .05f;

    static readonly PerWorld<DecorationCatalogCell?> selectedCell = new(static () => null);

    readonly List<DecorationCatalogCell> listCatalogCell = [];
    ZKBackKeyAction? backKey;
    Vector2 initialScrollRectPosition = new(0, 1);

    public event Action<DecorationConfig>? OnConfirmDecoration;
    public event Action? OnCancelDecoration, OnCatalogBeginFirstDrag;
    public event Action<DecorationModel>? OnDecorationSeen;

    /// <summary>What stood in the slot when the carousel opened.</summary>
    public DecorationConfig? CurrentDecoration => Params.SelectedDecoration;

    /// <summary>The chosen cell, as long as it exists.</summary>
    public static DecorationCatalogCell? SelectedCell
    {
        get => selectedCell.Value.Exists() ? selectedCell.Value : null;
        private set => selectedCell.Value = value;
    }

    public required Template cellPrefab { get; init; }
    public required ScrollView scrollRect { get; init; }
    public required Button collapseCatalogButton { get; init; }
    public required Button confirmDecorationButton { get; init; }
    public required Button cancelDecorationButton { get; init; }

    DecorationCatalogParams Params => (DecorationCatalogParams)ScreenParams!;
    SceneObject Content => scrollRect.Content.Object;

    protected override void OnStarted()
    {
        if (ScreenParams is not DecorationCatalogParams catalog)
        {
            ZKDebug.LogError("Assertion Failed!");
            Flow.DispatchTrigger(ZKMachinaTriggers.BackKey);
            return;
        }
        Init([.. catalog.Decorations.Where(static d => d.IsVisibleInCatalog)]);
        OnBeginHide += static () => ZKApp.Audio.PlaySound("sfx_customization_catalogue_close");
    }

    void Init(List<DecorationStatus> decorations)
    {
        var first = decorations.FirstOrDefault();
        if (first.Model is { } model) Object.LocalisedText("Title").Term = "choose_" + model.Config.Category.Name.ToLowerInvariant();
        foreach (var status in decorations)
        {
            var cell = BuildCell(status);
            if (status.IsEquipped) SelectedCell = cell;
            else if (CurrentDecoration is null && status == first && !status.IsLocked) Run(DelayedOnSelectCell(cell));
        }
        collapseCatalogButton.Clicked += ToggleCatalogVisibility;
        confirmDecorationButton.Clicked += HandleConfirmDecorationButtonClick;
        cancelDecorationButton.Clicked += HandleOnCancelDecorationButtonClick;
        Flow.AddStateListener(ZKMachinaStates.CATALOG, StateCallback.OnEnter, OnStateEnter);
        Flow.AddStateListener(ZKMachinaStates.CATALOG, StateCallback.OnExit, OnStateExit);
    }

    DecorationCatalogCell BuildCell(in DecorationStatus status)
    {
        var cell = ZKApp.InstanceManager.InstantiateAs<DecorationCatalogCell>(cellPrefab, Content)!;
        cell.Object.Name = status.Model!.Config.Name;
        // Filling the cell already reports its decoration as seen.
        cell.OnDecorationSeen += model => OnDecorationSeen?.Invoke(model);
        cell.Init(status.Model, status.IsEquipped, status.IsLocked, status.IsAvailable, CurrentDecoration is not null);
        cell.OnSelect += chosen => OnSelectCell(chosen, isSmooth: true);
        listCatalogCell.Add(cell);
        return cell;
    }

    protected override void OnLateUpdate()
    {
        float half = scrollRect.Viewport.Width / 2;
        var row = Content.Get<Row>()!;
        if (row.Margins.Left == half) return;
        // The first and the last card can come to the middle, too, whatever size the window gets.
        row.Margins = row.Margins with { Left = half, Right = half };
        foreach (var cell in listCatalogCell) Run(cell.DelayedCellTransformUpdate());
        Run(DelayedSnapSelectedCell());
    }

    IEnumerator DelayedSnapSelectedCell()
    {
        yield return Wait.EndOfFrame;
        SelectedCell?.SnapPosition(false, SnapSeconds);
    }

    IEnumerator DelayedOnSelectCell(DecorationCatalogCell cell)
    {
        yield return Wait.EndOfFrame;
        OnSelectCell(cell, isSmooth: false);
    }

    void OnSelectCell(DecorationCatalogCell cell, bool isSmooth)
    {
        SelectedCell?.Unfocus();
        cell.Focus();
        SelectedCell = cell;
        cell.SnapPosition(isSmooth, SnapSeconds);
        Params.OnDecorationSelected(cell.decoration.Config, false);
    }

    void HandleConfirmDecorationButtonClick()
    {
        if (SelectedCell is { } cell) OnConfirmDecoration?.Invoke(cell.decoration.Config);
    }

    void HandleOnCancelDecorationButtonClick()
    {
        PivotCamera.RestoreZoom();
        HideCatalogButtons();
        OnCancelDecoration?.Invoke();
    }

    void OnStateEnter(ZKMachinaScreenBase? screen) => ZKBackKeyManager.Instance.PushAction(backKey = new(HandleOnCancelDecorationButtonClick));

    void OnStateExit(ZKMachinaScreenBase? screen)
    {
        if (backKey is not null) ZKBackKeyManager.Instance.RemoveAction(backKey);
    }

    void OnScrollChangeEvent(Vector2 position)
    {
        if (Vector2.Distance(position, initialScrollRectPosition) < FirstDrag) return;
        scrollRect.Changed -= OnScrollChangeEvent;
        OnCatalogBeginFirstDrag?.Invoke();
    }

    protected override void OnDestroyed()
    {
        foreach (var cell in listCatalogCell)
            if (cell.Exists()) ZKApp.InstanceManager.Destroy(cell.Object);
        Flow.RemoveStateListener(ZKMachinaStates.CATALOG, StateCallback.OnEnter, OnStateEnter);
        Flow.RemoveStateListener(ZKMachinaStates.CATALOG, StateCallback.OnExit, OnStateExit);
        if (Flow.GetCurrentState() != ZKMachinaStates.PRE_GAME) return;
        PivotCamera.RestoreZoom();
        // Whoever goes on to a level comes back to this view.
        PivotCamera.SavePivotCameraState();
    }

    [Template("Screens/Catalog")]
    static SceneObject Build()
    {
        var shelf = Shelf.Build("catalogue_place", isCentred: true);
        shelf.Add(Kit.IconButton("icons/arrow", size: 84).Named("Collapse").Hold(Anchor.UpperRight, 8, 46).Turned(-90));
        // By its group a popup knows that the catalogue stays behind it, and takes its dark away softly.
        return new SceneObject("Catalogue") { Rect.Filling(), new CanvasGroup(), shelf }.With(_ => new DecorationCatalogView
        {
            cellPrefab = Template.At("Catalogue/Cell")!, scrollRect = shelf.Below("Cards").Get<ScrollView>()!, UsesDefaultModal = false,
            collapseCatalogButton = shelf.Button("Collapse"), confirmDecorationButton = shelf.Button("Confirm"), cancelDecorationButton = shelf.Button("Cancel"),
        });
    }
}
