using System.Numerics;

namespace Engine;

/// <summary>Turns what the machine reports into keys, pointers and touches.</summary>
sealed class InputDevices(World world)
{
    public Keys Keys { get; } = new();
    public Pointers Pointers { get; } = new(world);
    public TouchSet Touches { get; } = new();
    public Focus Focus { get; } = new();
    public Pointer Mouse => Pointers.Mouse;

    /// <summary>First of all in a frame: from here on everybody sees the same keys.</summary>
    public void ReadKeys()
    {
        Keys.BeginFrame();
        bool taken = Focus.TakesKeys;
        for (int i = 0; i < world.Events.Count; i++)
        {
            var e = world.Events[i];
            if (e.Kind == InputKind.KeyDown) Keys.Press(e.Key, taken);
            else if (e.Kind == InputKind.KeyUp) Keys.Release(e.Key);
            else if (e.Kind == InputKind.Blur) Keys.ReleaseAll();
        }
    }

    /// <summary>Before anything updates: clicks and gestures reach their handlers, in the order in which they happened.</summary>
    public void Dispatch()
    {
        Touches.ForgetEnded();
        for (int i = 0; i < world.Events.Count; i++)
            if (!MovesAgain(i)) Dispatch(world.Events[i]);
        Pointers.Hover();
        Touches.Step();
    }

    /// <summary>A fast mouse reports a thousand places a second: only the last before something else happens counts.</summary>
    bool MovesAgain(int i) =>
        i + 1 < world.Events.Count && world.Events[i] is { Kind: InputKind.Move } now && world.Events[i + 1] is { Kind: InputKind.Move } next && now.Finger == next.Finger;

    void Dispatch(in InputEvent e)
    {
        if (e.Kind <= InputKind.Wheel) Dispatch(e, Pointers.Of(e.Finger));
        else if (e.Kind == InputKind.KeyDown) Focus.Press(e.Key, Keys);
        else if (e.Kind == InputKind.Text) Focus.Type(e.Text ?? "");
        else if (e.Kind == InputKind.Blur)
        {
            Pointers.CancelAll();
            Touches.CancelAll();
        }
    }

    void Dispatch(in InputEvent e, Pointer pointer)
    {
        if (e.Kind != InputKind.Cancel) Follow(pointer, e.At);
        switch (e.Kind)
        {
            case InputKind.Down:
                var hit = Pointers.Hit(e.At);
                Pointers.Down(pointer, hit);
                Touches.Begin(pointer, hit);
                break;
            case InputKind.Up or InputKind.Cancel:
                Pointers.Up(pointer, e.Kind == InputKind.Cancel);
                Touches.End(pointer, e.Kind == InputKind.Cancel);
                break;
            case InputKind.Wheel:
                var under = Pointers.Hit(e.At);
                Pointers.Wheel(pointer, e.Amount, under);
                if (!under.IsWidget) Touches.Wheel(e.Amount);
                break;
        }
    }

    void Follow(Pointer pointer, Vector2 to)
    {
        pointer.Known = true;
        Pointers.Move(pointer, to);
        Touches.Move(pointer);
        if (pointer != Mouse) return;
        // The mouse's other buttons are where it is.
        Drag(InputEvent.RightButton, to);
        Drag(InputEvent.MiddleButton, to);
    }

    void Drag(int button, Vector2 to)
    {
        if (Pointers.Of(button) is { IsDown: true } held) Follow(held, to);
    }
}
