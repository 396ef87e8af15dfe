namespace Engine;

/// <summary>Which control the keyboard speaks to. Tab goes on to the next, Enter uses it.</summary>
sealed class Focus
{
    /// <summary>Shows which one it is.</summary>
    public static readonly Sprite Ring = Sprite.Draw("focus", """
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 120 120" data-edges="56"><rect x="8" y="8" width="104" height="104" rx="44" fill="none" stroke="#34207c" stroke-width="15"/><rect x="8" y="8" width="104" height="104" rx="44" fill="none" stroke="#ffd032" stroke-width="8"/></svg>
        """);

    Control? current;

    public Control? Current => current is { IsRunning: true } ? current : null;

    // Only who uses the keyboard needs to see it.
    bool shows;

    public bool TakesKeys => Current is { TakesKeys: true };

    public void Give(Control? control)
    {
        if (control == current) return;
        var before = current;
        current = control;
        before?.OnFocus(false);
        control?.OnFocus(true);
    }

    /// <summary>A click outside a text field ends the typing.</summary>
    public void Touch(SceneObject? hit)
    {
        shows = false;
        var touched = hit?.GetInParents<Control>();
        Give(touched is { IsUsable: true } ? touched : null);
    }

    public void Press(Key key, Keys keys)
    {
        if (key == Key.Tab) Next(keys.IsDown(Key.Shift) ? -1 : 1);
        else if (Current is { } control && Hears(control)) Life.Call(control, c => ((Control)c).OnKey(key));
    }

    /// <summary>Not behind a popup.</summary>
    public bool Shows(Control control) => control == Current && shows && CanBeTouched(World.Current, control);

    // Who can't see what Enter would use might buy a thing twice.
    bool Hears(Control control) => control.TakesKeys || Shows(control);

    public void Type(string text)
    {
        if (Current is { } control) Life.Call(control, c => ((Control)c).OnText(text));
    }

    void Next(int step)
    {
        var world = World.Current;
        var usable = world.Life.Register.All<Control>(inactive: false).FindAll(c => c.IsUsable && CanBeTouched(world, c));
        if (usable.Count == 0) return;
        int at = Current is { } now ? usable.IndexOf(now) : step > 0 ? -1 : 0;
        Give(usable[(at + step + usable.Count) % usable.Count]);
        shows = true;
    }

    // What lies behind a popup or outside the window can't be touched, so it can't be reached with Tab either.
    static bool CanBeTouched(World world, Control control)
    {
        var rect = control.Object.Rect;
        if (rect.Canvas is not { } canvas) return false;
        var middle = rect.Area.Centre;
        var at = canvas.ToScreen(control.Object.ToWorld(new(middle, 0)));
        if (at.X < 0 || at.Y < 0 || at.X > Screen.Width || at.Y > Screen.Height) return false;
        var hit = HitTest.Widget(world, at);
        for (; hit is not null; hit = hit.Parent)
            if (hit == control.Object) return true;
        return false;
    }
}
