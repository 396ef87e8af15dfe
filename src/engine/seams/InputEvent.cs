using System.Numerics;

namespace Engine;

public enum InputKind { Down, Move, Up, Cancel, Wheel, KeyDown, KeyUp, Text, Focus, Blur, Quit }

/// <summary>One thing the player did. Places count window pixels from the lower left corner, as <see cref="Screen"/> does.</summary>
public readonly record struct InputEvent(InputKind Kind, Vector2 At = default, int Finger = 0, float Amount = 0, Key Key = default, string? Text = null)
{
    /// <summary>The mouse is finger 0; real fingers count from 1.</summary>
    public const int Mouse = 0, RightButton = -1, MiddleButton = -2;
}

public enum Key
{
    None, Escape, Enter, Tab, Space, Backspace, Delete, Left, Right, Up, Down, Home, End, PageUp, PageDown, Shift, Control, Alt,
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    D0, D1, D2, D3, D4, D5, D6, D7, D8, D9,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
    Plus, Minus, Comma, Period,
}
