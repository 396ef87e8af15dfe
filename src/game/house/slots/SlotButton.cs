namespace Lunvik.House;

/// <summary>The pin over a place: what belongs there, and whether there is something new.</summary>
public sealed class SlotButton : Component
{
    static readonly Colour pinOpacityColor = Colour.White.WithAlpha(.6f), iconOpacityColor = Colour.White.WithAlpha(.7f);

    /// <summary>Floors and walls: the tool for what has to be done there.</summary>
    string? tool;
    bool isDone, isNew;

    public required Image PinIcon { get; init; }
    public required PinMotion Motion { get; init; }
    public required Image CategoryIcon { get; init; }

    /// <summary>In place of a drawing: something that may stand here.</summary>
    public required Portrait CategoryModel { get; init; }
    public required SceneObject LockIcon { get; init; }
    public required SceneObject NewTag { get; init; }
    public required StretchText stretchMessage { get; init; }
    public required TapGesture releaseGesture { get; init; }

    public bool IsLocked { get; private set; }
    int minLevelToUnlock;

    public event Action? OnClick;

    protected override void OnEnabled() => releaseGesture.Tapped += Tap;
    protected override void OnDisabled() => releaseGesture.Tapped -= Tap;

    void Tap(Touch touch)
    {
        // Another finger is still down: the player turns the house.
        if (Touches.Count == 0) OnClick?.Invoke();
    }

    public void SetSlotLockState(bool locked, int minLevelToUnlock)
    {
        (IsLocked, this.minLevelToUnlock) = (locked, minLevelToUnlock);
        LockIcon.Active = locked;
        CategoryIcon.Object.Active = !locked && CategoryModel.Of is null;
        CategoryModel.Object.Active = !locked;
    }

    /// <summary>Furniture shows itself; a floor is swept first, and a wall painted.</summary>
    public void ShowWhatBelongsHere(DecorationConfig decoration)
    {
        CategoryModel.Of = decoration.Prefab;
        tool = decoration.Category.CategoryType switch
        {
            CategoryType.FloorCategory => "house/broom",
            CategoryType.WallCategory => "house/bucket",
            _ => null,
        };
        ShowTool();
    }

    void ShowTool()
    {
        if (tool is not null) CategoryIcon.Sprite = Sprite.At(isDone ? "icons/edit" : tool);
    }

    public void ShowNewTag() => ShowTag(true);
    public void HideNewTag() => ShowTag(false);
    void ShowTag(bool isNew) => NewTag.Active = (this.isNew = isNew) && !isDone;

    /// <summary>Something is there already; a small, quiet pin says that it can be changed.</summary>
    public void SetTransparentSlot(bool active)
    {
        isDone = Motion.IsQuiet = active;
        ShowTag(isNew);
        ShowTool();
        PinIcon.Colour = active ? pinOpacityColor : Colour.White;
        CategoryIcon.Colour = CategoryModel.Colour = active ? iconOpacityColor : Colour.White;
    }

    public void ShowLockedWarning(int match3Level)
    {
        if (PivotCamera.IsRotating()) return;
        ZKApp.Audio.PlaySound("sfx_interface_generic_locked");
        stretchMessage.textLocalize["0"] = minLevelToUnlock - match3Level;
        stretchMessage.ShowMessage("customization_locked_slot_tooltip");
    }
}
