namespace Engine;

/// <summary>Shows what is chosen, and the whole list while it's open.</summary>
public sealed class DropDown : Control, IPointerClick
{
    const int MostShown = 8;

    readonly Watched<int> chosen;
    readonly List<string> options = [];
    SceneObject? list;

    public DropDown() => chosen = new(this, -1);

    public required Text Label { get; init; }

    /// <summary>Builds the panel behind the open list.</summary>
    public required Func<SceneObject> Panel { get; init; }

    /// <summary>Builds a line of the open list: an object with a button.</summary>
    public required Func<string, SceneObject> Line { get; init; }

    public IReadOnlyList<string> Options
    {
        get => options;
        set
        {
            string[] all = [.. value];
            options.Clear();
            options.AddRange(all);
            Value = Math.Min(Value, options.Count - 1);
            Refresh();
        }
    }

    /// <summary>The place of what is chosen, -1 for nothing.</summary>
    public int Value
    {
        get => chosen.Value;
        set
        {
            value = Math.Clamp(value, -1, options.Count - 1);
            if (value == chosen.Value) return;
            Show(value);
            chosen.Set(value);
        }
    }

    public string Shown => Label.Value;

    public event Action<int>? Changed { add => chosen.Listeners.Add(value); remove => chosen.Listeners.Remove(value); }

    /// <summary>Shows the chosen option's present text.</summary>
    public void Refresh() => Show(Value);

    void Show(int value) => Label.Value = value < 0 ? "" : options[value];

    public bool IsOpen => list.Exists();
    internal override bool TakesKeys => IsOpen;

    public void OnPointerClick(Pointer pointer)
    {
        if (pointer.IsMain && IsUsable) Open();
    }

    internal override void OnKey(Key key)
    {
        if (key == Key.Escape) Close();
        else if (key is Key.Enter or Key.Space && IsUsable && !IsOpen) Open();
        else if (key is Key.Up or Key.Down && IsUsable) Value = Math.Clamp(Value + (key == Key.Up ? -1 : 1), 0, options.Count - 1);
    }

    internal override void OnFocus(bool has)
    {
        // A finger on a line of the list takes the focus there, before it is lifted and chooses.
        if (!has && !Holds(World.Current.Devices.Focus.Current?.Object)) Close();
    }

    bool Holds(SceneObject? o)
    {
        while (o is not null && o != list) o = o.Parent;
        return o is not null;
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        Close();
    }

    public void Close()
    {
        if (IsOpen) list!.Destroy();
        list = null;
    }

    void Open()
    {
        if (IsOpen || options.Count == 0 || Object.Rect.Canvas is not { } canvas) return;
        var content = new SceneObject("Lines") { new Rect { AnchorMin = Anchor.UpperLeft, AnchorMax = Anchor.UpperRight, Pivot = Anchor.Top, SizeDelta = default }, new Column { Hugs = true, Stretches = true } };
        for (int i = 0; i < options.Count; i++) content.Add(MakeLine(i));
        var panel = Panel().Named("Options");
        var window = new SceneObject("Window") { Rect.Filling(12), new Mask(), content };
        window.Add(new ScrollView { Content = content.Rect, Vertical = true });
        panel.Add(window);

        // A touch beside the list closes it.
        var closing = new Button();
        closing.Clicked += Close;
        list = new SceneObject("DropDown") { Rect.Filling(), new TouchArea(), closing, panel };
        canvas.Object.Add(list);
        Place(panel.Rect, content.Children[0].Rect.Height, canvas);
    }

    SceneObject MakeLine(int index)
    {
        var line = Line(options[index]).Named(options[index]);
        line.GetInChildren<Button>(inactive: true)!.Clicked += () =>
        {
            Close();
            Value = index;
        };
        return line;
    }

    /// <summary>Under the closed one, or above it where there is no room.</summary>
    void Place(Rect panel, float line, Canvas canvas)
    {
        var own = Object.Rect.Area;
        float height = Math.Min(options.Count, MostShown) * line + 24;
        var below = canvas.Object.ToLocal(Object.ToWorld(new(own.Centre.X, own.Y, 0)));
        bool fits = below.Y - height > -canvas.Size.Y / 2;
        panel.Anchor = Anchor.Middle;
        panel.Pivot = fits ? Anchor.Top : Anchor.Bottom;
        panel.Size = new(own.Width, height);
        panel.AnchoredPosition = new(below.X, fits ? below.Y : below.Y + own.Height);
    }
}
