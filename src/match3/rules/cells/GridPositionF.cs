namespace Match3Base;

/// <summary>A position as stages store it: treasures may be centred between cells.</summary>
public sealed class GridPositionF
{
    public float x;
    public float y;

    public GridPositionF() { }

    public GridPositionF(float x, float y) => (this.x, this.y) = (x, y);

    /// <summary>Truncated toward zero.</summary>
    public int X => (int)x;
    public int Y => (int)y;

    public GridPosition ToGridPosition() => new(X, Y);

    public override bool Equals(object? other) => other is GridPositionF position && position.x == x && position.y == y;
    public override int GetHashCode() => X * 31 + Y;
}
