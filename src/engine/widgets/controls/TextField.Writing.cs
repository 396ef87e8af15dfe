namespace Engine;

public sealed partial class TextField
{
    const float BlinksASecond = 1;

    // What lies between the two is selected.
    int caret, anchor;
    int shownCaret;
    double moved;

    internal override void OnText(string typed)
    {
        if (!IsUsable) return;
        foreach (char letter in typed)
            if (!char.IsControl(letter) && (Allows?.Invoke(letter) ?? true)) Write(letter.ToString());
    }

    void Write(string letters)
    {
        int from = Math.Min(caret, anchor), to = Math.Max(caret, anchor);
        int room = MaxLength - Value.Length + to - from;
        if (letters.Length > room) letters = letters[..Math.Max(room, 0)];
        string written = Value[..from] + letters + Value[to..];
        caret = anchor = from + letters.Length;
        Value = written;
    }

    internal override void OnKey(Key key)
    {
        var keys = World.Current.Devices.Keys;
        bool control = keys.IsDown(Key.Control), shift = keys.IsDown(Key.Shift);
        switch (key)
        {
            case Key.Enter: End(); break;
            case Key.Escape: Value = before; End(); break;
            case Key.Left: Go(caret - 1, shift); break;
            case Key.Right: Go(caret + 1, shift); break;
            case Key.Home: Go(0, shift); break;
            case Key.End: Go(Value.Length, shift); break;
            case Key.Backspace: Erase(-1); break;
            case Key.Delete: Erase(1); break;
            case Key.A when control: (anchor, caret) = (0, Value.Length); break;
            case Key.C when control: Copy(); break;
            case Key.X when control: Copy(); Erase(0); break;
            case Key.V when control: OnText(World.Current.Platform.Clipboard); break;
        }
    }

    void End()
    {
        if (HasFocus) World.Current.Devices.Focus.Give(null);
    }

    void Go(int to, bool selects)
    {
        caret = Math.Clamp(to, 0, Value.Length);
        if (!selects) anchor = caret;
    }

    void Erase(int step)
    {
        if (!IsUsable) return;
        if (caret == anchor) caret = Math.Clamp(caret + step, 0, Value.Length);
        Write("");
    }

    void Copy()
    {
        if (caret != anchor) World.Current.Platform.Clipboard = Value[Math.Min(caret, anchor)..Math.Max(caret, anchor)];
    }

    private protected override void Decorate(Brush brush)
    {
        var rect = Label.Rect;
        float at = Label.BoundsOf(caret).X, shift = rect.AnchoredPosition.X;
        // A long line moves so that the place where it's written stays in sight.
        var room = rect.Object.Parent!.Rect.Area;
        float x = rect.Object.LocalPosition.X + at;
        float hidden = MathF.Max(x - room.Right, 0) + MathF.Min(x - room.X, 0);
        if (hidden != 0) rect.AnchoredPosition = rect.AnchoredPosition with { X = HasFocus ? shift - hidden : 0 };
        if (!HasFocus) return;
        if (caret != shownCaret) (shownCaret, moved) = (caret, Time.UnscaledTotal);
        var (place, letters) = (Label.Object.Matrix, Label.Bounds);
        float other = Label.BoundsOf(anchor).X;
        if (other != at) brush.Fill(place, Area.Between(new(MathF.Min(at, other), letters.Y), new(MathF.Max(at, other), letters.Top)), new(Label.Colour.WithAlpha(.25f)));
        else if ((Time.UnscaledTotal - moved) * BlinksASecond % 1 < .6) brush.Fill(place, new(at + 1, letters.Y, 3, letters.Height), new(Label.Colour));
    }
}
