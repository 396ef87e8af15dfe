namespace Engine;

/// <summary>How a control's face is coloured while it rests, lies under the mouse or is held down, and what covers all of it while it can't be used.</summary>
public sealed record ControlColours(Ink Rest, Ink Over, Ink Down, Colour Off)
{
    /// <summary>Its face shows by itself how it is.</summary>
    public static readonly ControlColours None = new(Ink.Plain, Ink.Plain, Ink.Plain, default);

    public static readonly ControlColours Usual = new(Ink.Plain, new(Colour.White, 0, "#ffffff0c"), new("#f4f0fa"), "#dccbfcd8");
}

/// <summary>Something to use with mouse, finger or keyboard.</summary>
public abstract class Control : Component, ITouchable, IPointerDown, IPointerUp, IPointerEnter, IPointerExit, IGraphicGroup
{
    bool interactable = true;
    Colour veil;

    /// <summary>Off: it can be seen and keeps touches, but does nothing.</summary>
    public bool Interactable { get => interactable; set { interactable = value; Colour(); } }

    /// <summary>Interactable, and no group round it says otherwise.</summary>
    public bool IsUsable => interactable && IsRunning && CanvasGroup.LetsUse(Object);

    public bool IsPressed { get; private set; }

    /// <summary>The mouse lies on it, or a finger.</summary>
    public bool IsOver { get; private set; }

    /// <summary>The player has used it. What code does to it isn't told.</summary>
    public event Action? Used;

    /// <summary>What changes its colour; otherwise the graphic on its own object.</summary>
    public Graphic? Face { get; set; }
    public ControlColours Colours { get; set; } = ControlColours.Usual;

    public bool TakesTouches => true;

    /// <summary>The keyboard speaks to it.</summary>
    public bool HasFocus => World.Current.Devices.Focus.Current == this;

    /// <summary>Every key press is its own, the game hears none.</summary>
    internal virtual bool TakesKeys => false;
    internal virtual void OnKey(Key key) { }
    internal virtual void OnText(string text) { }
    internal virtual void OnFocus(bool has) { }

    public virtual void OnPointerDown(Pointer pointer) => Press(pointer.IsMain && IsUsable);
    public virtual void OnPointerUp(Pointer pointer) => Press(false);
    public void OnPointerEnter(Pointer pointer) { IsOver = true; Colour(); }
    public void OnPointerExit(Pointer pointer) { IsOver = false; Colour(); }

    private protected void TellUsed()
    {
        if (Used is { } used) Guard.Call(used, this);
    }

    protected internal override void OnEnabled() => Colour();
    protected internal override void OnDisabled() => (IsPressed, IsOver) = (false, false);

    void Press(bool down)
    {
        IsPressed = down;
        Colour();
    }

    void Colour()
    {
        if (HasObject && (Face ?? Object.Get<Graphic>()) is { } face) face.Shade = IsPressed ? Colours.Down : IsOver && IsUsable ? Colours.Over : Colours.Rest;
    }

    void IGraphicGroup.Begin(Brush brush)
    {
        veil = brush.Veil;
        // A whole group only waits for a moment: that would flicker.
        if (!interactable) brush.Veil = Colours.Off;
    }

    /// <summary>Draws what lies above all that hangs below it.</summary>
    private protected virtual void Decorate(Brush brush) { }

    void IGraphicGroup.End(Brush brush)
    {
        brush.Veil = veil;
        Decorate(brush);
        if (World.Current.Devices.Focus.Shows(this)) brush.Draw(Focus.Ring, Object.Matrix, Object.Rect.Area.Grow(10), Ink.Plain);
    }
}
