namespace Engine;

/// <summary>A line that the player writes.</summary>
public sealed partial class TextField : Control, IDrag
{
    readonly Watched<string> text;
    readonly Listeners<Action<string>> ended = new();
    string before = "";
    bool isFirstPress;

    public TextField() => text = new(this, "");

    public required Text Label { get; init; }

    /// <summary>Seen while nothing is written.</summary>
    public SceneObject? Hint { get; init; }

    public int MaxLength { get; set; } = int.MaxValue;

    /// <summary>Letters that can be written; all of them when it isn't set.</summary>
    public Func<char, bool>? Allows { get; set; }

    public string Value
    {
        get => text.Value;
        set
        {
            value ??= "";
            if (value == text.Value) return;
            (caret, anchor) = (Math.Min(caret, value.Length), Math.Min(anchor, value.Length));
            Show(value);
            text.Set(value);
        }
    }

    /// <summary>Comes with each letter.</summary>
    public event Action<string>? Changed { add => text.Listeners.Add(value); remove => text.Listeners.Remove(value); }
    /// <summary>Comes when the player has finished writing.</summary>
    public event Action<string>? Ended { add => ended.Add(value); remove => ended.Remove(value); }

    protected internal override void OnCreated()
    {
        (Label.ReadsMarks, Label.Wraps, Label.Align) = (false, false, Anchor.Left);
        Show(Value);
    }

    void Show(string value)
    {
        Label.Value = value;
        if (Hint is not null) Hint.Active = value.Length == 0;
    }

    internal override bool TakesKeys => true;

    internal override void OnFocus(bool has)
    {
        World.Current.Platform.Typing = has;
        if (has)
        {
            (before, isFirstPress) = (Value, true);
            (anchor, caret) = (0, Value.Length);
        }
        else foreach (var listener in ended.All) Guard.Call(listener, Value, this);
    }

    public override void OnPointerDown(Pointer pointer)
    {
        base.OnPointerDown(pointer);
        if (IsUsable && pointer.IsMain) anchor = caret = LetterAt(pointer);
    }

    /// <summary>Whoever only comes here mostly writes something else, as with Tab.</summary>
    public override void OnPointerUp(Pointer pointer)
    {
        base.OnPointerUp(pointer);
        if (isFirstPress && !pointer.Dragging) (anchor, caret) = (0, Value.Length);
        isFirstPress = false;
    }

    public void OnDrag(Pointer pointer)
    {
        if (IsUsable && pointer.IsMain) caret = LetterAt(pointer);
    }

    int LetterAt(Pointer pointer)
    {
        float x = Label.Rect.ToLocal(pointer.Position).X;
        int at = 0;
        while (at < Value.Length && Label.BoundsOf(at).Centre.X < x) at++;
        return at;
    }
}
