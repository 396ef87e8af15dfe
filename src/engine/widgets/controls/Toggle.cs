namespace Engine;

/// <summary>Is on or off. In a group it turns the others off.</summary>
public sealed class Toggle : Control, IPointerClick
{
    readonly Watched<bool> on;
    ToggleGroup? group;
    SceneObject? mark;

    public Toggle() => on = new(this, false);

    public bool IsOn
    {
        get => on.Value;
        set
        {
            if (value == on.Value) return;
            if (mark is not null) mark.Active = value;
            if (value) group?.TurnOthersOff(this);
            on.Set(value);
        }
    }

    /// <summary>Seen while it is on.</summary>
    public SceneObject? Mark
    {
        get => mark;
        set
        {
            mark = value;
            if (mark is not null) mark.Active = IsOn;
        }
    }

    public event Action<bool>? Changed { add => on.Listeners.Add(value); remove => on.Listeners.Remove(value); }

    /// <summary>It joins as it is: the others stay as they are until one is turned on.</summary>
    public ToggleGroup? Group
    {
        get => group;
        set
        {
            group?.Members.Remove(this);
            group = value;
            group?.Members.Add(this);
        }
    }

    public void OnPointerClick(Pointer pointer)
    {
        if (pointer.IsMain) Click();
    }

    void Click()
    {
        if (!IsUsable || IsOn && group is { CanBeEmpty: false }) return;
        IsOn = !IsOn;
        TellUsed();
    }

    internal override void OnKey(Key key)
    {
        if (key is Key.Enter or Key.Space) Click();
    }

    protected internal override void OnDestroyed() => Group = null;
}

/// <summary>Toggles of which at most one is on.</summary>
public sealed class ToggleGroup : Component
{
    internal List<Toggle> Members { get; } = [];

    /// <summary>A click on the one that is on turns it off. Otherwise only code can do that.</summary>
    public bool CanBeEmpty { get; set; }

    public bool AnyOn => Members.Exists(static m => m.IsOn);

    public void TurnAllOff() => TurnOthersOff(null);

    internal void TurnOthersOff(Toggle? but)
    {
        for (int i = 0; i < Members.Count; i++)
            if (Members[i] != but) Members[i].IsOn = false;
    }
}
