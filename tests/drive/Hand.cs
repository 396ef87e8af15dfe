using System.Numerics;
using Match3Base;

namespace Drive;

/// <summary>Touches the game as a person would, and presses its keys.</summary>
sealed class Hand(Session game)
{
    // As long as a person's finger rests.
    const int PressFrames = 4, DragFrames = 20;

    public void Tap(Vector2 at)
    {
        game.Advance(new InputEvent(InputKind.Move, at), new InputEvent(InputKind.Down, at));
        game.Advance(PressFrames);
        game.Advance(new InputEvent(InputKind.Up, at));
        game.Advance();
    }

    /// <param name="button">Of the mouse.</param>
    public void Drag(Vector2 from, Vector2 to, int button = InputEvent.Mouse)
    {
        game.Advance(new InputEvent(InputKind.Move, from), new InputEvent(InputKind.Down, from, button));
        for (int i = 1; i <= DragFrames; i++) game.Advance(new InputEvent(InputKind.Move, Vector2.Lerp(from, to, (float)i / DragFrames)));
        game.Advance(new InputEvent(InputKind.Up, to, button));
        game.Advance();
    }

    public void Wheel(Vector2 at, float clicks)
    {
        for (int i = 0; i < MathF.Abs(clicks); i++)
        {
            game.Advance(new InputEvent(InputKind.Wheel, at, Amount: MathF.Sign(clicks)));
            game.Advance(PressFrames);
        }
    }

    /// <summary>Pulls a piece to its neighbour; in the centre, taps it twice.</summary>
    public void Swap(GridPosition cell, Direction way)
    {
        var at = Moves.Place(cell);
        if (way != Direction.Center) Drag(at, Moves.Place(cell + way));
        else
        {
            Tap(at);
            Tap(at);
        }
    }

    /// <summary>One key, or the last while the others are held.</summary>
    public void Press(Key[] keys)
    {
        foreach (var key in keys) game.Advance(new InputEvent(InputKind.KeyDown, Key: key));
        foreach (var key in keys) game.Advance(new InputEvent(InputKind.KeyUp, Key: key));
    }

    public void Type(string text) => game.Advance(new InputEvent(InputKind.Text, Text: text));
}
