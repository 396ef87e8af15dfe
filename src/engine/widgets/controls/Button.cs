namespace Engine;

/// <summary>Does something when it's clicked, or when Enter is pressed while it shows the focus.</summary>
public sealed class Button : Control, IPointerClick
{
    readonly Listeners<Action> clicked = new();

    public event Action? Clicked { add => clicked.Add(value); remove => clicked.Remove(value); }

    /// <summary>Nobody who was added in code hears of clicks any more.</summary>
    public void RemoveListeners() => clicked.Clear();

    /// <summary>As if it had been clicked, also when it can't be used.</summary>
    public void Click()
    {
        foreach (var listener in clicked.All) Guard.Call(listener, this);
    }

    public void OnPointerClick(Pointer pointer)
    {
        if (pointer.IsMain) Use();
    }

    internal override void OnKey(Key key)
    {
        if (key is Key.Enter or Key.Space) Use();
    }

    void Use()
    {
        if (!IsUsable) return;
        TellUsed();
        Click();
    }
}
