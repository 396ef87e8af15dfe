namespace Lunvik.House;

/// <summary>What stands in the place: for good, on trial, or until something is chosen.</summary>
public sealed partial class SlotView
{
    DecorationView? previewObject, currentObject, defaultObject;

    /// <summary>Furniture comes when its model is there: what was asked for last is what counts.</summary>
    DecorationConfig? lastRequestedDecoration;
    bool staysWhenItComes;

    RoomView Room => Object.GetInParents<RoomView>()!;

    public DecorationView? GetEquippedDecoration() => currentObject;
    public bool IsOnTrial => previewObject is not null;
    public bool IsAwaitingDecoration => lastRequestedDecoration is not null && lastRequestedDecoration.Id != previewObject?.Decoration.Id;
    public bool HasVisibleDecoration(bool consideringDefault) => (currentObject ?? previewObject ?? (consideringDefault ? defaultObject : null)) is not null;

    void InstantiateDecoration(DecorationConfig decoration, Action<DecorationView> callback, List<MeshRenderer>? replaced = null)
    {
        if (decoration.Category.CategoryType == CategoryType.NormalCategory) _ = new PrefabDecorationView(decoration, Object, CloneTransforms, null, callback, replaced);
        else callback(new TextureDecorationView(Room, decoration, null));
    }

    public void PreviewDecoration(DecorationConfig decoration)
    {
        if (lastRequestedDecoration?.Id == decoration.Id) return;
        lastRequestedDecoration = decoration;
        if (previewObject?.Decoration.Id == decoration.Id) return;
        if (decoration.Category.CategoryType == CategoryType.NormalCategory) HideSlotIcon();
        InstantiateDecoration(decoration, Try, Object.AllInChildren<MeshRenderer>());
    }

    void Try(DecorationView view)
    {
        if (view.Decoration.Id != lastRequestedDecoration?.Id || previewObject?.Decoration.Id == view.Decoration.Id)
        {
            view.Dispose();
            return;
        }
        EndPreview();
        previewObject = view;
        (currentObject ?? defaultObject)?.Hide();
        Show(view);
        view.AddPreviewFeedback();
        if (staysWhenItComes) Land();
        else view.PlayPreviewAnimation();
    }

    void Show(DecorationView view)
    {
        view.Show();
        slotLongPress.SetColliderBounds((view as PrefabDecorationView)?.GetRenderersBounds() ?? []);
        UpdateSlotVisibility();
    }

    void EndPreview()
    {
        if (previewObject is null) return;
        previewObject.RemovePreviewFeedback();
        // A floor or wallpaper that was only tried comes off again.
        if (currentObject is null) Room.Uncover(previewObject.Decoration.Category.CategoryType);
        previewObject.Dispose();
        previewObject = null;
    }

    /// <summary>What was on trial stays.</summary>
    public void PlaceDecoration(DecorationConfig decoration)
    {
        if (currentObject?.Decoration.Id == decoration.Id) StopPreview();
        else
        {
            staysWhenItComes = true;
            PreviewDecoration(decoration);
        }
        if (lastRequestedDecoration?.Id == previewObject?.Decoration.Id) Land();
    }

    void Land()
    {
        staysWhenItComes = false;
        if (previewObject is not null)
        {
            currentObject?.Dispose();
            currentObject = previewObject;
        }
        (previewObject, lastRequestedDecoration) = (null, null);
        ZKDebug.Assert(currentObject is not null, "Assertion Failed!");
        currentObject?.RemovePreviewFeedback();
        currentObject?.PlayPlaceAnimation();
    }

    /// <summary>Shows what has stood there since an earlier visit.</summary>
    public void ForcePlaceDecoration(DecorationConfig decoration) => InstantiateDecoration(decoration, Restore);

    void Restore(DecorationView view)
    {
        // The player has placed something else meanwhile.
        if (currentObject is not null)
        {
            view.Dispose();
            return;
        }
        currentObject = view;
        if (previewObject is null) Show(view);
        else view.Hide();
    }

    public void StopPreview()
    {
        // What was bought is still on its way.
        if (staysWhenItComes) return;
        StopPreviewFeedback();
        ReturnPlacedDecoration();
    }

    public void StopPreviewFeedback()
    {
        lastRequestedDecoration = null;
        EndPreview();
    }

    public void ReturnPlacedDecoration()
    {
        if ((currentObject ?? defaultObject) is { } view) Show(view);
        else slotLongPress.DestroyAllColliders();
    }
}
