namespace Tools.Editor;

/// <summary>Chooses the way in which a tool points, by its four buttons or by keys.</summary>
public abstract class DirectionInfoDisplay : Component
{
    static readonly (Key Letter, Key Arrow, Direction Direction)[] keys =
        [(Key.A, Key.Left, Direction.Left), (Key.W, Key.Up, Direction.Up), (Key.D, Key.Right, Direction.Right), (Key.S, Key.Down, Direction.Down)];

    public required SceneObject DisplayImage { get; init; }

    public abstract void ChangeLogicalDirection(Direction direction);

    public void ChangeDisplayImageDirection(Direction newDirection)
    {
        if (newDirection > Direction.Down) throw new ArgumentOutOfRangeException(nameof(newDirection));
        DisplayImage.LocalAngles = new(0, 0, Arrows.AngleOf(newDirection));
    }

    public void ForceDirectionVisualChange(Direction direction) => ChangeDisplayImageDirection(direction);

    public void ChangeDirectionTo(Direction direction)
    {
        ChangeLogicalDirection(direction);
        ChangeDisplayImageDirection(direction);
    }

    protected override void OnUpdate()
    {
        // With one of these held, a letter is a command.
        if (Input.IsDown(Key.Control) || Input.IsDown(Key.Shift)) return;
        foreach (var (letter, arrow, direction) in keys)
        {
            if (!Input.WentDown(letter) && !Input.WentDown(arrow)) continue;
            ChangeDirectionTo(direction);
            return;
        }
    }
}

public sealed class GravityInfoDisplay : DirectionInfoDisplay
{
    public override void ChangeLogicalDirection(Direction direction) => TileEditorManager.instance.SelectGravityDirection(direction);
}

public sealed class PreIdleMovementInfoDisplay : DirectionInfoDisplay
{
    public override void ChangeLogicalDirection(Direction direction) => TileEditorManager.instance.SelectPreIdleMovement(direction);
}
